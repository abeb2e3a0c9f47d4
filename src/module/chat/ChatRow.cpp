#include "module/chat/ChatRow.h"

#include "engine/text/Letters.h"
#include "module/comp/DragButton.h"
#include "utils/Tool.h"

#include <algorithm>
#include <utility>

namespace
{

constexpr float margin = 20;
constexpr float lineY = 5;
constexpr float lineHeight = 36;
constexpr float iconSize = 36;
constexpr float timeWidth = 56;
constexpr float gap = 8;
constexpr float tagEnd = 10;
constexpr float tagHeight = 28;

std::string firstLetters(const std::string& text, std::size_t count)
{
    const engine::Letters letters = engine::splitLetters(text);
    return engine::joinLetters(letters, 0, std::min(count, letters.size()));
}

} // namespace

ChatRow::ChatRow(TexturePtr emptyFace, Content shown) : face(std::move(emptyFace)), content(std::move(shown))
{
}

void ChatRow::initUI()
{
    const auto width = static_cast<float>(stageW);
    buildDragButton({.up = face, .down = "chat_info_down", .name = "chat_" + content.name},
                    std::move(content.data));
    float x = margin;
    if (!content.icon.empty())
    {
        buildImage(content.icon, x, lineY);
        x += iconSize + gap;
    }
    const float right = width - margin;
    timeText = &buildText({.text = Tool::ins().getDateStrChat(content.time),
                           .area = {right - timeWidth, lineY, timeWidth, lineHeight},
                           .size = 18,
                           .color = wood::label,
                           .align = TextAlign::right});
    nameText = &buildText({.text = content.name,
                           .area = {x, lineY, timeText->x() - gap - x, lineHeight},
                           .size = 22,
                           .color = wood::label,
                           .align = TextAlign::left,
                           .isOneLine = true});
    buildText({.text = content.msg,
               .area = {x, lineY + lineHeight, 450, 60},
               .color = wood::text,
               .align = TextAlign::topLeft,
               .name = "chat_text"})
        .setCutOff(true); // With line breaks somebody could write into the rows of others.
    buildImage("comp_hr_item", margin, H - 4, width - 2 * margin);
}

void ChatRow::addTag(const std::string& septName, std::size_t mostLetters)
{
    addSept(septName, mostLetters, true);
}

void ChatRow::addAlliance(const std::string& septName, std::size_t mostLetters)
{
    addSept(septName, mostLetters, false);
}

/// Left of the time, and the name gets what is left.
void ChatRow::addSept(const std::string& septName, std::size_t mostLetters, bool isTag)
{
    if (septName.empty())
    {
        return;
    }
    const float middle = lineY + lineHeight / 2;
    TextField& sept = buildText({.text = firstLetters(septName, mostLetters),
                                 .area = {0, middle - tagHeight / 2, 1, tagHeight},
                                 .size = 16,
                                 .color = wood::text});
    const float width = sept.width();
    const float right = timeText->x() - gap;
    float left = right - width;
    sept.setX(isTag ? left - tagEnd : left);
    if (isTag)
    {
        left -= 2 * tagEnd;
        buildImage("chat_alli_top", left, sept.y());
        buildImage("chat_alli_middle", left + tagEnd, sept.y(), width);
        buildImage("chat_alli_botton", right - tagEnd, sept.y());
        addChild(sept.shared_from_this()); // Above its ground.
    }
    else
    {
        left -= iconSize + 2;
        buildImage("chat_icon_alliance", left, lineY);
    }
    nameText->setWidth(left - gap - nameText->x());
}

void ChatRow::addArrow()
{
    constexpr Point size{24, 36};
    buildImage("comp_arrow_right_2s", static_cast<float>(stageW) - margin - size.x, H - 8 - size.y - gap);
}
