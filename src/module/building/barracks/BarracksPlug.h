#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

#include <memory>

class BarracksView;

/// Opens the barracks, and in them the page where soldiers are recruited.
class BarracksPlug : public Plug, public Singleton<BarracksPlug>
{
public:
    void listen() override;

    bool iszy = false; ///< A quest wants the barracks to be raised.

private:
    void onOpen(int building);
    void onOpenRecruits();
    void onRecruit(int troop);
    void open(int tab);

    std::weak_ptr<BarracksView> view;
};
