/*
 * Asks with a title, a text and a button for each server, then connects to the server whose button
 * was tapped. A button's name carries the index into the list, so building and tap handling must
 * form it alike.
 */
#include "module/sign/ChooseServer.h"

#include <utility>

ChooseServer::ChooseServer(std::vector<ServerEntry> list) : servers(std::move(list))
{
}

void ChooseServer::initUI()
{
    View::initUI();
    buildCastle();
    const auto width = static_cast<float>(stageW);

    buildTitle({.text = L("0119040"), .area = {0, 180, width, 50}, .size = 30});
    const auto quoted = [this](std::string_view id) { return "\"" + L(id) + "\""; };
    buildText(
        {.text = L("0119041") + "\n\n" + L("0119042") + quoted("0119044") + L("0119043") + quoted("0119045"),
         .area = {40, 260, width - 80, 200},
         .size = 22,
         .color = engine::white});
    for (std::size_t index = 0; index < servers.size(); ++index)
    {
        // The first server gets one caption and any later one the other, so the captions tell just
        // two servers apart.
        const std::string name = L(index == 0 ? "0119044" : "0119045");
        // The first button stands at y 600, the second at 700.
        buildButton({.picture = "comp_button_redbig",
                     .caption = name,
                     .x = 165,
                     .y = 500 + 100 * static_cast<float>(index + 1),
                     .size = 30,
                     .name = "server_" + std::to_string(index)});
    }
}

void ChooseServer::onTriggered(Event& event)
{
    for (std::size_t index = 0; index < servers.size(); ++index)
    {
        if (event.target == childByName("server_" + std::to_string(index)))
        {
            SignAttempt::connectTo(servers[index]);
        }
    }
}
