#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

#include <string_view>

/// Opens the blacksmith's screen on the page that an event asks for.
class BlackSmithLogic : public Logic, public Singleton<BlackSmithLogic>
{
public:
    enum Tab
    {
        information,
        workshop
    };

    enum Panel
    {
        enhancing,
        trading,
        sockets,
        gems
    };

    static constexpr std::string_view noGems = "Please buy or attack the wild Gemstone!";

    void listen() override;

    // What the last event asked for, refused or not. The pages of the screen read it each time they are made.
    Tab num = information;
    Panel numTwo = enhancing;
    bool iszy = false; ///< A quest wants the workshop to be raised.

private:
    void onInformation(int building);
    void onEnhancing();
    void onGems();
    void open();
    bool isBuilt() const;
};
