#pragma once

#include "core/view/SingleView.h"
#include "module/comp/PopupFrameView.h"
#include "module/props/PropsLogic.h"

class RowList;

/// Offers the items that serve a purpose: owned ones to be used, the others to be bought. It stays open
/// meanwhile.
///
///     PropsView::ins().setListByType(PropsLogic::Type_EnergyItem, {heroId});
///     PropsView::ins().show();
class PropsView : public SingleView<PropsView, PopupFrameView>
{
public:
    PropsView();

    void setListByType(int type, PropsParams params = {}, int option = 0);
    void setListByIds(const std::vector<int>& ids);

protected:
    void initUI() override;
    void addListeners() override;
    void onRemoveFromStage() override;
    void onTriggered(Event& event) override;

private:
    void fill(const PropsLogic::ItemList& items);
    void refresh();
    void onOrder();

    Button* okBtn = nullptr;
    Image* sketch = nullptr; ///< Only below a short list.
    RowList* list = nullptr;
};
