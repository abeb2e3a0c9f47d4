#pragma once

#include "Assets.h"
#include "core/view/View.h"

/// The bar above the world map: back to the own city, the bookmarks, the search, and where the player is.
class FieldHeadBar : public View
{
public:
    static constexpr float height = 76;

    explicit FieldHeadBar(FolderPictures atlas);

protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

private:
    Button& buildPictureButton(const std::string& picture, float x, const std::string& name);
    void onFieldInfo();

    FolderPictures pictures;
    Button* positionBtn = nullptr;
    Button* bookmarkBtn = nullptr;
    Button* searchBtn = nullptr;
    TextField* coordinates = nullptr;
};
