#pragma once

#include "module/optioin/OptionBase.h"

class SelectGroup;

/// Switches the music and the effects on and off. Every change holds at once.
class SoundOption : public OptionBase
{
protected:
    void initUI() override;
    void initData() override;
    void onTriggered(Event& event) override;

private:
    SelectGroup& buildSwitch(std::string_view labelId, const std::string& name, float y);
    void onMusicChosen(int choice);
    void onEffectsChosen(int choice);

    Button* backBtn = nullptr;
    SelectGroup* music = nullptr;
    SelectGroup* effects = nullptr;
};
