#pragma once

#include "module/alliance/SidePanel.h"

struct Message;

/// Where officers write the alliance's two texts.
class IntroduceView : public SidePanel
{
public:
    IntroduceView();

protected:
    void initUI() override;
    void addListeners() override;
    void askServer() override;
    void onButton(DisplayObject& button) override;

private:
    TextInput& buildField(std::string_view captionId, float y, std::string name);
    void updata(const Message& reply);
    void onChange(const Message& reply);
    void save();

    TextInput* introduction = nullptr;
    TextInput* announcement = nullptr;
    Button* okBtn = nullptr;
    bool hasTexts = false; ///< Before they have come, saving would erase them.
};
