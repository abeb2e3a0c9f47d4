#pragma once

#include "core/view/View.h"

#include <optional>

class ProcessBar;
struct Message;

/// How deep the lord has come, how often they may try again today, and when.
class FurnaceDetailsView : public View
{
protected:
    void initUI() override;
    void addListeners() override;
    void askServer() override;
    void onTriggered(Event& event) override;

private:
    void buildStory();
    void buildBar();
    void buildAttempts();
    void buildCoolDown();
    TextField& buildLine(std::string_view labelId, float y, const std::string& name);

    void onInfo(const Message& reply);
    void showLayer(int layer);
    void showAttempts(int layer, int left);
    void onSecond(std::uint32_t now);
    void askToCoolDown();
    void onCoolDownWanted();

    /// Of the last attack.
    struct Heat
    {
        std::int64_t since = 0;
        std::int64_t seconds = 0;
    };

    std::optional<Heat> heat; ///< Nothing before the first answer.
    std::int64_t secondsLeft = 0;
    ProcessBar* bar = nullptr;
    Image* marker = nullptr;
    TextField* layerText = nullptr;
    TextField* freeText = nullptr;
    TextField* paidText = nullptr;
    TextField* timeText = nullptr;
    Button* coolBtn = nullptr;
    Button* attackBtn = nullptr;
};
