#pragma once

#include <map>
#include <string>
#include <string_view>

/// A catalogue of texts by id.
class ILang
{
public:
    using LangMap = std::map<std::string, std::string, std::less<>>;

    /// Null when the catalogue is only used through getLangByKey.
    virtual const LangMap* getLangMap() const = 0;

    /// The text exactly as stored; empty when the catalogue lacks it.
    virtual std::string getLangByKey(std::string_view key) = 0;
    virtual void addLang(std::string_view key, std::string_view text) = 0;

protected:
    ~ILang() = default;
};
