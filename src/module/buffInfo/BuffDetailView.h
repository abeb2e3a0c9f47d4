#pragma once

#include "config/BuffKinds.h"
#include "module/comp/PopupFrameView.h"

class RowList;

/// The items that bring a buff, to be bought or used.
class BuffDetailView : public PopupFrameView
{
public:
    explicit BuffDetailView(const BuffKind& shown);

protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

private:
    void fillItems();

    const BuffKind& kind;
    RowList* list = nullptr;
    Container* sparks = nullptr;
    Button* backBtn = nullptr;
};
