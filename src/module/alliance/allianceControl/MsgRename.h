#pragma once

#include "core/view/SingleView.h"
#include "module/msgBox/BoxView.h"

/// Asks the host who shall be the next one.
class MsgRename : public SingleView<MsgRename, BoxView>
{
public:
    MsgRename();

    void showMsg();

protected:
    void onTriggered(Event& event) override;

private:
    void build();
    void handOver();

    TextInput* input = nullptr;
    Button* okBtn = nullptr;
    Button* cancelBtn = nullptr;
};
