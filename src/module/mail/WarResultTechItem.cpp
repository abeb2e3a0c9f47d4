#include "module/mail/WarResultTechItem.h"

#include "basedata/LanguageModel.h"

const std::vector<std::string>& WarResultTechItem::names()
{
    static const std::vector<std::string> table = []
    {
        constexpr int first = 1104001;
        constexpr int last = 1104058;
        constexpr int missing = 1104020;
        std::vector<std::string> texts;
        for (int key = first; key <= last; ++key)
        {
            if (key != missing)
            {
                texts.push_back(LanguageModel::ins().getNationMsg(std::to_string(key)));
            }
        }
        return texts;
    }();
    return table;
}
