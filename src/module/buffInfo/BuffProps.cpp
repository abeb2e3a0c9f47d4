#include "module/buffInfo/BuffProps.h"

#include "core/view/Clips.h"
#include "model/ItemInfo.h"
#include "module/item/ItemLogic.h"
#include "module/map/town/TownLogic.h"
#include "module/player/PlayerInfoLogic.h"

#include <algorithm>
#include <array>

namespace
{

constexpr Point glowPlace{2, -12}; // Its rim lies around the item's frame.
constexpr Point sparkPlace{4, -9};

/// Plays once and is gone.
class Spark : public MovieClip
{
public:
    Spark() : MovieClip(View::asset->textures("BUFF"), 12)
    {
        setLooping(false);
        setTouchable(false);
    }

protected:
    void onMade() override { addEventListener(UiEvent::complete, this, &Spark::dispose); }
};

} // namespace

void BuffProps::initUI()
{
    PropsItemView::initUI();
    if (item.count > 0)
    {
        addClip(*this, "hasBUFF", 2, glowPlace);
    }
}

void BuffProps::use()
{
    const Point place = sparkles.toLocal(toGlobal(sparkPlace));
    sparkles.addChild<Spark>().setPosition(place.x, place.y);
    ItemLogic::ins().useItemById(item.itemID);
    TownLogic::ins().reqCityInfo();
    constexpr std::array toldWithThePlayer{116, 183, 184};
    if (std::ranges::find(toldWithThePlayer, item.itemID) != toldWithThePlayer.end())
    {
        PlayerInfoLogic::ins().reqPlayerInfo();
    }
}
