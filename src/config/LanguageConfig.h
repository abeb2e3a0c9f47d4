#pragma once

#include "model/lang/ILang.h"

/// The keyed message texts: names that the whole game shares, and sentences with placeholders. They are
/// compiled into the program, so tables may be built from them before anything has been loaded.
class LanguageConfig : public ILang
{
public:
    LanguageConfig() { initConfig(); }

    const LangMap* getLangMap() const override { return &lanMap; }
    std::string getLangByKey(std::string_view key) override;
    void addLang(std::string_view key, std::string_view text) override;

private:
    void initConfig();

    LangMap lanMap;
};
