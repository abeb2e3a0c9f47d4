#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

#include <memory>

class WallView;

/// Opens the wall, and in it the page where fortifications are ordered.
class WallPlug : public Plug, public Singleton<WallPlug>
{
public:
    void listen() override;

    bool iszy = false; ///< A quest wants the wall to be raised.

private:
    void onOpen(int building);
    void onRecruit(int fortification);

    std::weak_ptr<WallView> view;
};
