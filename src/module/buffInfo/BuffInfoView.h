#pragma once

#include "module/comp/PopupFrameView.h"

class RowList;

/// Everything that can help a city for a while, and until when it does.
class BuffInfoView : public PopupFrameView
{
public:
    BuffInfoView();

protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

private:
    void refresh();

    RowList* list = nullptr;
};
