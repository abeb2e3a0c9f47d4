#pragma once

#include <string_view>

/// What the server says, as events; each carries a Message.
namespace ServerEventType
{

/// The first connection of a sign-in; carries nothing.
inline constexpr std::string_view CONNECTED = "server_event_connected";

inline constexpr std::string_view SIGN_IN = "server_event_1001";
inline constexpr std::string_view PLAYER_INFO = "server_event_1002";
inline constexpr std::string_view CITY_INFO = "server_event_1003";
inline constexpr std::string_view CANCEL_BUILDING_TASK = "server_event_1004";
inline constexpr std::string_view GET_BUILDING_TASK = "server_event_1005";
inline constexpr std::string_view WORLD_MAP = "server_event_1006";
inline constexpr std::string_view BUILDING_UPGRADE = "server_event_1007";
inline constexpr std::string_view MAP_SEARCH = "server_event_1008";
inline constexpr std::string_view OPERATE_FAVORITE = "server_event_1009";
inline constexpr std::string_view WAR_CREATE_ARMY = "server_event_1010";
inline constexpr std::string_view WAR_CALCULATE = "server_event_1017";
inline constexpr std::string_view GET_MINE_ARMY = "server_event_1019";
inline constexpr std::string_view TESTMAPGRID = "server_event_1023";
inline constexpr std::string_view WAR_ATTACK = "server_event_1024";
inline constexpr std::string_view CREATE_NEW_ACCOUTN = "server_event_1025";
inline constexpr std::string_view CHANGE_CITY_NAME = "server_event_1027";
inline constexpr std::string_view GETPLAYERINFO = "server_event_1028";
inline constexpr std::string_view PLAYER_DETAIL_INFO = "server_event_1029";
inline constexpr std::string_view GETRANKBYFAZHAN = "server_event_1030";
inline constexpr std::string_view GETRANKBYSHENGWANG = "server_event_1031";
inline constexpr std::string_view GETRANKBYWENTAO = "server_event_1032";
inline constexpr std::string_view GETRANKBYWULVE = "server_event_1033";
inline constexpr std::string_view PLAYER_GET_CD_ITEM = "server_event_1034";
inline constexpr std::string_view GETRANKBYCOIN = "server_event_1038";
inline constexpr std::string_view PLAYER_LEVEL_UP = "server_event_1042";
inline constexpr std::string_view LNN_REFRESH = "server_event_1043";
inline constexpr std::string_view LNN_RECRUIT_HERO = "server_event_1044";
inline constexpr std::string_view BUILDING_DEGRADE = "server_event_1045";
inline constexpr std::string_view PLAYER_CHECK_ROLE_NAME = "server_event_1046";
inline constexpr std::string_view GETHERORANK = "server_event_1047";
inline constexpr std::string_view GETEQUIPMENTRANK = "server_event_1048";
inline constexpr std::string_view GET_GRIDS_BY_LEVEL = "server_event_1060";
inline constexpr std::string_view SET_NEWGUID_STEPS = "server_event_1063";
inline constexpr std::string_view GET_NEWGUID_STEPS = "server_event_1064";
inline constexpr std::string_view PUSH_BUILDING_FINISH = "server_event_1065";
inline constexpr std::string_view ACTIVITY_STATE = "server_event_1066";
inline constexpr std::string_view GET_JUN_LIN = "server_event_1067";
inline constexpr std::string_view ACTINFO = "server_event_1068";
inline constexpr std::string_view NEWSEVER = "server_event_1069";
inline constexpr std::string_view CONTROLBUILDS = "server_event_1070";

inline constexpr std::string_view GETALLIANCEINFO = "server_event_1200";
inline constexpr std::string_view CREATEALLIANCE = "server_event_1201";
inline constexpr std::string_view DELALLIANCE = "server_event_1202";
inline constexpr std::string_view GETALLIANCEMEMBERS = "server_event_1203";
inline constexpr std::string_view GETALLIANCELIST = "server_event_1204";
inline constexpr std::string_view GETALLIANCEAPPLYINFO = "server_event_1205";
inline constexpr std::string_view JOINALLIANCE = "server_event_1206";
inline constexpr std::string_view PROCESSALLIANCEAPPLY = "server_event_1207";
inline constexpr std::string_view INVITEJOINALLIANCE = "server_event_1208";
inline constexpr std::string_view PROCESSALLIANCEINVITE = "server_event_1209";
inline constexpr std::string_view QUITALLIANCE = "server_event_1210";
inline constexpr std::string_view KICKALLIANCEMEMBER = "server_event_1211";
inline constexpr std::string_view REQFRIENDALLIANCE = "server_event_1212";
inline constexpr std::string_view SETFRIENDALLIANCE = "server_event_1213";
inline constexpr std::string_view GETALLIANCEDESC = "server_event_1214";
inline constexpr std::string_view UPDATEALLIANCEDESC = "server_event_1215";
inline constexpr std::string_view CHGUSERALLIANCERANK = "server_event_1219";
inline constexpr std::string_view SETENEMYALLIANCE = "server_event_1222";
inline constexpr std::string_view FREEALLIANCERELATION = "server_event_1223";
inline constexpr std::string_view GETALLIANCELOGS = "server_event_1224";
inline constexpr std::string_view GETALLIANCESKILLS = "server_event_1225";
inline constexpr std::string_view GETDIDUIALLIANCEINFO = "server_event_1228";
inline constexpr std::string_view GETALLIANCEWARLOG = "server_event_1229";

inline constexpr std::string_view ALLIANCEPOINTS = "server_event_1306";
inline constexpr std::string_view INDIVIDUALPOINTS = "server_event_1307";

inline constexpr std::string_view USE_ITEM_SUCCESS = "server_event_1400";
inline constexpr std::string_view CITYMOVIE = "server_event_1401";
inline constexpr std::string_view USER_SPEED_UP = "server_event_1403";
inline constexpr std::string_view USER_SPEED_UP2 = "server_event_1404";
inline constexpr std::string_view USER_BUY_RES_ITEM = "server_event_1405";
inline constexpr std::string_view BUY_ITEM_SUCCESS = "server_event_1408";
inline constexpr std::string_view USER_ITEMS = "server_event_1409";
inline constexpr std::string_view USER_QCASH = "server_event_1410";
inline constexpr std::string_view GET_BUY_RES_ITEM_INFO = "server_event_1412";
inline constexpr std::string_view HERO_ADD_ENERGY = "server_event_1413";
inline constexpr std::string_view USE_ALLINCE_SUCCESS = "server_event_1414";
inline constexpr std::string_view USEADDALLIANCEMEMBER = "server_event_1415";
inline constexpr std::string_view ARMY_SPEED_UP = "server_event_1419";
inline constexpr std::string_view MARKET_CREATE_AUTO_TP = "server_event_1420";
inline constexpr std::string_view MARKET_CANCEL_AUTO_TP = "server_event_1421";
inline constexpr std::string_view MARKET_AUTO_TP_LIST = "server_event_1422";
inline constexpr std::string_view HERO_ADD_EXP = "server_event_1423";
inline constexpr std::string_view USER_MAIL_CLAIM = "server_event_1430";
inline constexpr std::string_view ACTIVITY_LEVEL_UP = "server_event_1433";

inline constexpr std::string_view ALL_TASK_LIST = "server_event_1500";
inline constexpr std::string_view TASK_GET = "server_event_1502";
inline constexpr std::string_view TASK_COMMIT = "server_event_1503";
inline constexpr std::string_view TRUBE = "server_event_1507";

inline constexpr std::string_view HERO_TREA = "server_event_1601";
inline constexpr std::string_view USER_HEROALL = "server_event_1602";
inline constexpr std::string_view USER_EQUIPMANT = "server_event_1603";
inline constexpr std::string_view HERO_ACTIVE = "server_event_1605";
inline constexpr std::string_view HERO_TREA_DROP = "server_event_1606";
inline constexpr std::string_view HERO_WEAR_WEAPON = "server_event_1607";
inline constexpr std::string_view HERO_TAKE_OFF_WEAPON = "server_event_1609";
inline constexpr std::string_view USER_MATERIAL = "server_event_1613";
inline constexpr std::string_view HERO_RENAME = "server_event_1615";
inline constexpr std::string_view HERO_RESET_INTELLGENCE = "server_event_1616";
inline constexpr std::string_view HERO_TRAINNING = "server_event_1618";
inline constexpr std::string_view HERO_CHANGE_MODE = "server_event_1619";
inline constexpr std::string_view EQUIPMENTUPDATA = "server_event_1620";
inline constexpr std::string_view BUYSELLWEAPON = "server_event_1621";
inline constexpr std::string_view EQUIPMENTADDHOLE = "server_event_1623";
inline constexpr std::string_view AFTER_MY_INFO_CHANGED = "server_event_1624";
inline constexpr std::string_view GEMTRANSMUTE = "server_event_1625";
inline constexpr std::string_view GEMINLAY = "server_event_1626";
inline constexpr std::string_view FORCE_MAP_INFO = "server_event_1630";
inline constexpr std::string_view FORCE_LEVEL_INFO = "server_event_1631";
inline constexpr std::string_view FORCE_ATTACK = "server_event_1632";
inline constexpr std::string_view FORCE_RESET_TIMES = "server_event_1633";
inline constexpr std::string_view FRIENDS = "server_event_1641";
inline constexpr std::string_view OPERATORFRIENDS = "server_event_1642";
inline constexpr std::string_view MARKET_SOLD_LIST = "server_event_1650";
inline constexpr std::string_view MARKET_BUY_ITEM = "server_event_1651";
inline constexpr std::string_view MARKET_CREATE_DEAL = "server_event_1652";
inline constexpr std::string_view MARKET_CANCEL_DEAL = "server_event_1653";
inline constexpr std::string_view MARKET_MY_SOLD_LIST = "server_event_1654";

inline constexpr std::string_view USER_MAIL_SEND = "server_event_1750";
inline constexpr std::string_view USER_MAIL_DELETE = "server_event_1751";
inline constexpr std::string_view USER_MAIL_DETAIL = "server_event_1752";
inline constexpr std::string_view USER_MAIL_LIST = "server_event_1753";
inline constexpr std::string_view ALLIANCEINVITEDLIST = "server_event_1753";
inline constexpr std::string_view USER_MAIL_MARK_AS_READ = "server_event_1754";
inline constexpr std::string_view USER_MAIL_ALL_UNREAD = "server_event_1755";
inline constexpr std::string_view CHAT_MSG = "server_event_1780";
inline constexpr std::string_view CHATREPORT = "server_event_1785";
inline constexpr std::string_view ACTIVITY_DAILY_ACTIVE_INFO = "server_event_1799";

inline constexpr std::string_view ACTIVITY_DAILY_ACTIVE_RECEIVE = "server_event_1800";
inline constexpr std::string_view TOWER_MARCH = "server_event_1850";
inline constexpr std::string_view TOWER_ATTACK = "server_event_1851";
inline constexpr std::string_view TOWER_BREAK = "server_event_1852";
inline constexpr std::string_view TOWER_RANK_INFO = "server_event_1853";
inline constexpr std::string_view TOWER_REVIVAL = "server_event_1854";
inline constexpr std::string_view TOWER_INFO = "server_event_1855";
inline constexpr std::string_view TOWER_AUTO_ATTACK = "server_event_1856";

inline constexpr std::string_view FURNACE_INFO = "server_event_1900";
inline constexpr std::string_view FURNACE_ATTACK = "server_event_1901";
inline constexpr std::string_view FURNACE_RESET_CD = "server_event_1902";
inline constexpr std::string_view ROULETTE_INFO = "server_event_1921";
inline constexpr std::string_view ROULETTE_RESULT = "server_event_1922";
inline constexpr std::string_view OPENCHEST = "server_event_1931";
inline constexpr std::string_view LAST_ONLINE_TYPE = "server_event_1932";
inline constexpr std::string_view ONLINE_AWARD = "server_event_1933";
inline constexpr std::string_view ACTIVITY_SEVEN_DAY_INFO = "server_event_1960";
inline constexpr std::string_view ACTIVITY_SEVEN_DAY_RECEIVE = "server_event_1961";
inline constexpr std::string_view ACTIVITY_SIGN_INFO = "server_event_1962";
inline constexpr std::string_view ACTIVITY_SIGN_RECEIVE = "server_event_1963";
inline constexpr std::string_view GETPLAYERPAYQCASH = "server_event_1964";
inline constexpr std::string_view PLAYER_SEX_AND_HEAD = "server_event_1965";
inline constexpr std::string_view SETDEFHERO = "server_event_1967";
inline constexpr std::string_view APPLE_PURCHASE_RESULT = "server_event_1968";
inline constexpr std::string_view SURPRISETOPUPOFFERINFO = "server_event_1969";
inline constexpr std::string_view MARQUEE = "server_event_1970";
inline constexpr std::string_view TITLE = "server_event_1971";

} // namespace ServerEventType
