#pragma once

#include "core/view/View.h"

struct LetterDraft;

/// The mailbox: the tabs of its three lists, the page on show, and what can be done with it. Single mails
/// open above it.
class MailView : public View
{
public:
    MailView();

protected:
    void initUI() override;
    void addListeners() override;
    void initData() override;

private:
    void onWrite(const LetterDraft& draft);
    void onRead();
    void onReadReport();
    void onListed();
    void onArrived();
    void listNews();

    Container* subContainer = nullptr;
    bool hasNews = false; ///< Something has arrived that the list doesn't show yet.
};
