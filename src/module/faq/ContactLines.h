#pragma once

#include "core/view/View.h"

/// Other ways to reach the people who run the game: their e-mail address and their social page, as far as the
/// settings name them. A tap on the page opens it in the browser; the event goes on to the owner.
class ContactLines : public View
{
public:
    static constexpr std::string_view pageButton = "button_social_page";

    ContactLines(float width, float size) : lineWidth(width), letterSize(size) {}

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    void buildPageLink(const std::string& address);

    float lineWidth;
    float letterSize;
};
