#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

struct Message;

/// Logs in to the game server: a lord who is known enters the game, anybody else founds a town first.
class SignGameLogic : public Logic, public Singleton<SignGameLogic>
{
public:
    void listen() override;

    /// Begins a sign-in, whatever an earlier one has left behind.
    void signIn();

    /// Connects if need be, and then logs in. Ends the founding of a town.
    void requestSignIn();

    /// Whether this sign-in has reached its server. Set it back when the player leaves the game.
    bool connected = false;

    enum class Stage
    {
        signedOut,    ///< Until the server has answered.
        foundingTown, ///< The account has no lord on this server yet.
        hearingStory, ///< The town has been founded.
        enteringTown, ///< The story has been told, and the server has yet to let the player in.
        inGame
    };
    Stage stage = Stage::signedOut;

private:
    void onConnected();
    void onSignIn(const Message& reply);
    void onStory();
    void enter(Stage reached);
};
