#pragma once

#include "config/LanguageConfig.h"
#include "core/Singleton.h"
#include "engine/platform/Log.h"

#include <string>
#include <string_view>

/// Looks up the keyed message texts. Their keys look like those of the interface texts, but mean other
/// things.
class LanguageModel : public Singleton<LanguageModel>
{
public:
    LanguageModel() : Singleton("单列") {}

    /// The text of a key with its placeholders {0}, {1} … filled, each where it stands first; empty when
    /// there is none. Values go in as they are: escape names of players that end up in marked-up texts.
    template<class... Values>
    std::string getNationMsg(std::string_view msgID, const Values&... values) const
    {
        return fill(msgID, {engine::log::text(values)...});
    }

private:
    std::string fill(std::string_view msgID, std::initializer_list<std::string> values) const;

    LanguageConfig lanSource;
};
