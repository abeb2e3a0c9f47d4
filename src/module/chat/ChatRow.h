#pragma once

#include "core/view/View.h"

#include <any>
#include <cstdint>
#include <string>

/// A row of the chat: who, when and what. It can be tapped.
class ChatRow : public View
{
public:
    static constexpr float H = 105;

    struct Content
    {
        std::string icon; ///< The picture's name; empty: none.
        std::string name;
        std::uint32_t time = 0;
        std::string msg;
        std::any data; ///< See DragButton.
    };

    /// `emptyFace`: the row while nobody presses it.
    ChatRow(TexturePtr emptyFace, Content shown);

    /// The writer's alliance, cut after so many letters.
    void addTag(const std::string& septName, std::size_t mostLetters);

    /// The same, but written beside the sign of alliances.
    void addAlliance(const std::string& septName, std::size_t mostLetters);

    /// Shows that the row leads further.
    void addArrow();

protected:
    void initUI() override;

private:
    void addSept(const std::string& septName, std::size_t mostLetters, bool isTag);

    TexturePtr face;
    Content content;
    TextField* nameText = nullptr;
    TextField* timeText = nullptr;
};
