#pragma once

#include "module/alliance/SidePanel.h"

#include <deque>
#include <string>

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
    /// One of the two, and how the server has it.
    struct Text
    {
        bool isChanged() const;

        int mask = 0;
        TextInput* field = nullptr;
        std::string saved;
    };

    TextInput& buildField(std::string_view captionId, float y, std::string name);
    void updata(const Message& reply);
    void onChange(const Message& reply);
    void onAnswersLost();
    void save();
    void finish();
    bool isAnyChanged() const { return introduction.isChanged() || announcement.isChanged(); }

    Text introduction{.mask = 1};
    Text announcement{.mask = 2};
    std::deque<Text*> sent; ///< Still without an answer.
    bool isAnyRefused = false;
    bool areAnswersLost = false;
    Button* okBtn = nullptr;
    bool hasTexts = false; ///< Before they have come, saving would erase them.
};
