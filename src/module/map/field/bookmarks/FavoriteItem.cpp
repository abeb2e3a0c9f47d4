#include "module/map/field/bookmarks/FavoriteItem.h"

#include "module/comp/PopupInputView.h"
#include "utils/Tool.h"

#include <utility>

namespace
{

/// Asks for a new name.
class RenameFavorite : public PopupInputView
{
public:
    RenameFavorite(const std::string& title, const Bookmark& place, int placeInList)
        : PopupInputView(title, place.name), gridId(place.gridId), index(placeInList)
    {
    }

protected:
    void addListeners() override
    {
        PopupInputView::addListeners();
        addEventListener(CommonEventType::OK, this, &RenameFavorite::onOk);
    }

private:
    void onOk(Event& event)
    {
        event.stop();
        if (const auto* const name = event.get<std::string>())
        {
            FieldLogic::ins().reqEditFavorite(gridId, *name, index);
        }
    }

    int gridId;
    int index;
};

} // namespace

FavoriteItem::FavoriteItem(FolderPictures atlas, Bookmark keptPlace, int placeInList, PopupView& owner)
    : pictures(std::move(atlas)), place(std::move(keptPlace)), index(placeInList), list(&owner)
{
}

void FavoriteItem::initUI()
{
    constexpr float buttonsX = 330;
    constexpr float buttonsApart = 60;
    buildImage("mission_hr", 0, rowHeight - 4);
    if (place.gridId == 0)
    {
        return;
    }
    buildText({.text = place.name,
               .area = {nameX, 0, placeX - nameX - 8, rowHeight - 4}, // Long ones take two lines.
               .color = parchment::value,
               .align = TextAlign::left});
    buildText({.text = Tool::ins().gridId2String(place.gridId),
               .area = {placeX, 0, 130, rowHeight - 4},
               .align = TextAlign::left,
               .isOneLine = true});
    const std::string number = std::to_string(index + 1);
    goBtn = &buildPictureButton("field_enter", buttonsX, "go_" + number);
    editBtn = &buildPictureButton("field_edit", buttonsX + buttonsApart, "edit_" + number);
    deleteBtn = &buildPictureButton("field_delete", buttonsX + 2 * buttonsApart, "delete_" + number);
}

Button& FavoriteItem::buildPictureButton(const std::string& picture, float x, const std::string& name)
{
    return buildButton({.up = pictures->texture(picture + "_up"),
                        .down = pictures->texture(picture + "_down"),
                        .x = x,
                        .name = name});
}

void FavoriteItem::onTriggered(Event& event)
{
    event.stop();
    playTapSound();
    if (event.target == goBtn)
    {
        FieldLogic::ins().reqFieldInfo(place.gridId, true, true);
        list->close();
    }
    else if (event.target == editBtn)
    {
        rename();
    }
    else if (event.target == deleteBtn)
    {
        FieldLogic::ins().reqDeleteFavorite(place.gridId, index);
    }
}

void FavoriteItem::rename()
{
    const auto question = engine::make<RenameFavorite>(L("0150026"), place, index);
    list->addChild(question);
    question->show();
}
