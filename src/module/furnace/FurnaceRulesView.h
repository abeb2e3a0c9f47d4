#pragma once

#include "core/view/View.h"

/// How the furnace works.
class FurnaceRulesView : public View
{
protected:
    void initUI() override;

private:
    TextField& buildParagraph(std::string_view textId, float y);
};
