#pragma once

#include "Assets.h"
#include "core/view/PopupView.h"
#include "module/map/field/FieldLogic.h"

/// A kept place: go there, rename it, forget it. Without a place only the line is there.
class FavoriteItem : public View
{
public:
    static constexpr float width = 508;
    static constexpr float rowHeight = 55;
    static constexpr float nameX = 20;
    static constexpr float placeX = 200;

    /// `index`: in the whole list, as the server counts. `list`: closes when the player leaves for the place.
    FavoriteItem(FolderPictures atlas, Bookmark place, int index, PopupView& list);

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    Button& buildPictureButton(const std::string& picture, float x, const std::string& name);
    void rename();

    FolderPictures pictures;
    Bookmark place;
    int index;
    PopupView* list;
    Button* goBtn = nullptr;
    Button* editBtn = nullptr;
    Button* deleteBtn = nullptr;
};
