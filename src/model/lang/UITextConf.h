#pragma once

#include "core/Singleton.h"
#include "model/lang/ILang.h"

/// The interface texts: every label, title and short message of the screens.
class UITextConf : public ILang, public Singleton<UITextConf>
{
public:
    const LangMap* getLangMap() const override { return nullptr; }
    std::string getLangByKey(std::string_view key) override;
    void addLang(std::string_view key, std::string_view text) override;

private:
    void load();

    LangMap lanMap; ///< Empty until the first look-up that finds the file loaded.
};

/// For whatever is no View, Logic or Plug: those have L().
inline std::string uiText(std::string_view id)
{
    return UITextConf::ins().getLangByKey(id);
}
