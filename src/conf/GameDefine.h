#pragma once

#include "conf/NameList.h"

#include <nlohmann/json_fwd.hpp>

#include <array>
#include <string>
#include <string_view>

/// Numbers and names that the whole game shares: how screens are headed, where the game is connected, what
/// the server's codes mean, the game's limits, and the lists that turn a number into a name.
struct GameDefine
{
    // The header that the full screens share.
    static constexpr std::string_view FONT_NAME = "Cabin"; ///< Of all texts, unless a view says otherwise.
    static constexpr int TITLE_FONT_SIZE = 25;
    static constexpr unsigned TITLE_FONT_COLOR = 0xFCF0C1;
    static constexpr int TAB_FONT_SIZE = 22;
    static constexpr unsigned TAB_UP_COLOR = 0xA58A56; ///< Of a tab that is not selected.
    static constexpr unsigned TAB_DOWN_COLOR = 0xFAD39C;
    static constexpr int TAB_2S_SIZE = 22;
    static constexpr unsigned TAB_2S_UP = 0xA58A56;
    static constexpr unsigned TAB_2S_DOWN = 0xFAD39C;
    static constexpr int TAB_3S_SIZE = 18;
    static constexpr unsigned TAB_3S_UP = 0xA58A56;
    static constexpr unsigned TAB_3S_DOWN = 0x513300;
    static constexpr int TAB_NS_SIZE = 19;
    static constexpr unsigned TAB_NS_UP = 0x945916;
    static constexpr unsigned TAB_NS_DOWN = 0xDFAB60;
    static constexpr int QCASH_X = 417; ///< The button with the balance.
    static constexpr int QCASH_Y = 7;
    static constexpr int HOME_X = 13;
    static constexpr int HOME_Y = 13;
    static constexpr int TAB_2S_X = 15; ///< The first of two tabs …
    static constexpr int TAB_2S_Y = 87;
    static constexpr int TAB_2S_W = 272; ///< … and the way to the next.
    static constexpr int TAB_3S_X = 12;
    static constexpr int TAB_3S_Y = 87;
    static constexpr int TAB_3S_W = 181;
    static constexpr int HOME_HR_TAB_NONE_Y = 85; ///< The rule below a header without tabs.
    static constexpr int HOME_HR_TAB_Y = 139;     ///< The rule below the tabs.

    static constexpr std::string_view APP_ID = "com.halvex.tov";

    // The current connection. Nothing resets it: the next sign-in overwrites what it knows.
    inline static int ZoneID = 1;
    inline static std::string IP;
    inline static int Port = 0;
    inline static int Cport = 0;           ///< Where the server tells who may connect.
    inline static std::string HashKey;     ///< The signature of the sign-in …
    inline static unsigned ExpireTime = 0; ///< … and when it ends.
    inline static int NetWork = 0;
    inline static std::string WebUrl;
    inline static std::string ResUrl;
    inline static std::string HttpUrl;
    inline static std::string Language = "en_US";
    inline static const nlohmann::json* GamePar = nullptr; ///< All that the sign-in gave.
    inline static std::string PlayerName;                  ///< Of a new lord.

    inline static unsigned openQTask = 0; ///< How often the quick tasks were opened in this run.

    enum EquipmentProperty
    {
        EquipPro_Attack = 1,
        EquipPro_Defense = 3,
        EquipPro_AntiScout = 4,
        EquipPro_Informatics = 5,
        EquipPro_SpeedUp = 6,
        EquipPro_Load = 7,
        EquipPro_Leader = 8,
        EquipPro_Agility = 9
    };

    enum HeroState
    {
        HeroStatus_Idle,
        HeroStatus_OnMission,
        HeroStatus_Null,
        HeroStatus_NoActive,
        HeroStatus_Return
    };

    enum EquipmentState
    {
        EquipmentStatus_Normal = 0,
        EquipmentStatus_Wear = 1, ///< A hero wears it.
        EquipmentStatus_NoActive = 3
    };

    /// What a record of the construct catalogue is.
    enum ConstructKind
    {
        Type_Building = 1,
        Type_Technology = 2,
        Type_CityDefense = 3, ///< A fortification.
        Type_Army = 4         ///< A troop.
    };

    enum AlliancePromotion
    {
        ReplaceType_MembertoViceHost,
        ReplaceType_ViceHostToHost
    };

