#pragma once

#include "core/view/View.h"

class ResInfoItem;

/// Six counters: tokens, food, iron, stone, lumber and coins. Opens the resource screen.
class ResBar : public View
{
protected:
    void initUI() override;
    void addListeners() override;
    void initData() override;
    void onTriggered(Event& event) override;

private:
    void refreshCity();
    void refreshCoins();
    void refreshTokens();

    ResInfoItem* _token = nullptr;
    ResInfoItem* _food = nullptr;
    ResInfoItem* _iron = nullptr;
    ResInfoItem* _stone = nullptr;
    ResInfoItem* _wood = nullptr;
    ResInfoItem* _coin = nullptr;
};
