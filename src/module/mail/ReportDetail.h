#pragma once

#include "module/comp/PopupFrameView.h"
#include "module/mail/MailResultLogic.h"

/// The tables of a report: armies, what scouts have seen, or who carried the goods.
class ReportDetail : public PopupFrameView
{
public:
    explicit ReportDetail(Report shown);

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    std::shared_ptr<View> makeTable() const;

    Report report;
};
