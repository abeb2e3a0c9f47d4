#pragma once

#include "module/sub/TabScreen.h"

/// For lords without an alliance: found one, accept an invitation, or look for one in the list.
class CreateAllianceView : public TabScreen
{
public:
    CreateAllianceView();

    /// How the name of a new alliance is written: in small letters, with a capital at its beginning and
    /// behind each underscore. A dotted capital I stays one.
    static std::string regularName(const std::string& name);

protected:
    std::shared_ptr<View> makePage(int tab) override;
};
