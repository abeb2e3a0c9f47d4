/*
 * Declares the view that joins the map's board and head bar and opens their dialogs and popups on
 * request.
 */
#pragma once

#include "Assets.h"
#include "core/view/View.h"

struct GridInfo;

/// The world map.
class FieldView : public View
{
public:
    explicit FieldView(FolderPictures atlas);

protected:
    void initUI() override;
    void addListeners() override;

private:
    void onOpenBookmarks();
    void onOpenSearch();
    void onSelect(const GridInfo& grid);

    FolderPictures pictures;
};
