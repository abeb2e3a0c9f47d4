#pragma once

#include "module/comp/PopupQuestionView.h"

class TextInput;

/// Asks for a line of text. Its owner adds it to a parent, calls `show()`, and hears "ok" or "cancel" with
/// the text on it.
class PopupInputView : public PopupQuestionView
{
public:
    explicit PopupInputView(std::string title, std::string content = "", std::string okLabel = "Ok",
                            std::string cancelLabel = "Cancel");

protected:
    void initUI() override;
    void answer(std::string_view type) override;

private:
    std::string content;
    TextInput* input = nullptr;
};
