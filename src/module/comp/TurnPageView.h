#pragma once

#include "module/comp/PageButtons.h"

class DragButton;

/// The pager of the long lists. It knows no pages: it tells its list which button was touched, and the list
/// opens and shuts the buttons, see TurnPageLogic. Of several pagers on the stage only the newest is in use.
class TurnPageView : public View
{
public:
    /// Pages count from 1. Call it again for every page.
    void init(unsigned currPage = 1, unsigned lastPage = 1);

    /// Whether page events are meant for this list: the newest pager on the stage belongs to it.
    static bool isNewestIn(const DisplayObject& list);

protected:
    void initUI() override;
    void addListeners() override;
    void removeListeners() override;

private:
    void onTouch(const engine::TouchEvent& event);
    void onLeftHand();
    void onRightHand();
    void onLeftDo();
    void onRightDo();
    void open(PageButton one, PageButton other, bool isOpen);

    std::array<DragButton*, pageButtons.size()> buttons{};
    Image* field = nullptr;
    TextField* pageText = nullptr;
};
