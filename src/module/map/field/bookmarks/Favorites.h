#pragma once

#include "Assets.h"
#include "module/comp/PopupFrameView.h"

class PageControl;

/// The places that the player has kept, ten on a page.
class Favorites : public PopupFrameView
{
public:
    static constexpr int PAGE_NUM = 10;

    explicit Favorites(FolderPictures atlas);

protected:
    void initUI() override;
    void addListeners() override;
    void initData() override;
    void askServer() override;

private:
    void buildColumns(float y);
    void onFavorites();
    void onPage(Event& event);
    void showPage(int page);

    FolderPictures pictures;
    Container* rows = nullptr;
    PageControl* pager = nullptr;
};
