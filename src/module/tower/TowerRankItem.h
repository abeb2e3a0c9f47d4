#pragma once

#include "core/view/View.h"
#include "net/protocol/Record.h"

#include <array>

/// A lord in the ranking: their place, name and highest layer, and when they reached it.
class TowerRankItem : public View
{
public:
    static constexpr float H = 65;

    struct Column
    {
        float x;
        float width;
    };
    static constexpr std::array columns{Column{36, 76}, Column{116, 200}, Column{320, 90}, Column{414, 126}};

    explicit TowerRankItem(const Record& towerrankinfo);

protected:
    void initUI() override;

private:
    void buildCell(int column, const std::string& text, float size);
    void buildRank();

    const int rank;
    const std::string name;
    const int layer;
    const std::uint32_t time; ///< Seconds since 1970.
};
