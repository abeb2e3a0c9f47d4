#pragma once

#include "core/view/View.h"

/// Base of the market's forms: the parchment, captions above what is to be filled in, and the button that
/// sends it off at the foot.
class TradeForm : public View
{
protected:
    void initUI() override;
    void onTriggered(Event& event) override;
    virtual void submit() = 0;

    void buildCaption(std::string_view textId, float x, float y);
    void buildSubmitButton(const std::string& caption, const std::string& name);

private:
    Button* submitBtn = nullptr;
};
