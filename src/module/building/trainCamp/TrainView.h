#pragma once

#include "core/view/View.h"

class RowList;

/// What each kind of soldier is trained in: a tab for each kind of training.
class TrainView : public View
{
protected:
    void initUI() override;

private:
    void buildTabs();
    void onTabChosen(Event& event);
    void fill(int kind);

    RowList* list = nullptr;
};
