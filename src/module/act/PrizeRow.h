#pragma once

#include "core/view/Display.h"
#include "net/protocol/Record.h"

/// Tiles for the prizes of a tier, side by side about the middle of the row.
class PrizeRow : public Container
{
public:
    explicit PrizeRow(std::vector<Record> prizeitems) : prizes(std::move(prizeitems)) {}

protected:
    void onMade() override;

private:
    std::vector<Record> prizes;
};
