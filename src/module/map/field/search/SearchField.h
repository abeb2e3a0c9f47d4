#pragma once

#include "Assets.h"
#include "module/comp/PopupFrameView.h"

/// Finds a camp by its level, a lord by his name, or a cell by its coordinates.
class SearchField : public PopupFrameView
{
public:
    explicit SearchField(FolderPictures atlas);

protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

private:
    Button& buildRow(std::string_view labelId, float y, const std::string& name);
    TextInput& buildEntry(const TextInputSettings& rules, const Rect& area, const std::string& name);

    void searchLevel();
    void searchCell();
    void onCampsFound();
    void onLordFound() { close(); }

    FolderPictures pictures;
    TextInput* level = nullptr;
    TextInput* lord = nullptr;
    TextInput* x = nullptr;
    TextInput* y = nullptr;
    Button* levelBtn = nullptr;
    Button* lordBtn = nullptr;
    Button* cellBtn = nullptr;
};
