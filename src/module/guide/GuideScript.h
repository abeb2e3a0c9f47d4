#pragma once

#include "engine/clock/FrameClock.h"
#include "module/guide/NewGuideView.h"

#include <functional>
#include <memory>
#include <string_view>
#include <vector>

/// One step of the way: what the player sees, and what their tap does.
struct GuideRow
{
    std::function<bool()> isDone;  ///< Then it is passed over.
    double after = 0;              ///< It comes so many seconds after the last one …
    std::function<bool()> isReady; ///< … and not before this is so …
    std::string_view event;        ///< … and that has happened.
    GuideSign sign;
    bool goesOn = false; ///< The next one follows by itself.
    std::function<void()> callFunction;
};

/// Leads a player from row to row, above every screen; what lies above the guide goes first. It never keeps
/// them: when a row isn't ready within 20 seconds, the game is theirs again.
///
/// A screen that has something to teach is its owner, and the guide goes with the screen:
///
///     void FalconView::initData()
///     {
///         lesson.teach(falconLesson, {{.sign = {.tipStr = "0120033", .isShowArrow = true}},
///                                     {.sign = {.light = Rect{450, 195, 15, 15}},
///                                      .callFunction = [this] { feed(); }}});
///     }
class GuideScript : public engine::Tracked
{
public:
    ~GuideScript() { stop(); }

    void run(std::vector<GuideRow> newRows, std::function<void()> then);
    void stop();

    /// Whether a row still waits for something, or has waited in vain.
    bool isWaiting() const { return waits; }

    /// The lessons of screens. The server knows the beginning of each by its number, and the end by the next
    /// one.
    enum Lesson
    {
        heroLesson = 11,
        innLesson = 13,
        smithLesson = 14
    };

    /// Whether the player still has to learn it.
    static bool isDue(Lesson lesson);

    /// Begins a lesson, if it is due.
    void teach(Lesson lesson, std::vector<GuideRow> lessonRows);

private:
    void nextHandle();
    void lookAfter(double seconds);
    void look();
    void onEvent();
    void onTapped();
    void leaveRow();
    void free();

    std::vector<GuideRow> rows;
    std::function<void()> atEnd;
    std::size_t step = 0;
    std::shared_ptr<NewGuideView> view; ///< Null while nobody is led.
    std::shared_ptr<engine::DelayedCall> nextLook;
    double patience = 0;
    bool waits = false;
    bool hasHappened = false;
};
