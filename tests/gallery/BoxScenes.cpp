/*
 * Builds the scenes for popups, message boxes, the text editor and the award view. Each entry of
 * the list pairs a name with a function that opens one box, and the mail scene adds a second
 * function that selects text. Many boxes ignore the Room they are given and open through a shared
 * instance or their own show().
 */
#include "Assets.h"
#include "Room.h"
#include "engine/platform/MainLoop.h"
#include "engine/platform/TextEntry.h"
#include "module/actionClip/LoadingMCWaiting.h"
#include "module/activity/award/AwardView.h"
#include "module/comp/PopupConfirmView.h"
#include "module/comp/PopupInputView.h"
#include "module/comp/SpecialInput.h"
#include "module/comp/TextInput.h"
#include "module/msgBox/MsgBox.h"
#include "module/msgBox/MsgChooseBox.h"
#include "module/msgBox/MsgTips.h"
#include "module/msgBox/NoticeBox.h"

namespace
{

void askName(Room& room)
{
    const auto popup = engine::make<PopupInputView>("Rename this place", "Old mill");
    room.addChild(popup);
    popup->show();
}

void edit(Room& room, const TextInputSettings& settings, const std::string& text)
{
    TextInput& input = room.buildInput(settings, {100, 600, 300, 44});
    input.setText(text);
    SpecialInput::ins().update(input);
}

/// As long as a mail may be.
void editMail(Room& room)
{
    std::string mail = "Dear friends,\n";
    // Size counts bytes, and whole days are added until it reaches 1800. In UTF-8 that takes
    // fourteen days and 1881 bytes; the closing lines make it 1901, still below maxChars.
    for (int day = 1; mail.size() < 1800; ++day)
    {
        mail += "\nDay " + std::to_string(day) +
                ". We marched to the mill of Élodie 🦅 and nobody saw us. The bridge is "
                "held, but the grain won't last for more than a week.\n";
    }
    // The Hebrew word puts a right-to-left line among the others.
    edit(room, {.color = parchment::text, .wordWrap = true, .maxChars = 2000, .severalLines = true},
         mail + "\nשלום!\n\nThe King");
}

void selectWords(engine::Stage&, Room&)
{
    using enum engine::CaretMove;
    engine::TextEntry& entry = engine::TextEntry::ins();
    // Five plain steps first lead the caret up from the closing lines. Only the two moves after
    // them pass true, so the selection begins where these steps end.
    for (const auto move : {up, up, up, up, up})
    {
        entry.moveCaret(move);
    }
    entry.moveCaret(up, true);
    entry.moveCaret(lineStart, true);
}

void celebrate(int count)
{
    AwardData award{.tip = "Tap a reward to read more."};
    for (int index = 1; index <= count; ++index)
    {
        // Numbers start at 1: five rewards are item151 to item155 with counts from 5 to 25.
        award.items.push_back({.picName = "item" + std::to_string(150 + index),
                               .count = index * 5,
                               .description = "A useful thing."});
    }
    Assets::open<AwardView>(Assets::activity, std::make_shared<const AwardData>(std::move(award)));
}

} // namespace

std::vector<Scene> boxScenes()
{
    return {
        {"confirm",
         [](Room&) { engine::make<PopupConfirmView>("Leave the tower and lose your place?")->show(); }},
        {"input", askName},
        {"message", [](Room&) { MsgBox::ins().showMsg("Your troops have returned to Kingsbridge."); }},
        {"question", [](Room&) { confirm("Do you want to leave your alliance?", [] {}); }},
        {"tips", [](Room&) { MsgTips::ins().showMsgTips("Buy success!"); }},
        {"notice",
         [](Room&)
         {
             NoticeBox::ins().showMsg(
                 "A new version of the game is ready.\n\nPlease update before you play on.", 4, "");
         }},
        {"waiting", [](Room&) { LoadingMCWaiting::ins().init("The game is connecting to the server..."); }},
        {"editor", [](Room& room) { edit(room, {.color = parchment::text}, "Kingsbridge"); }},
        {"editor-mail", editMail, selectWords},
        {"award-1", [](Room&) { celebrate(1); }},
        {"award-5", [](Room&) { celebrate(5); }},
    };
}
