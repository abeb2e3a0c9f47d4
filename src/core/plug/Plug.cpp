/*
 * Fetches interface texts for screen controllers from the shared UITextConf by their key.
 */
#include "core/plug/Plug.h"

#include "model/lang/UITextConf.h"

std::string Plug::L(std::string_view id) const
{
    return UITextConf::ins().getLangByKey(id);
}
