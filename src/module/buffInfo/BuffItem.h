#pragma once

#include "config/BuffKinds.h"
#include "core/view/View.h"

/// What a buff does, and when the current city's ends. The whole row is a DragButton that carries the kind.
class BuffItem : public View
{
public:
    static constexpr float height = 140;

    explicit BuffItem(const BuffKind& shown) : kind(shown) {}

protected:
    void initUI() override;

private:
    const BuffKind& kind;
};
