#include "core/view/TextLook.h"
#include "core/view/View.h"

namespace
{

void place(DisplayObject& object, float x, float y, View& view, Container* parent)
{
    object.setPosition(x, y);
    (parent ? *parent : view).addChild(object.shared_from_this());
}

/// A size of 1 asks for the size of the text.
engine::AutoSize autoSizeOf(const Rect& area)
{
    if (area.width == 1)
    {
        return area.height == 1 ? engine::AutoSize::both : engine::AutoSize::horizontal;
    }
    return area.height == 1 ? engine::AutoSize::vertical : engine::AutoSize::none;
}

engine::HorizontalAlign horizontal(TextAlign align)
{
    switch (align)
    {
    case TextAlign::center:
        return engine::HorizontalAlign::center;
    case TextAlign::right:
        return engine::HorizontalAlign::right;
    case TextAlign::left:
    case TextAlign::topLeft:
        return engine::HorizontalAlign::left;
    }
    return engine::HorizontalAlign::left;
}

} // namespace

void View::addFlatten(std::shared_ptr<DisplayObject> child)
{
    flattenCtn->addChild(std::move(child));
}

TextField& View::buildText(TextSettings settings)
{
    const Rect& area = settings.area;
    const auto field = engine::make<TextField>(
        area.width, area.height, std::move(settings.text),
        engine::TextStyle{.font = fontName, .size = settings.size, .color = settings.color});
    addRim(*field);
    field->setTouchable(false);
    field->setName(std::move(settings.name));
    if (const engine::AutoSize autoSize = autoSizeOf(area); autoSize != engine::AutoSize::none)
    {
        field->setAutoSize(autoSize);
    }
    else
    {
        const bool isAtTop = settings.align == TextAlign::topLeft;
        field->setAlign(horizontal(settings.align),
                        isAtTop ? engine::VerticalAlign::top : engine::VerticalAlign::center);
        field->setWordWrap(!settings.isOneLine);
        field->setShrinkToFit(true);
    }
    place(*field, area.x, area.y, *this, settings.parent);
    return *field;
}

TextField& View::buildTitle(TitleSettings settings)
{
    TextField& title = buildText({.text = std::move(settings.text),
                                  .area = settings.area,
                                  .size = settings.size,
                                  .color = settings.color,
                                  .name = std::move(settings.name),
                                  .parent = settings.parent});
    title.setStyle(titleStyle(fontName, settings.size, settings.color));
    return title;
}

Image& View::buildImage(const ImageSettings& settings)
{
    const TexturePtr& texture = settings.picture;
    const auto image = engine::make<Image>(texture);
    image->setTouchable(false);
    const bool hasWidth = settings.width != ImageSettings::ownSize;
    const bool hasHeight = settings.height != ImageSettings::ownSize;
    if (texture && texture->repeats())
    {
        image->setTiling(hasWidth ? settings.width / texture->width() : 1,
                         hasHeight ? settings.height / texture->height() : 1);
    }
    if (hasWidth)
    {
        image->setWidth(settings.width);
    }
    if (hasHeight)
    {
        image->setHeight(settings.height);
    }
    place(*image, settings.x, settings.y, *this, settings.parent);
    return *image;
}

Image& View::buildImage(const Picture& picture, float x, float y, float width, float height)
{
    return buildImage({.picture = picture, .x = x, .y = y, .width = width, .height = height});
}
