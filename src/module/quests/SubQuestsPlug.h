#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens the details of one quest.
class SubQuestsPlug : public Plug, public Singleton<SubQuestsPlug>
{
};
