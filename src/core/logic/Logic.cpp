#include "core/logic/Logic.h"

#include "model/lang/UITextConf.h"

std::string Logic::L(std::string_view id) const
{
    return UITextConf::ins().getLangByKey(id);
}
