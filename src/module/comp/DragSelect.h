#pragma once

#include "core/view/View.h"
#include "module/comp/DragFinger.h"

#include <string>
#include <vector>

/// A drum with a row for each entry. The row nearest to the middle is selected when the finger lifts, and the
/// bubbling "change" tells its index.
class DragSelect : public View
{
public:
    DragSelect(std::vector<std::string> argArr, float w);

    int selectIndex() const { return index; }
    void setSelectIndex(int value);
    int length() const { return static_cast<int>(entries.size()); }

protected:
    void initUI() override;
    void addListeners() override;
    void removeListeners() override;

private:
    void buildPictures(const std::string& kind);
    void buildRows();
    void onTouch(const engine::TouchEvent& event);
    int nearestRow() const;

    std::vector<std::string> entries;
    float pickerWidth;
    Container* column = nullptr;
    int index = 0;
    DragFinger dragger;
    int fingerStart = 0;
    int columnStart = 0;
};
