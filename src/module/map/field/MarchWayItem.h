#pragma once

#include "Assets.h"
#include "core/view/View.h"
#include "engine/platform/Deadline.h"
#include "module/map/town/CityTask.h"

#include <optional>

/// One march: the line of its way, and its army while that is in the window.
class MarchWayItem : public View
{
public:
    /// `armies`: where the running figure goes.
    MarchWayItem(FolderPictures atlas, Container& armies);

    void update(const March& news);

    /// There is another window on show.
    void layOut();

    /// A second has passed.
    void onRunTimer();

    /// The march is over.
    void leave();

protected:
    void initUI() override;

private:
    enum Mode
    {
        HIDE_ALL,
        LINE,
        RUN,
        FIGHT
    };

    /// From cell to cell, in points of the window on show.
    struct Way
    {
        Point start;
        Point end;
    };

    std::optional<Way> way() const;
    bool drawLine(const Way& way);
    Mode placeArmy(const Way& way);
    void setMode(Mode mode);
    void askAgain(double seconds);

    FolderPictures pictures;
    Container* armies;
    std::optional<March> march;
    engine::Deadline arrival;
    bool isFighting = false;
    Image* line = nullptr;
    MovieClip* run = nullptr;
    MovieClip* fight = nullptr;
    std::shared_ptr<engine::DelayedCall> question;
};
