#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

#include <string>
#include <vector>

struct Message;
struct ServerEntry;

/// Opens the sign-in screen, and leads players back to it when they leave the game or the server keeps them
/// out of it.
class SignPlug : public Plug, public Singleton<SignPlug>
{
public:
    void listen() override;

    int isSysID = 0; ///< 1 for a guest; 0 for a full account.

private:
    void onOpen();
    void onChooseServer(const std::vector<ServerEntry>& servers);
    void onExitGame();
    void onLoaded(const std::string& tag);
    void onRefusal(const Message& refusal);
};
