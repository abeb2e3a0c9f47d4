#pragma once

#include <string_view>
#include <vector>

/// By what a ranking is ordered.
struct RankOrder
{
    int type; ///< As requests and answers name it.
    std::string_view headingId;
    std::string_view field; ///< Of an entry: the value that counts.
};

/// A ranking: its tab, and what its entries tell. Each leads to the lord of its second name.
struct RankKind
{
    int code; ///< Of its request and its answer.
    std::string_view name;
    std::string_view tabId;
    std::string_view headingId;  ///< Above the names.
    std::string_view upperField; ///< An alliance, a hero or a piece of equipment.
    std::string_view lowerField;
    std::string_view lordField; ///< The lord's id.
    std::string_view placeField;
    bool isAboutLords;             ///< Otherwise the first name is what counts.
    std::vector<RankOrder> orders; ///< The player chooses between them if there are several.

    /// Null for an order that nobody knows.
    const RankOrder* findOrder(int type) const;

    /// By their tabs.
    static const std::vector<RankKind>& all();

    /// Null when there is no ranking of that code.
    static const RankKind* find(int code);
};
