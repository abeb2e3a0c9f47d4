#pragma once

#include "module/mail/MailPaper.h"

#include <string>

/// What a new letter begins with.
struct LetterDraft
{
    std::string to;
    std::string subject;
    std::string content;
};

/// The sheet for a new letter. Whoever opens it adds it on top of itself:
///
///     addChild<WriteMail>().update({.to = lord.name});
class WriteMail : public MailPaper
{
public:
    /// Empty texts leave their fields as they are.
    void update(const LetterDraft& draft);

protected:
    void initUI() override;
    void addListeners() override;
    void onButton(const DisplayObject& button) override;

private:
    TextInput& buildField(float y, float height, const TextInputSettings& rules, const std::string& name);
    void buildKinds(float y);
    void buildLabel(std::string_view textId, float y);
    void send();

    Button* sendBtn = nullptr;
    SelectGroup* kind = nullptr; ///< To a lord, or to the alliance.
    TextInput* to = nullptr;
    TextInput* subject = nullptr;
    TextInput* content = nullptr;
};
