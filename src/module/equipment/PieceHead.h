#pragma once

#include "core/view/View.h"

#include <string>

struct Weapon;

/// How a piece of equipment is introduced: its picture, and beside it name, stars and level. Below the stars
/// there is room for one more line.
class PieceHead : public View
{
public:
    static constexpr float textX = 117;
    static constexpr float lineY = 70; ///< Of the line that is free.
    static constexpr float fullWidth = 480;

    static constexpr int starCount = 10;

    struct Facts
    {
        int photoid = 0;
        std::string name;
        std::string level;
        int stars = 0;
    };

    void introduce(const Facts& facts);

protected:
    void initUI() override;

private:
    Container* picture = nullptr;
    Container* stars = nullptr;
    TextField* nameText = nullptr;
    TextField* levelText = nullptr;
};

/// How many of the stars shine at the smith's. A piece of the top level has them all.
int smithStars(int level);

/// The piece's name, with that of the hero who wears it: "Bascinet(Falk)".
std::string nameWithWearer(const Weapon& piece);
