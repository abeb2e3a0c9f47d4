#pragma once

#include "core/view/View.h"
#include "module/comp/TextInput.h"

#include <functional>

/// An entry of a bug report, with a hint that shows while it is empty.
class ReportField : public View
{
public:
    struct Settings
    {
        std::string name;
        Point size;
        TextInputSettings rules;
        std::string hint;
        std::function<std::string()> laterHint; ///< For an entry that was emptied again; without it the same.
    };

    explicit ReportField(Settings wishes) : settings(std::move(wishes)) {}

    const std::string& text() const { return input->text(); }

protected:
    void initUI() override;

private:
    void onChanged();

    Settings settings;
    TextInput* input = nullptr;
    TextField* hint = nullptr;
};
