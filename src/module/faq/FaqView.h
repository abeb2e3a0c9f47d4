#pragma once

#include "module/comp/PopupFrameView.h"

class ReportField;

/// The bug report behind the sign on the town map.
class FaqView : public PopupFrameView
{
public:
    FaqView();

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    /// The next field, below a label.
    ReportField& buildField(std::string_view labelId, const std::string& name, std::string hint,
                            float height = 44);
    void send();

    float nextY = 0;
    ReportField* subject = nullptr;
    ReportField* time = nullptr;
    ReportField* details = nullptr;
    ReportField* email = nullptr;
};
