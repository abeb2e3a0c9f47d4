#include "module/player/NewPlayerView.h"

#include "module/player/PlayerFriendView.h"
#include "module/player/PlayerInfoView.h"

NewPlayerView::NewPlayerView()
{
    title = L("0115001");
    tabs = {{L("0113029"), "tab_lord"}, {L("0134009"), "tab_lists"}};
}

std::shared_ptr<View> NewPlayerView::makePage(int tab)
{
    if (tab == 0)
    {
        return engine::make<PlayerInfoView>();
    }
    return engine::make<PlayerFriendView>();
}
