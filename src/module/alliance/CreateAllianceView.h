#pragma once

#include "module/sub/TabScreen.h"

/// For lords without an alliance: found one, accept an invitation, or look for one in the list.
class CreateAllianceView : public TabScreen
{
public:
    CreateAllianceView();

protected:
    void addListeners() override;
    std::shared_ptr<View> makePage(int tab) override;

private:
    void onDetails();
};
