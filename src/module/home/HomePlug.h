#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

#include <memory>

class HomeView;

/// Opens the home screen: once made for a player, it is only shown again. Every screen leads back to it.
class HomePlug : public Plug, public Singleton<HomePlug>
{
public:
    void listen() override;

private:
    void onOpenHome();
    void onAnotherPlayer();

    std::shared_ptr<HomeView> view;
};
