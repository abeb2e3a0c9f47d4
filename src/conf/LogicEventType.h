#pragma once

#include <string_view>

/// What logic objects announce after a reply or a change. Names match character for character.
namespace LogicEventType
{

inline constexpr std::string_view CONNECTED = "logic_event_connect";
inline constexpr std::string_view PLAYER_INFO = "logic_event_player_info";
inline constexpr std::string_view PLAYER_DETAIL_INFO = "logic_event_player_detail_info";
inline constexpr std::string_view PLAYER_LEVEL_UP = "logic_event_player_level_up";
inline constexpr std::string_view CITY_INFO = "logic_event_city_info";
inline constexpr std::string_view Q_CASH_INFO = "logic_event_q_cash_info";
inline constexpr std::string_view FIELD_INFO = "logic_event_field_info";
inline constexpr std::string_view FIELD_MARCH = "logic_event_field_march";
inline constexpr std::string_view FIELD_CALCULATE = "logic_event_field_calculate";
inline constexpr std::string_view FIELD_SIMPLE_ARMY = "logic_event_field_simple_army";
inline constexpr std::string_view FIELD_SEARCH_BY_LEVEL = "logic_event_field_search_by_level";
inline constexpr std::string_view FIELD_SEARCH_BY_NAME = "logic_event_field_search_by_name";
inline constexpr std::string_view OPERATE_FAVORITE = "logic_event_operate_favorite";
inline constexpr std::string_view MARKET_CREATE_AUTO_TP = "logic_event_market_create_auto_tp";
inline constexpr std::string_view MARKET_CANCEL_AUTO_TP = "logic_event_market_cancel_auto_tp";
inline constexpr std::string_view MARKET_AUTO_TP_LIST = "logic_event_market_auto_tp_list";
inline constexpr std::string_view MARKET_SOLD_LIST = "logic_event_market_sold_list";
inline constexpr std::string_view MARKET_BUY_ITEM = "logic_event_market_exchange_item";
inline constexpr std::string_view MARKET_CREATE_DEAL = "logic_event_market_create_deal";
inline constexpr std::string_view MARKET_CANCEL_DEAL = "logic_event_market_cancel_deal";
inline constexpr std::string_view MARKET_MY_SOLD_LIST = "logic_event_market_my_sold_list";
inline constexpr std::string_view MARKET_SOLD_ITEM_INFO = "logic_event_market_sold_item_info";
inline constexpr std::string_view MAIL_LIST = "logic_event_mail_list";
inline constexpr std::string_view MAIL_READ_MAIL = "logic_event_mail_read_mail";
inline constexpr std::string_view MAIL_MARK_AS_READ = "logic_event_mail_mark_as_read";
inline constexpr std::string_view MAIL_ALL_UNREAD = "logic_event_mail_all_unread";
inline constexpr std::string_view MAIL_SEND_MAIL = "logic_event_mail_send_mail";
inline constexpr std::string_view MAIL_CLAIM = "logic_event_mail_claim";
inline constexpr std::string_view TASK_INFO = "logic_event_task_info";
inline constexpr std::string_view TASK_GET = "logic_event_task_get";
inline constexpr std::string_view TASK_COMMIT = "logic_event_task_commit";
inline constexpr std::string_view TASK_NUM = "logic_event_task_num";
inline constexpr std::string_view BUILDING_UPGRADE = "logic_event_building_upgrade";
inline constexpr std::string_view BUILDING_DEGRADE = "logic_event_building_degrade";
inline constexpr std::string_view BUILDING_GET_TASK = "logic_event_building_get_task";
inline constexpr std::string_view BUILDING_UPGRADE_FINIST = "logic_event_building_upgrade_finish";
inline constexpr std::string_view USER_CD_INFO = "logic_event_user_cd_info";
inline constexpr std::string_view ITEM_DATA = "logic_event_item_success_updata";
inline constexpr std::string_view ITEM_REFRESH_BUY_USE = "logic_event_item_refresh_buy_use";
inline constexpr std::string_view CHAT_MSG_UPDATE = "logic_event_chat_msg_update";
inline constexpr std::string_view CHAT_PRIVATE = "logic_event_chat_private";
inline constexpr std::string_view LNN_GET_HERO_LIST = "logic_event_lnn_get_hero_list";
inline constexpr std::string_view LNN_RECRUIT_HERO = "logic_event_lnn_recruit_hero";
inline constexpr std::string_view RANKINFO_BACE = "logic_event_rankInfo_bace";
inline constexpr std::string_view PLAYER_REFRESH_CITY_INFO = "logic_event_refresh_city_info";
inline constexpr std::string_view HERO_INFO_REFRESH = "logic_event_hero_info_refresh";
inline constexpr std::string_view PLAYER_CHECK_NAME = "logic_event_player_check_name";
inline constexpr std::string_view PLAYER_CANCEL_BUILDING_TASK = "logic_event_player_cancel_building_task";
inline constexpr std::string_view PLAYER_GET_NEW_STEPS = "logic_event_player_get_new_steps";
inline constexpr std::string_view SERVER_TIME = "logic_event_server_time";
inline constexpr std::string_view TIME_SECOND = "logic_event_time_sencond";
inline constexpr std::string_view ACTIVITY_STATE = "logic_event_activity_state";
inline constexpr std::string_view LAST_ONLINE_TYPE = "logic_event_last_online_type";
inline constexpr std::string_view ONLINE_AWARD = "logic_event_online_award";
inline constexpr std::string_view ACTIVITY_SEVEN_DAY_INFO = "logic_event_activity_seven_day_info";
inline constexpr std::string_view ACTIVITY_SEVEN_DAY_RECEIVE = "logic_event_activity_seven_day_receive";
inline constexpr std::string_view ACTIVITY_SIGN_INFO = "logic_event_activity_sign_info";
inline constexpr std::string_view ACTIVITY_SIGN_RECEIVE = "logic_event_activity_sign_receive";
inline constexpr std::string_view ACTIVITY_DAILY_ACTIVE_INFO = "logic_event_activity_daily_active_info";
inline constexpr std::string_view ACTIVITY_DAILY_ACTIVE_RECEIVE = "logic_event_activity_daily_active_receive";
inline constexpr std::string_view BACK_STAGE = "logic_event_back_stage";
inline constexpr std::string_view PLAYER_SEX_AND_HEAD = "logic_event_player_sex_and_head";
inline constexpr std::string_view PLAYER_TOKEN = "logic_event_player_token";
inline constexpr std::string_view TOWER_MARCH = "logic_event_tower_march";
inline constexpr std::string_view TOWER_ATTACK = "logic_event_TOWER_ATTACK";
inline constexpr std::string_view TOWER_BREAK = "logic_event_TOWER_BREAK";
inline constexpr std::string_view TOWER_RANK_INFO = "logic_event_TOWER_RANK_INFO";
inline constexpr std::string_view TOWER_REVIVAL = "logic_event_TOWER_REVIVAL";
inline constexpr std::string_view TOWER_INFO = "logic_event_TOWER_INFO";
inline constexpr std::string_view TOWER_AUTO_ATTACK = "logic_event_TOWER_AUTO_ATTACK";
inline constexpr std::string_view FURNACE_INFO = "logic_event_furnace_info";
inline constexpr std::string_view FURNACE_ATTACK = "logic_event_furnace_attack";
inline constexpr std::string_view FURNACE_RESET_CD = "logic_event_furnace_reset_cd";
inline constexpr std::string_view ROULETTE_INFO = "logic_event_roulette_info";
inline constexpr std::string_view ROULETTE_RESULT = "logic_event_roulette_result";
inline constexpr std::string_view FORCE_MAP_INFO = "logic_event_force_map_info";
inline constexpr std::string_view FORCE_LEVEL_INFO = "logic_event_force_level_info";
inline constexpr std::string_view FORCE_ATTACK = "logic_event_force_attack";
inline constexpr std::string_view FORCE_RESET_TIMES = "logic_event_force_reset_times";
inline constexpr std::string_view APPLE_PURCHASE_LIST = "logic_event_purchase_list";
inline constexpr std::string_view WEB_CAPTCHA = "logic_event_web_captcha";
inline constexpr std::string_view WEB_FULL_MEMBER = "logic_event_web_full_member";
inline constexpr std::string_view ACT_LIST = "logic_event_act_list";
inline constexpr std::string_view ACT_NEWSEVER_INFO = "logic_event_act_newsever_info";
inline constexpr std::string_view ACT_ALLIANCEPOINT_INFO = "logic_event_act_alliancepoint_info";
inline constexpr std::string_view ACT_SURPRISETOPUPOFFER_INFO = "logic_event_act_surprisetopupoffer_info";
inline constexpr std::string_view FRIENDS = "logic_event_friends";
inline constexpr std::string_view FRIEND_CHANGED = "logic_event_friend_changed";

/// The player is known: each feature asks for what they own of its kind. Once after a login or a refusal.
inline constexpr std::string_view PLAYER_BELONGINGS = "logic_event_player_belongings";

/// The game day has turned, on the server as well: what is asked now is answered for the new one.
inline constexpr std::string_view NEW_DAY = "logic_event_new_day";

/// The guide is about to point at the home screen: what the player has scrolled or folded there goes back.
inline constexpr std::string_view GUIDE_BEGINS = "logic_event_guide_begins";

/// Another account signs in. LogicList hears it and lets every feature forget the last player.
inline constexpr std::string_view ANOTHER_PLAYER = "logic_event_another_player";

} // namespace LogicEventType
