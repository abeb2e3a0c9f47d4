#pragma once

#include <array>
#include <string>

/// The numbers by which constructs are known.
struct BuildingDefine
{
    enum Building
    {
        Sawmill = 1,
        Farm = 2,
        Quarry = 3,
        IronMine = 4,
        SecretWarehouse = 5,
        Warehouse = 6,
        TownHall = 7,
        Barracks = 8,
        Wall = 9,
        Academy = 10,
        Marketplace = 11,
        Workshop = 12,
        Embassy = 13,
        BeaconTower = 14,
        Cottage = 15,
        RallySpot = 18,
        ExpansionBureau = 19,
        Inn = 20,
        TrainingBattalion = 21
    };

    enum Technology
    {
        Scouting = 33,
        Armor = 35,
        MetalCasting = 36,
        Transportation = 38,
        Logistics = 39,
        Compass = 40,
        HorsebackRiding = 41,
        Engineering = 42,
        MilitaryScience = 43,
        Machinery = 45,
        Agriculture = 46,
        Lumbering = 47,
        Masonry = 48,
        Mining = 49
    };

    // Where the numbers of each kind begin and end; not every number between them is in use.
    static constexpr int MinID_JianZhu = 1; ///< Buildings. Those before MinID_Inner stand outside the walls.
    static constexpr int MaxID_JianZhu = 21;
    static constexpr int MinID_Inner = 5;
    static constexpr int MinID_KeJi = 33; ///< Technologies.
    static constexpr int MaxID_KeJi = 49;
    static constexpr int MinID_ChengFang = 65; ///< Fortifications.
    static constexpr int MaxID_ChengFang = 70;
    static constexpr int MinID_Arms = 97; ///< Troops.
    static constexpr int MaxID_Arms = 109;

    /// Positions in CSTRankInfo::other.
    enum Stat
    {
        Other_Attack = 0,
        Other_Defense = 2,
        Other_Speed = 4,
        Other_Load = 5,
        Other_FoodConsume = 7,
        Other_MinJie = 8, ///< Flexibility.
        Other_JiDong = 9, ///< Mobility.
        Other_Range = 10,
        Other_Life = 11
    };

    /// Names of the buildings by their numbers, in the language of the interface once its texts are read.
    static std::array<std::string, MaxID_JianZhu + 1> BuildNameEn;
    static void setBuildNameEn();
};
