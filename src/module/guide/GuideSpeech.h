#pragma once

#include "core/view/View.h"

/// The lady who leads new lords, and what she says. It is as wide as the stage; she is taller than her words.
class GuideSpeech : public View
{
public:
    static constexpr float height = 300;

    void say(const std::string& text) { words->setText(text); }

protected:
    void initUI() override;

private:
    TextField* words = nullptr;
};
