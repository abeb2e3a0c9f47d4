#include "net/LinkView.h"

#include <utility>

namespace
{

/// For programs without a stage.
class NoView : public LinkView
{
    void showWaiting(const std::string&) override {}
    void hideWaiting() override {}
    bool isWaiting() const override { return false; }
    void showMessage(const std::string&) override {}
    void warn(const std::string&) override {}
};

std::unique_ptr<LinkView>& current()
{
    static auto* const view = new std::unique_ptr<LinkView>(std::make_unique<NoView>());
    return *view;
}

} // namespace

LinkView& LinkView::ins()
{
    return *current();
}

void LinkView::use(std::unique_ptr<LinkView> view)
{
    current() = std::move(view);
}
