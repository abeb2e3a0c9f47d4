#pragma once

#include "Assets.h"
#include "core/Singleton.h"
#include "core/plug/Plug.h"

#include <map>
#include <memory>
#include <string_view>

class View;

/// Opens the list of the timed events and their screens, as soon as the server has told what they show. When
/// it tells twice, the player still gets one.
class ActPlug : public Plug, public Singleton<ActPlug>
{
public:
    void listen() override;

private:
    void onListed();
    void onNewSever();
    void onAlliancePoint();
    void onOffer();

    template<class T>
    void open(const PictureFolder& folder);

    std::map<std::string_view, std::weak_ptr<View>> dialogs; ///< By the folders of their pictures.
};