    enum MarchType
    {
        WAR_YUNSHU = 0,    ///< Transport.
        WAR_LVEDUO = 1,    ///< Invade.
        WAR_TUOHUANG = 2,  ///< Expand: found a town.
        WAR_CITAN = 3,     ///< Scout.
        WAR_LIANFANG = 4,  ///< Reinforce.
        WAR_PAIZHU = 5,    ///< Station.
        WAR_ZHEGNJIAO = 6, ///< Attack.
        WAR_HUISHOU = 7,   ///< Collect.
        WAR_JIANMIE = 8,   ///< Conquer.
        WAR_DIANBING = 9,  ///< Escort, which has two names.
        WAR_YABIAO = 9
    };

    /// The sides of the home screen.
    enum Face
    {
        FACE_TOWN,
        FACE_CITY,
        FACE_MAP
    };

    enum QuestKind
    {
        Task_Type_Tech = 1, ///< A routine quest.
        Task_Type_Daily = 2,
        Task_Type_Alliance = 3
    };

    enum QuestSource
    {
        Task_Get_Type_Common,
        Task_Get_Type_Specil
    };

    enum QuestState
    {
        Task_NoReceive,
        Task_Received,
        Task_Finish, ///< The reward waits to be collected.
        Task_AllComplete
    };

    enum ImageType
    {
        ImageType_Player = 1,
        ImageType_Item = 2,
        ImageType_Building = 3,
        ImageType_Trea = 4, ///< Equipment.
        ImageType_Army = 5,
        ImageType_Gem = 6,
        ImageType_Hero = 7,
        ImageType_Act = 8,
        ImageType_War = 9
    };

    enum MaterialTipsType
    {
        MaterialTips_Type_NOMAL,
        MaterialTips_Type_Forge
    };

    enum AwardType
    {
        AwardType_Coin = 1,
        AwardType_Resource = 2,
        AwardType_Material = 3,
        AwardType_Item = 4,
        AwardType_Equipment = 5,
        AwardType_Hero = 6,
        AwardType_Chest = 7,
        AwardType_Soliders = 8,
        AwardType_Rcash = 9, ///< The premium currency.
        AwardType_Solider = 10,
        AwardType_EquipmentShard = 50,
        AwardType_HeroShard = 60,
        AwardType_HeroCard = 61,
        AwardType_HeroPicture = 62,
        AwardType_Prestige = 100,
        AwardType_AlliancePoint = 101,
        AwardType_Troops = 204
    };

    /// The bits of a resource award; all four together are 15. Markets and boxes count resources in other
    /// ways.
    enum AwardResource
    {
        AwardType_Resource_Food = 1,
        AwardType_Resource_Wood = 2,
        AwardType_Resource_Iron = 4,
        AwardType_Resource_Stone = 8
    };

    enum BattleSoldierType
    {
        Battle_Soilder_Type_SHOT = 1, ///< Short range.
        Battle_Soilder_Type_LONG = 2,
        Battle_Soilder_Type_Fort = 3
    };

    enum Direction
    {
        Direction_Center,
        Direction_Left,
        Direction_Right
    };

    enum WarType
    {
        WarType_PC = 1 ///< Against the computer.
    };

    /// Where an account comes from. Partner platforms have 10 to 13, 16 to 20 and 23 to 26.
    enum AccountNetwork
    {
        NetWork_TOV = 1 ///< The game's own accounts.
    };

    // Seconds between two tips of a kind.
    static constexpr int RandomLordTipsTime = 1800;
    static constexpr int RandomBuildItemTipsTime = 1200;
    static constexpr int RandomLordPanelItemTipsTime = 1800;
    static constexpr int RandomGetCoinTipsTime = 600;
    static constexpr int RandomGetRcashTipsTime = 1080;
    static constexpr int RandomGetResouceTipsTime = 600;
    static constexpr int RandomPeopleTalkTime = 600;
    static constexpr int RandomLuckDrawTipsTime = 1200;

    static constexpr std::string_view UnderLine = "_";
    static constexpr std::string_view MiddleLine = "|";
    static constexpr std::string_view BlankSpace = " ";
    static constexpr std::string_view Colon = ":";
    static constexpr std::string_view Sub_Sign = "-";

