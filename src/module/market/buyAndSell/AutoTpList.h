#pragma once

#include "core/view/View.h"

struct Message;
class RowList;

/// The transports that are planned.
class AutoTpList : public View
{
public:
    static constexpr std::string_view newButton = "button_new_transport";

protected:
    void initUI() override;
    void addListeners() override;
    void askServer() override;

private:
    void onTransports(const Message& reply);
    void onOrder(const Message& reply);

    Image* sketch = nullptr; ///< Only below a short list.
    RowList* list = nullptr;
    TextField* emptyText = nullptr;
};
