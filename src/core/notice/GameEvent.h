/*
 * Supplies the keys under which PublicNotifier keeps its observers. Adding, removing and sending
 * each look the key up by its whole text, capitals included, so both sides of a notice must use
 * the same constant. A wrong but valid constant still compiles; at best it shows as the warning
 * that a send leaves when nobody has ever observed that name. The second namespace holds the
 * beginning of a name instead, to which a message code is appended to get one name for each code.
 */
#pragma once

#include <string_view>

/// The notices of PublicNotifier.
namespace GameEvent
{

// As an inline constexpr view of a literal, this is one object for all files that include it, and
// its text lives as long as the program, so a copy of the view can be kept freely. PublicNotifier
// makes a std::string of it for each lookup.
inline constexpr std::string_view ServerDayChange = "ServerDayChange";
inline constexpr std::string_view ProtocolError = "ProtocolError";

// Nothing sends these.
inline constexpr std::string_view Timer = "timer";
// Observing a name that is never sent is accepted without a warning and merely keeps a slot,
// because only a send checks whether the name is known.
inline constexpr std::string_view SendProtocolCode = "SendProtocolCode";
inline constexpr std::string_view RecvProtocolCode = "RecvProtocolCode";
inline constexpr std::string_view GameStart = "GameStart";
inline constexpr std::string_view GameFirstLogin = "GameFirstLogin";
inline constexpr std::string_view GameFlush = "GameFlush";
inline constexpr std::string_view AnnouncementDialogClose = "AnnouncementDialogClose";
inline constexpr std::string_view GameFaceExchange = "GameFaceExchange";
inline constexpr std::string_view NewUserRegistBegin = "NewUserRegistBegin";
inline constexpr std::string_view NewUserRegistEnd = "NewUserRegistEnd";
// A name says nothing about the type of data that comes with it. Sender and observers have to
// agree on that themselves, as the compiler sees only a text here.
inline constexpr std::string_view RcashChange = "RcashChange";
inline constexpr std::string_view VipChange = "VipChange";
inline constexpr std::string_view CoinChange = "CoinChange";
inline constexpr std::string_view UserLevelChange = "UserLevelChange";
inline constexpr std::string_view UserNationChange = "UserNationChange";
inline constexpr std::string_view UserItemChange = "UserItemChange";
inline constexpr std::string_view TownCityMoved = "TownCityMoved";
inline constexpr std::string_view HeroDetailInfo = "HeroDetailInfo";
inline constexpr std::string_view LocalHerosInfoChange = "LocalHerosInfoChange";
inline constexpr std::string_view GemsInfoChange = "GemsInfoChange";
inline constexpr std::string_view EquipmentInfoChange = "EquipmentInfoChange";
// An observer has to be removed under the very name it was added with. Removing it under a similar
// one, such as NewUserTaskStart, changes nothing and reports nothing.
inline constexpr std::string_view NewUserTaskEvent = "NewUserTaskEvent";
inline constexpr std::string_view InnHeroListUpdate = "InnHeroListUpdate";
inline constexpr std::string_view OnRecruitInnHero = "OnRecruitInnHero";
inline constexpr std::string_view MapDataUpdated = "MapDataUpdated";
inline constexpr std::string_view CityInfoUpdated = "CityInfoUpdated";
inline constexpr std::string_view LevyInfoUpdated = "LevyInfoUpdated";
inline constexpr std::string_view ItemEffectInfoUpdated = "ItemEffectInfoUpdated";
inline constexpr std::string_view ItemUseSuccess = "ItemUseSuccess";
inline constexpr std::string_view TaskDataLoadComplete = "TaskDataLoadComplete";
inline constexpr std::string_view ShowTab = "ShowTab";
inline constexpr std::string_view FeedLoadCompleted = "FeedLoadCompleted";
inline constexpr std::string_view TaskTabSwitch = "TaskTabSwitch";
inline constexpr std::string_view GetTaskAwardSuccess = "GetTaskAwardSuccess";
inline constexpr std::string_view ResourceLack = "ResourceLack";
inline constexpr std::string_view GoodsRatePriceUpdate = "GoodsRatePriceUpdate";
inline constexpr std::string_view LuckyDrawHit = "LuckyDrawHit";
inline constexpr std::string_view JoinAllianceEvent = "JoinAllianceEvent";
inline constexpr std::string_view AllianceInfoUpdate = "AllianceInfoUpdate";
inline constexpr std::string_view AllianceRankListInfo = "AllianceRankListInfo";
inline constexpr std::string_view AllianceMemberListInfo = "AllianceMemberListInfo";
inline constexpr std::string_view AllianceLogsInfo = "AllianceLogsInfo";
inline constexpr std::string_view AllianceWarLogsInfo = "AllianceWarLogsInfo";
inline constexpr std::string_view AllianceSkillsUpdate = "AllianceSkillsUpdate";
inline constexpr std::string_view AllianceApplyInfoUpdate = "AllianceApplyInfoUpdate";
inline constexpr std::string_view AllianceDiDuiInfo = "AllianceDiDuiInfo";
inline constexpr std::string_view NewUserTaskStart = "NewUserTaskStart";
inline constexpr std::string_view NewUserTaskFinished = "NewUserTaskFinished";
// The text is the key, not the identifier: renaming the constant alone changes no behaviour, while
// changing the text also cuts off whoever uses it as a literal.
inline constexpr std::string_view GameSenceChange = "GameSenceChange";
inline constexpr std::string_view PrestigeChange = "PrestigeChange";
inline constexpr std::string_view BuildingLevelChange = "BuildingLevelChange";
inline constexpr std::string_view TeachTaskComplete = "TeachTaskComplete";
inline constexpr std::string_view DailyTaskComplete = "DailyTaskComplete";
inline constexpr std::string_view AllianceTaskComplete = "AllianceTaskComplete";
inline constexpr std::string_view UserCreateBuild = "UserCreateBuild";
inline constexpr std::string_view UserCreateArmy = "UserCreateArmy";
// This is a key of its own beside CommonSelectSoldierComplete: an observer of one doesn't hear the
// other.
inline constexpr std::string_view OnSelectSoliderComplete = "OnSelectSoliderComplete";
inline constexpr std::string_view TowerWarStart = "TowerWarStart";
inline constexpr std::string_view TowerWarEnd = "TowerWarEnd";
inline constexpr std::string_view TowerWarInfoRes = "TowerWarInfoRes";
inline constexpr std::string_view CommonSelectSoldierComplete = "CommonSelectSoldierComplete";
inline constexpr std::string_view WarHarmNums = "WarHarmNums";
inline constexpr std::string_view WarAniamtionComplete = "WarAniamtionComplete";
inline constexpr std::string_view ArenaWarComplete = "ArenaWarComplete";
inline constexpr std::string_view ShowTurnTableAward = "ShowTurnTableAward";
inline constexpr std::string_view ShowItemTurnTable = "ShowItemTurnTable";
inline constexpr std::string_view UseItemTurnTable = "UseItemTurnTable";
inline constexpr std::string_view UseItemWenWu = "UseItemWenWu";
inline constexpr std::string_view UserDetailsInfo = "UserDetailsInfo";
inline constexpr std::string_view CityNameChange = "CityNameChange";
// Names form no hierarchy. Whoever wants this notice as well as CityNameChange, CityIDChange and
// CityGridIDChange has to register four times; the same handler may be used, since duplicates are
// looked for only within one name.
inline constexpr std::string_view CityChange = "CityChange";
inline constexpr std::string_view CityMove = "CityMove";
inline constexpr std::string_view QueueChangeCheckFinish = "QueueChangeCheckFinish";
inline constexpr std::string_view CityIDChange = "CityIDChange";
inline constexpr std::string_view CityGridIDChange = "CityGridIDChange";
inline constexpr std::string_view DynamicBuildMark = "DynamicBuildMark";
inline constexpr std::string_view WarQueueChange = "WarQueueChange";
inline constexpr std::string_view CheckRoleName = "CheckRoleName";
// A handler that is registered for several of these rank notices should take the event, because
// the data alone doesn't tell which name was sent.
inline constexpr std::string_view RankFaZhanInfo = "RankFaZhanInfo";
inline constexpr std::string_view RankShengWangInfo = "RankShengWangInfo";
inline constexpr std::string_view RankJinBiInfo = "RankJinBiInfo";
inline constexpr std::string_view RankWenTaoInfo = "RankWenTaoInfo";
inline constexpr std::string_view RankWuLveInfo = "RankWuLveInfo";
inline constexpr std::string_view RankHeroInfo = "RankHeroInfo";
inline constexpr std::string_view RankEquipmentInfo = "RankEquipmentInfo";
inline constexpr std::string_view ConditionTipsMsg = "ConditionTipsMsg";
inline constexpr std::string_view OnNetCallData = "OnNetCallData";
inline constexpr std::string_view GetRedeemAwardSuccess = "GetRedeemAwardSuccess";
inline constexpr std::string_view CheckSend = "CheckSend";
// The text is all in small letters, so a literal "LuckyChange" would reach a different list of
// observers.
inline constexpr std::string_view LuckyChange = "luckychange";
// The text differs from the identifier by more than its capitals. The warning about an unknown
// notice is given the text, so a search through a log has to look for "kiiidragon".
inline constexpr std::string_view KillDragon = "kiiidragon";
inline constexpr std::string_view GuideClickEvent = "GuideClickEvent";
inline constexpr std::string_view GuideTriggerEvent = "GuideTriggerEvent";
inline constexpr std::string_view TowerMaxAttackError = "TowerMaxAttackError";
inline constexpr std::string_view ShowBugReport = "ShowBugReport";
inline constexpr std::string_view SetHammerTips = "SetHammerTips";
// Here, too, the text isn't the identifier in small letters: the key is "revivehiteggs".
inline constexpr std::string_view ReveiveHitEggs = "revivehiteggs";
inline constexpr std::string_view SystemStateFlush = "SystemStateFlush";
// Only the exact text matches, never a beginning: an observer of "chat" hears none of the Chat
// notices that follow.
inline constexpr std::string_view CHAT = "chat";
inline constexpr std::string_view ChatUserMsgUpdate = "ChatUserMsgUpdate";
inline constexpr std::string_view ChatSysMsgUpdate = "ChatSysMsgUpdate";
inline constexpr std::string_view ChatBlackListUpdate = "ChatBlackListUpdate";
inline constexpr std::string_view ChatChannelNews = "ChatChannelNews";
inline constexpr std::string_view ChatPrivateChat = "ChatPrivateChat";
// The text begins with a small letter and ends in "Change", without the d of the identifier.
inline constexpr std::string_view HeroNameChanged = "heroNameChange";
// In this text and the next one only the first letter differs from the identifier, which is enough
// to make another key.
inline constexpr std::string_view ChargetPlayInfoChange = "chargetPlayInfoChange";
inline constexpr std::string_view ChargetWarDialogComplete = "chargetWarDialogComplete";
inline constexpr std::string_view UserExchangeFace = "UserExchangeFace";
inline constexpr std::string_view ToTheTargetWild = "ToTheTargetWild";
inline constexpr std::string_view Minimize = "minimize";
inline constexpr std::string_view Maxmize = "maxmize";
inline constexpr std::string_view MapPoolUdateComplete = "MapPoolUdateComplete";
// From here to the end of the namespace each text is its identifier in small letters, with the
// underscores kept: ARENA_WAR_BACK is sent as "arena_war_back".
inline constexpr std::string_view ALLIANCE_POINTS_RANK_BACK = "alliance_points_rank_back";
inline constexpr std::string_view INDIVIDUAL_POINT_RANK_BACK = "individual_point_rank_back";
inline constexpr std::string_view ARENA_PLAYER_INFO_BACK = "arena_player_info_back";
inline constexpr std::string_view ARENA_MASSAGE_BACK = "arena_massage_back";
inline constexpr std::string_view CONSUMING_RETURN_BACK = "consuming_return_back";
inline constexpr std::string_view ARENA_RANKS_BACK = "arena_ranks_back";
inline constexpr std::string_view ARENA_INFO_BACK = "arena_info_back";
inline constexpr std::string_view ARENA_WAR_BACK = "arena_war_back";
inline constexpr std::string_view ARENA_SOLDIER_BACK = "arena_soldier_back";
inline constexpr std::string_view ARENA_STRENGTH_CONTRAST_BACK = "arena_strength_contrast_back";
inline constexpr std::string_view ARENA_SHOW_REPORT_BACK = "arena_show_report_back";
inline constexpr std::string_view ARENA_SHOW_COMPARE = "arena_show_compare";
inline constexpr std::string_view ARENA_CLEAN_TIME_BACK = "arena_clean_time_back";
inline constexpr std::string_view ARENA_BUY_CHALLENGES_BACK = "arena_buy_challenges_back";
inline constexpr std::string_view EQUIP_FORGR_INFO_BACK = "equip_forgr_info_back";
inline constexpr std::string_view ITEM_VIEW_BACK = "item_view_back";
inline constexpr std::string_view ACT_VULCAN = "act_vulcan";

} // namespace GameEvent

namespace ProtocolEvent
{

/// With a message code behind it: that such a message has come.
inline constexpr std::string_view ProtocolEvent_OnReceiveData = "ProtocolEvent_OnReceiveData_";

} // namespace ProtocolEvent
