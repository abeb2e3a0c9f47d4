#pragma once

#include "core/view/View.h"
#include "module/act/ActInfo.h"

/// A part of the event for a new server: what it is about, when, and a link to its prizes or the prizes
/// themselves.
class NewSeverPart : public View
{
public:
    static constexpr float width = 480;

    NewSeverPart(std::size_t partIndex, const ActInfo& info, bool hasPrizes)
        : index(partIndex), data(info), showsPrizes(hasPrizes)
    {
    }

protected:
    void initUI() override;

private:
    std::string prizes() const;

    std::size_t index;
    ActInfo data;
    bool showsPrizes;
};
