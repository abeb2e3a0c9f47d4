#pragma once

#include "Assets.h"
#include "core/view/PopupView.h"

#include <memory>

namespace mission
{
class BaseView;
}

/// The wizard that prepares an order for a cell of the map: a stack of steps, each sliding over the one
/// before.
class MissionView : public PopupView
{
public:
    explicit MissionView(FolderPictures atlas);

protected:
    void initUI() override;
    void addListeners() override;

private:
    std::shared_ptr<mission::BaseView> firstStep() const;
    std::shared_ptr<mission::BaseView> stepAfter(const mission::BaseView& step) const;

    void open(const std::shared_ptr<mission::BaseView>& step);
    void onNext();
    void onPrevious();
    void onCancel();

    FolderPictures pictures;
};
