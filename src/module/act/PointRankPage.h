#pragma once

#include "core/view/View.h"
#include "net/protocol/Record.h"

#include <array>

/// Who has the most alliance points: yesterday and today, alliances and lords.
class PointRankPage : public View
{
public:
    static constexpr float width = 528; ///< That of the screen's frame.
    static constexpr float bandX = 24;  ///< The bands keep away from the frame, and so does what they head.
    static constexpr float bandWidth = width - 2 * bandX;

protected:
    void initUI() override;

private:
    using Captions = std::array<std::string_view, 3>; ///< Name, points and rank.

    void buildYesterday();
    void buildBest(float x, std::size_t ranking, std::string_view title, const std::vector<Record>& best);
    void buildOwnAlliance(float y);
    void buildRanking(float y, std::string_view title, const Captions& captions,
                      const std::vector<Record>& rank);

    /// The bands above a table; tells where it begins.
    float buildTableHead(float y, std::string_view title, const Captions& captions);
};