    static constexpr int AutoGameFlushTime = 600; ///< Seconds between two refreshes of the game state.
    static constexpr bool UseWarDongHua = true;   ///< Battles are animated.
    static constexpr int PLS_Captain = 100;       ///< A captain's bonus.
    static constexpr int MapMaxGridCol = 13;      ///< Cells that the world map shows across …
    static constexpr int MapMaxGridRow = 13;      ///< … and down.
    static constexpr int MaxActiveEquipmentNum = 60;
    static constexpr int MaxNoActiveEquipmentNum = 5;
    static constexpr int MaxNoActiveHeroNum = 5;
    static constexpr int TOWERWAR_TOP_LAYER = 100;
    static constexpr int ARMS_TOWERWAR_TOP_LAYER = 100; ///< Of the furnace.

    // Hours east of UTC: the server's clock, and the clock that players read.
    static constexpr int SERVER_TIME_ZONE = 8;
    static constexpr int LOCAL_TIME_ZONE = -8;

    static constexpr int maxHeroLevel = 150;

    /// The experience at which each hero level begins, from level 0.
    static constexpr std::array<int, maxHeroLevel + 1> HeroLevelExp{
        0,        20,       100,      250,      400,      550,      597,      670,      779,      933,
        1143,     1421,     1780,     2236,     2804,     3500,     4345,     5357,     6556,     7965,
        9606,     11504,    13683,    16170,    18993,    22181,    25764,    29773,    34241,    39201,
        44690,    50743,    57398,    64693,    72669,    81366,    90827,    101095,   112215,   124232,
        137193,   151146,   166141,   182228,   199459,   217887,   237566,   258551,   280899,   304668,
        329917,   356706,   385097,   415153,   446937,   480514,   515951,   553315,   592674,   634099,
        677660,   723429,   771480,   821888,   874727,   930075,   988010,   1048611,  1111959,  1178135,
        1247224,  1319309,  1394475,  1472810,  1554401,  1639337,  1727710,  1819610,  1915130,  2014364,
        2117407,  2224354,  2335304,  2450353,  2569601,  2693150,  2821101,  2953557,  3090623,  3232405,
        3379011,  3530549,  3687130,  3848865,  4015866,  4188246,  4366118,  4549596,  4738794,  4933834,
        5128874,  5323914,  5518954,  5713994,  5909034,  6104074,  6297815,  6492465,  6687116,  6881766,
        7076417,  7271067,  7465718,  7660368,  7855019,  8049670,  8244320,  8438971,  8633621,  8828272,
        9022923,  9217573,  9412224,  9606874,  9801525,  9996175,  10190826, 10385476, 10580127, 10774777,
        10969428, 11164078, 11358729, 11553379, 11748030, 11942680, 12137331, 12331981, 12526632, 12721282,
        12915933, 13110583, 13305234, 13499884, 13694535, 13889186, 14083836, 14278487, 14473137, 14667788,
        14862439};

    /// The most soldiers that may attack a wilderness, from its level 11 to 15.
    static constexpr std::array MaxSoldiersLimited{40000, 50000, 60000, 70000, 100000};

    /// Items that the item popup sells but never uses.
    static constexpr std::array PROPS_CANT_USE_ID_LIST{137, 138, 139, 140, 312, 313, 317,
                                                       318, 322, 323, 326, 179, 180};

    static const NameList NATION;           ///< By nation id; 0 is no nation.
    static const NameList OFFICE;           ///< Titles by the player's level.
    static const NameList IntelligenceName; ///< Grades of heroes and equipment.
    static const NameList EquipmentStatus;  ///< Qualities of equipment by the same grade.
    static const NameList ATTACK_RANK;
    static const NameList DEFENCE_RANK;
    static const NameList Equipment; ///< Armour classes.
    static const NameList EquipmentPosition;
    static const NameList EquipmentAddAttributeName;
    static const NameList ArmyTypeName;
    static const NameList MarchTypeNameArr; ///< By MarchType.
    static const NameList HeroStatus;       ///< By HeroState.
    static const NameList HeroTalent;
    static const NameList MapEnemyPosName;  ///< Kinds of wilderness.
    static const NameList BuildingTypeName; ///< By ConstructKind.

    // Units of time, each with its blank.
    static std::string h();
    static std::string m();
    static std::string s();
};
