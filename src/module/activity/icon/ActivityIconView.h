#pragma once

#include "core/view/View.h"
#include "module/activity/icon/ActivityIcon.h"

#include <optional>

/// A place in the grid of gifts for playing.
class ActivityIconView : public View
{
protected:
    explicit ActivityIconView(std::string_view iconPicture) : picture(iconPicture) {}

    void initUI() override;
    void onTriggered(Event& event) final;
    virtual void onTapped() = 0;

    ActivityIcon* icon = nullptr;

private:
    std::string_view picture;
};

/// Glows while its gift waits, and opens the popup with it.
class GiftIcon : public ActivityIconView
{
protected:
    GiftIcon(std::string_view iconPicture, std::string_view newsEvent, std::string_view openingEvent)
        : ActivityIconView(iconPicture), news(newsEvent), opening(openingEvent)
    {
    }

    void addListeners() override;
    void initData() override { refresh(); }
    void onTapped() override;

    /// Nothing until the server has told.
    virtual std::optional<bool> isWaiting() const = 0;

private:
    void refresh();

    std::string_view news;
    std::string_view opening;
};

class SevenDayIcon : public GiftIcon
{
public:
    SevenDayIcon();

protected:
    std::optional<bool> isWaiting() const override;
};

class SignIcon : public GiftIcon
{
public:
    SignIcon();

protected:
    std::optional<bool> isWaiting() const override;
};

class DailyActiveIcon : public GiftIcon
{
public:
    DailyActiveIcon();

protected:
    std::optional<bool> isWaiting() const override;
};

/// Leads to the timed events.
class OtherActivityIcon : public ActivityIconView
{
public:
    OtherActivityIcon() : ActivityIconView("activity_other") {}

protected:
    void onTapped() override;
};
