#pragma once

#include <memory>
#include <string>

/// What the player sees of the link to the server.
class LinkView
{
public:
    virtual ~LinkView() = default;

    /// Covers the whole stage. There is one cover for all who wait: whoever hides it, hides it for everybody.
    virtual void showWaiting(const std::string& text) = 0;
    virtual void hideWaiting() = 0;
    virtual bool isWaiting() const = 0;

    virtual void showMessage(const std::string& text) = 0;

    /// For what nobody may miss: no message takes its place before it has been read.
    virtual void warn(const std::string& text) = 0;

    static LinkView& ins();
    static void use(std::unique_ptr<LinkView> view);
};
