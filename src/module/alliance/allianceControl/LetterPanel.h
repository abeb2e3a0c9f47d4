#pragma once

#include "module/alliance/SidePanel.h"
#include "module/comp/ColumnList.h"
#include "net/protocol/Record.h"

#include <cstdint>
#include <vector>

struct Message;

/// Base of the panels that show what waits for an answer: the alliance's invitations, and the applications
/// and requests of others.
class LetterPanel : public SidePanel
{
public:
    /// "05/03  09:07" for the 5th of March in the device's time zone.
    static std::string changeTime(std::int64_t second);

protected:
    /// `listField`: of the server's record with all letters.
    LetterPanel(std::string_view titleId, std::string_view listField);

    void addListeners() override;
    void askServer() override;

    /// After an order of this panel.
    void startOver();

    /// Its rows are filled by buildRow().
    void buildList(ColumnList::Settings settings);
    virtual void buildRow(std::size_t index, ColumnRow& row) = 0;

    /// All letters have come; `currArr` has those of this panel.
    virtual void onLetters(const Record&) {}

    /// Who has written it, or to whom it went.
    static int idOf(const Record& letter);
    static std::int64_t timeOf(const Record& letter);

    std::vector<Record> currArr;

private:
    void onAnswer(const Message& reply);

    std::string_view field;
    ColumnList* list = nullptr;
};
