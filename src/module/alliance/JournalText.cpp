#include "module/alliance/JournalText.h"

#include "basedata/LanguageModel.h"
#include "model/ItemInfo.h"
#include "model/lang/UITextConf.h"
#include "module/item/ItemLogic.h"
#include "utils/TextUtil.h"

#include <algorithm>
#include <array>
#include <charconv>
#include <cstdint>
#include <string_view>

namespace
{

// What stands between the interface texts.
constexpr std::string_view blank = " ";
constexpr std::string_view target = "target";
constexpr std::string_view item = "item";
constexpr std::string_view itemPoints = "itemPoints";
constexpr std::string_view number = "number";
constexpr std::string_view place = "place";

/// What follows the name of whoever has done it.
struct Sentence
{
    int kind;
    std::array<std::string_view, 5> pieces;
};

constexpr std::array sentences{
    Sentence{1, {"0113062"}},
    Sentence{2, {"0113063"}},
    Sentence{3, {"0113064"}},
    Sentence{4, {"0113065"}},
    Sentence{5, {"0113066"}},
    Sentence{6, {"0113067"}},
    Sentence{7, {"0113068"}},
    Sentence{8, {"0113069"}},
    Sentence{9, {"0113070"}},
    Sentence{10, {"0113071", target, "0113072"}},
    Sentence{11, {"0113073"}},
    Sentence{12, {"0113074", target, blank}},
    Sentence{13, {"0113075", target, blank}},
    Sentence{14, {"0113076", target}},
    Sentence{15, {"0113077", target}},
    Sentence{16, {"0113078", target, "0113079"}},
    Sentence{17, {"0113080", target, "0113079"}},
    Sentence{18, {"0113071", target, "0113081"}},
    Sentence{19, {target, "0113082"}},
    Sentence{20, {target, "0113083"}},
    Sentence{21, {target, "0113084", target}},
    Sentence{22, {target, "0113085", target}},
    Sentence{23, {target, "0113086", target, blank}},
    Sentence{24, {target, "0113087", target, target, "0113088"}},
    Sentence{25, {target, "0113089", target, target, "0113090"}},
    Sentence{26, {"0113091", target, "0113092"}},
    Sentence{27, {"0113091", target, "0113093"}},
    Sentence{28, {"0113094", item, "0113095", itemPoints, "0113096"}},
    Sentence{29, {"0113097", number, "0113096"}},
    Sentence{30, {"0113098", place, blank}},
    Sentence{31, {"0113099", target, blank}},
    Sentence{32, {"0113100"}},
    Sentence{80, {"0113101", target}},
    Sentence{81, {"0113102", target}},
    Sentence{82, {"0113103", target}},
};

/// Sentences from the keyed texts, and which of their placeholders is the target's name.
struct KeyedSentence
{
    int kind;
    std::string_view key;
    std::string_view name;
};

constexpr std::array keyedSentences{
    KeyedSentence{33, "3812069", "{0}"},
    KeyedSentence{83, "0808159", "{1}"},
    KeyedSentence{84, "0808160", "{1}"},
};

/// What a flag is worth to the alliance, by both of its numbers.
int pointsOf(int itemId)
{
    switch (itemId)
    {
    case 64:
    case 164:
        return 5;
    case 65:
    case 165:
        return 15;
    case 66:
    case 166:
        return 35;
    default:
        return 0;
    }
}

/// The server's number without its first two digits.
int kindOf(const Record& log)
{
    const std::string code = std::to_string(log.getInt("ver"));
    int kind = 0;
    std::from_chars(code.data() + std::min<std::size_t>(2, code.size()), code.data() + code.size(), kind);
    return kind;
}

std::string write(std::string_view piece, const Record& log)
{
    const std::int64_t info = log.getNumber("info");
    const auto low = static_cast<std::int32_t>(info);
    if (piece == blank)
    {
        return " ";
    }
    if (piece == target)
    {
        return log.getText("targetname");
    }
    if (piece == item)
    {
        const ItemInfo* const given = ItemLogic::ins().getItemInfo(log.getInt("targetid"));
        return given ? given->name : std::string();
    }
    if (piece == itemPoints)
    {
        return std::to_string(pointsOf(log.getInt("targetid")));
    }
    if (piece == number)
    {
        return std::to_string(low);
    }
    if (piece == place)
    {
        return std::to_string(static_cast<std::int32_t>(info >> 32)) + "," + std::to_string(low);
    }
    return uiText(piece);
}

/// These texts were written for pages with links: "plundered<a …>{1}</a>'s escorting vehicle".
std::string write(const KeyedSentence& sentence, const Record& log)
{
    std::string text = LanguageModel::ins().getNationMsg(sentence.key);
    if (const std::size_t link = text.find("<a"); link != std::string::npos)
    {
        text.insert(link, " ");
    }
    text = withoutMarkup(text);
    if (const std::size_t name = text.find(sentence.name); name != std::string::npos)
    {
        text.replace(name, sentence.name.size(), log.getText("targetname"));
    }
    return text;
}

std::string deedOf(const Record& log)
{
    const int kind = kindOf(log);
    if (const auto keyed = std::ranges::find(keyedSentences, kind, &KeyedSentence::kind);
        keyed != keyedSentences.end())
    {
        return write(*keyed, log);
    }
    std::string deed;
    if (const auto sentence = std::ranges::find(sentences, kind, &Sentence::kind);
        sentence != sentences.end())
    {
        for (const std::string_view piece : sentence->pieces)
        {
            deed += write(piece, log);
        }
    }
    return deed;
}

} // namespace

std::string decodeLog(const Record& alliancelogs)
{
    const std::string& source = alliancelogs.getText("sourcename");
    const std::string deed = deedOf(alliancelogs);
    // What others do to the alliance begins with their name.
    return source.empty() || deed.empty() ? source + deed : source + " " + deed;
}
