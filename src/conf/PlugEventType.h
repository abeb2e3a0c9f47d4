#pragma once

#include <string_view>

/// What asks for a screen: to open, to close, to show something else. Names match character for character.
namespace PlugEventType
{

inline constexpr std::string_view OPEN_SIGN = "plug_event_open_sign";
inline constexpr std::string_view OPEN_CHOOSE_SERVER = "plug_event_open_choose_server";
inline constexpr std::string_view OPEN_HOME = "plug_event_open_home";
inline constexpr std::string_view OPEN_MAP_TOWN = "plug_event_open_map_town";
inline constexpr std::string_view OPEN_MAP_CITY = "plug_event_open_map_city";
inline constexpr std::string_view OPEN_MAP_FIELD = "plug_event_open_map_field";
inline constexpr std::string_view MAP_FIELD_OPEN_FAVORITE = "plug_event_map_field_open_bookmark";
inline constexpr std::string_view MAP_FIELD_OPEN_SEARCH = "plug_event_map_field_open_search";
inline constexpr std::string_view MAP_FIELD_OPEN_SELECT_VIEW = "plug_event_map_field_select_grid";
inline constexpr std::string_view MAP_FIELD_MISSION = "plug_event_map_field_mission";
inline constexpr std::string_view MAP_FIELD_MISSION_CANCEL = "plug_event_map_field_mission_cancel";
inline constexpr std::string_view MAP_FIELD_MISSION_NEXT = "plug_event_map_field_mission_next";
inline constexpr std::string_view MAP_FIELD_MISSION_BACK = "plug_event_map_field_mission_prev";
inline constexpr std::string_view NEW_GUIDE_NEXT = "plug_event_new_guide_next";
inline constexpr std::string_view NEW_GUIDE_CLICK_LIGHT = "plug_event_new_guide_click_light";
inline constexpr std::string_view NEW_GUIDE_OPEN_TASK_TIPS = "plug_event_new_guide_open_task_tips";
inline constexpr std::string_view OPEN_SUB_RES = "plug_event_open_sub_res";
inline constexpr std::string_view OPEN_SUB_BUILDING_INFO = "plug_event_open_sub_building_info";
inline constexpr std::string_view BUILDING_UPDATE = "plug_event_building_update";
inline constexpr std::string_view OPEN_SUB_INFOMATION_BOX_1 = "plug_event_open_sub_infomation_box_1";
inline constexpr std::string_view OPEN_SUB_INFOMATION_BOX_2 = "plug_event_open_sub_infomation_box_2";
inline constexpr std::string_view OPEN_SUB_INFOMATION_BOX_3 = "plug_event_open_sub_infomation_box_3";
inline constexpr std::string_view OPEN_SUB_TECHNOLOGY_INFO = "plug_event_open_sub_technology_info";
inline constexpr std::string_view OPEN_SUB_TECHNOLOGY_INFO_TARK = "plug_event_open_sub_technology_info_tark";
inline constexpr std::string_view OPEN_SUB_WORKSHOP_INFO = "plug_event_open_sub_workshop_info";
inline constexpr std::string_view OPEN_SUB_WORKSHOP_EQUIPMENTUP = "plug_event_open_sub_workshop_equipmentup";
inline constexpr std::string_view OPEN_SUB_WORKSHOP_JEWER = "plug_event_open_sub_workshop_jewer";
inline constexpr std::string_view OPEN_SUB_LNN_INFO = "plug_event_open_sub_lnn_info";
inline constexpr std::string_view OPEN_SUB_TRAINCAMP = "plug_event_open_sub_train_camp";
inline constexpr std::string_view OPEN_SUB_TRAIN_CAMP_SECOND = "plug_event_open_sub_train_camp_second";
inline constexpr std::string_view BACK_SUB_TRAINCAMP = "plug_event_back_sub_traincamp";
inline constexpr std::string_view OPEN_SUB_BARRACKS = "plug_event_open_sub_barracks";
inline constexpr std::string_view OPEN_SUB_BARRACKS_RECRUIT = "plug_event_open_sub_barracks_recruit";
inline constexpr std::string_view BACK_SUB_BARRACKS = "plug_event_back_sub_barracks";
inline constexpr std::string_view OPEN_SUB_WALL = "plug_event_open_sub_wall";
inline constexpr std::string_view OPEN_SUB_WALL_RECRUIT = "plug_event_open_sub_wall_\trecruit";
inline constexpr std::string_view BACK_SUB_WALL = "plug_event_back_sub_wall";
inline constexpr std::string_view OPEN_MARKET = "plug_event_open_market";
inline constexpr std::string_view OPEN_MAIL = "plug_event_open_mail";
inline constexpr std::string_view MAIL_LIST_ENTER_EDIT = "plug_event_mail_enter_edit_list";
inline constexpr std::string_view MAIL_LIST_QUIT_EDIT = "plug_event_mail_quit_edit_list";
inline constexpr std::string_view MAIL_LIST_SELECTE_ALL = "plug_event_mail_selecte_all_list";
inline constexpr std::string_view MAIL_OPEN_INBOX = "plug_event_mail_open_inbox_list";
inline constexpr std::string_view MAIL_OPEN_REPORT = "plug_event_mail_open_report_list";
inline constexpr std::string_view MAIL_OPEN_SENT = "plug_event_mail_open_sent_list";
inline constexpr std::string_view MAIL_OPEN_READ_MAIL = "plug_event_mail_open_read_mail";
inline constexpr std::string_view MAIL_OPEN_READ_REPORT = "plug_event_mail_open_read_report";
inline constexpr std::string_view MAIL_OPEN_WRITE_MAIL = "plug_event_mail_open_write_mail";
inline constexpr std::string_view MAIL_SEND = "plug_event_mail_send_mail";
inline constexpr std::string_view OPEN_FIGHT = "plug_event_open_fight";
inline constexpr std::string_view OPEN_HERO = "plug_event_open_hero";
inline constexpr std::string_view OPEN_RANK = "plug_event_open_rank";
inline constexpr std::string_view OPEN_ALLIANCE = "plug_event_open_alliance";
inline constexpr std::string_view OPEN_RECRUIT = "plug_event_open_recruit";
inline constexpr std::string_view OPEN_SUB_PLAYERINFO = "plug_event_open_sub_playerInfo";
inline constexpr std::string_view OPEN_SUB_PLAYER_RENAME = "plug_event_open_sub_player_rename";
inline constexpr std::string_view CLOSE_SUB_PLAYER_RENAME = "plug_event_close_sub_player_rename";
inline constexpr std::string_view OPEN_SUB_ITEM = "plug_event_open_sub_item";
inline constexpr std::string_view OPEN_SUB_QUESTS = "plug_event_open_sub_quests";
inline constexpr std::string_view OPEN_SUB_QUESTS_OPEN_ALLIANCE_TASK =
    "plug_event_open_sub_quests_open_alliance_task";
inline constexpr std::string_view OPEN_SUB_STORAGE = "plug_event_open_sub_storage";
inline constexpr std::string_view OPEN_SUB_QUESTS_SECOND = "plug_event_open_sub_quests_second";
inline constexpr std::string_view OPEN_SUB_QUESTS_GET = "plug_event_open_sub_quests_get";
inline constexpr std::string_view OPEN_SUB_QUESTS_COMMIT = "plug_event_open_sub_quests_commit";
inline constexpr std::string_view DEL_BUTTON_CHOOSE = "plug_event_del_button_choose";
inline constexpr std::string_view BACK_TO_QUESTS = "plug_event_back_to_quests";
inline constexpr std::string_view OPEN_SUB_CHAT = "plug_event_open_sub_chat";
inline constexpr std::string_view CLOSE_SUB_CHAT_PRIVATE = "plug_event_close_sub_chat_private";
inline constexpr std::string_view OPEN_SUB_CHAT_PRIVATE = "plug_event_open_sub_chat_private";
inline constexpr std::string_view OPEN_SUB_HERO = "plug_event_open_sub_hero";
inline constexpr std::string_view OPEN_SUB_HERO_TREA_POPUP = "plug_event_open_sub_hero_trea_popup";
inline constexpr std::string_view CLOSE_SUB_HERO_TREA_POPUP = "plug_event_close_sub_hero_trea_popup";
inline constexpr std::string_view OPEN_SUB_HERO_RENAME = "plug_event_open_sub_hero_rename";
inline constexpr std::string_view CLOSE_SUB_HERO_RENAME = "plug_event_close_sub_hero_rename";
inline constexpr std::string_view TOV_INTRODUCTION = "plug_event_tov_introduction";
inline constexpr std::string_view REG_NEW_USER = "plug_event_reg_new_user";
inline constexpr std::string_view REG_SELECT_COUNTRY = "plug_event_reg_select_country";
inline constexpr std::string_view BEGIN_CG = "plug_event_begin_cg";
inline constexpr std::string_view OPEN_ACTIVITY_AWARD = "plug_event_open_activity_award";
inline constexpr std::string_view OPEN_ACTIVITY_SEVEN_DAY = "plug_event_open_activity_seven_day";
inline constexpr std::string_view OPEN_ACTIVITY_SIGN = "plug_event_open_activity_sign";
inline constexpr std::string_view OPEN_ACTIVITY_DAILY_ACTIVE = "plug_event_open_activity_daily_active";
inline constexpr std::string_view OPEN_ACTIVITY_OTHER = "plug_event_open_activity_other";
inline constexpr std::string_view OPEN_BUILDING_FINISH_FIRE = "plug_event_open_building_finish_fire";
inline constexpr std::string_view CLOSE_POPUP = "plug_event_close_popup";
inline constexpr std::string_view CLOSE_PRIZEVIEW = "plug_event_close_prizeview";
inline constexpr std::string_view PAYNUMCHANGE = "plug_event_paynumchange";
inline constexpr std::string_view TOWNBUILD = "plug_event_townbuild";
inline constexpr std::string_view CITYBUILD = "plug_event_citybuild";
inline constexpr std::string_view CGHAND = "plug_event_cghand";
inline constexpr std::string_view OPEN_FORCE = "plug_event_open_force";
inline constexpr std::string_view OPEN_FURNACE = "plug_event_open_furnace";
inline constexpr std::string_view OPEN_TOWER = "plug_event_open_tower";
inline constexpr std::string_view OPEN_ROULETTE = "plug_event_open_roulette";
inline constexpr std::string_view ACT_ALLIANCEPOINT = "plug_event_act_alliancepoint";
inline constexpr std::string_view ACT_SURPRISETOPUPOFFER = "plug_event_act_surprisetopupoffer";
inline constexpr std::string_view ACT_ROULETTE = "plug_event_act_roulette";
inline constexpr std::string_view ACT_NEWSEVER = "plug_event_act_newsever";
inline constexpr std::string_view OPER_ALLIANCEPOINT = "plug_event_oper_alliancepoint";
inline constexpr std::string_view OPER_SURPRISETOPUPOFFER = "plug_event_oper_surprisetopupoffer";
inline constexpr std::string_view OPEN_OPTION = "plug_event_open_option";
inline constexpr std::string_view OPEN_OPTION_LINK_ACCOUNT = "plug_event_open_option_link_account";
inline constexpr std::string_view EXIT_GAME = "plug_event_exit_game";
inline constexpr std::string_view FLASHRES = "plug_event_flashres";
inline constexpr std::string_view MARGUEE = "plug_event_marguee";
inline constexpr std::string_view OPEN_TRUBE = "plug_event_open_trube";

} // namespace PlugEventType
