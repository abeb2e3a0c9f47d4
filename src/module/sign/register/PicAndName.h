/*
 * Declares the screen with its state and pointers to the display objects that initUI creates. The
 * pointers are null until then, so the other methods need initUI to have run.
 */
#pragma once

#include "module/sign/register/NewLordScreen.h"

#include <array>
#include <string>

class TextInput;

/// Lets a new lord choose a portrait and then a name.
class PicAndName : public NewLordScreen
{
protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

private:
    void buildSexChoice();
    void buildNameRow();
    void buildPortraits();

    void onTouch(const TouchEvent& event);
    void chooseSex(int sex);
    void choosePortrait(int index);
    void showPreview();
    void hidePreview();
    void toNameStage();
    void toPortraitStage();
    void checkName();
    void onNameChecked();

    int _sexIndex = 0;
    // Counted from 0 within the sex; it is not reset when the sex changes.
    int _index = 0;
    std::string strName;
    bool isNaming = false;
    // True only while a preview opened by choosePortrait may be closed by the next touch.
    bool closesOnTouch = false;

    Container* sexChoice = nullptr;
    std::array<Image*, 2> radioMarks{};
    Container* nameRow = nullptr;
    TextInput* nameEntry = nullptr;
    Container* portraits = nullptr;
    Container* preview = nullptr;
    Image* previewPicture = nullptr;
    Button* createBtn = nullptr;
    Button* backBtn = nullptr;
    Button* dice = nullptr;
};
