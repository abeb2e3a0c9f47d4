#include "module/comp/SpecialInput.h"

#include "core/layer/LayerManager.h"
#include "core/layer/LayerType.h"
#include "engine/platform/TextEntry.h"
#include "module/comp/ClipboardBar.h"
#include "module/comp/InputBg.h"
#include "module/comp/TextInput.h"

namespace
{

constexpr float backdropAlpha = 176.0F / 255;

// Below the buttons and above the keyboard.
constexpr Rect lineBox{20, 200, 365, 44};
constexpr Rect textBox{20, 270, 536, 280};
constexpr float edge = 4; // Of the box: letters are not drawn over it.
constexpr float barDistance = 14;
constexpr float lineSize = 30;
constexpr float textSize = 22;

} // namespace

SpecialInput::SpecialInput()
{
    layerType = LayerType::POPUP;
}

void SpecialInput::initUI()
{
    addChild<Quad>(static_cast<float>(stageW), static_cast<float>(stageH), engine::black)
        .setAlpha(backdropAlpha);

    const auto buildBox = [this](const Rect& area)
    {
        InputBg& box = addChild<InputBg>(area.width, area.height);
        box.setPosition(area.x, area.y);
        box.setTouchable(false);
        return &box;
    };
    entryBox = buildBox(lineBox);
    pageBox = buildBox(textBox);
    bar = &addChild<ClipboardBar>();

    buildButton({.picture = "comp_button_blue_167_69",
                 .caption = "OK",
                 .x = static_cast<float>(stageW) - 180,
                 .y = 189,
                 .size = 25,
                 .name = "button_input_ok"});
}

void SpecialInput::addListeners()
{
    SingleView::addListeners();
    addListener(LayerType::POPUP, this, &SpecialInput::onPopup);
}

void SpecialInput::update(TextInput& text)
{
    target = std::static_pointer_cast<TextInput>(text.shared_from_this());
    text.addEventListener(UiEvent::removedFromStage, this, &SpecialInput::removeFromParent);
    const bool wraps = text.settings().wraps();
    entryBox->setVisible(!wraps);
    pageBox->setVisible(wraps);
    bar->setPosition(lineBox.x, wraps ? lineBox.y : lineBox.bottom() + barDistance);
    show();
    openField(text);
}

void SpecialInput::openField(const TextInput& text)
{
    const TextInputSettings& rules = text.settings();
    const Rect& box = rules.wraps() ? textBox : lineBox;
    const engine::TextEntrySettings entry{
        .area = {box.x + edge, box.y + edge, box.width - 2 * edge, box.height - 2 * edge},
        .text = text.isBlank() ? "" : text.text(),
        .style = {.font = fontName, .size = rules.wraps() ? textSize : lineSize, .color = parchment::text},
        .maxCharacters = rules.maxChars,
        .allowed = rules.restrict,
        .masked = rules.masked,
        .wordWrap = rules.wraps(),
        .severalLines = rules.severalLines};
    engine::TextEntry::ins().open(*this, entry, [this] { bar->refresh(); });
    bar->refresh();
}

void SpecialInput::onTriggered(Event&)
{
    close();
}

void SpecialInput::close()
{
    const std::string typed = engine::TextEntry::ins().close();
    removeFromParent();
    if (const auto entry = target.lock())
    {
        entry->enterText(typed.empty() ? entry->settings().blankText : typed);
    }
}

void SpecialInput::onRemoveFromStage()
{
    SingleView::onRemoveFromStage();
    engine::TextEntry::ins().close();
    if (const auto entry = target.lock())
    {
        entry->removeEventListener(UiEvent::removedFromStage, this, &SpecialInput::removeFromParent);
    }
}

void SpecialInput::onPopup(Event& event)
{
    if (const auto* const popup = event.get<std::shared_ptr<View>>())
    {
        (*popup)->addEventListener(UiEvent::removedFromStage, this, &SpecialInput::showField);
        showField();
    }
}

/// The platform's field lies above the whole stage and would cover what waits for an answer.
void SpecialInput::showField()
{
    engine::TextEntry::ins().setVisible(!LayerManager::ins().hasDialogAbove(*this));
}
