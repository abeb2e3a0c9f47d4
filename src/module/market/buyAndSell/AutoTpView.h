#pragma once

#include "core/view/View.h"

struct Message;

/// Transports between the player's cities that run by themselves: the list, and beside it the form for a new
/// one.
class AutoTpView : public View
{
protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

private:
    enum class Page
    {
        list,
        form
    };

    void onCreated(const Message& reply);
    void showList() { slideTo(Page::list); }
    void slideTo(Page page);

    View* list = nullptr;
    View* form = nullptr;
};
