#pragma once

#include "module/map/field/select/SelectView.h"

/// Base of the popups for cities.
class SelectCity : public SelectView
{
public:
    using SelectView::SelectView;

protected:
    void initUI() override;
    std::string title() const override;

    /// What the owner may call himself.
    virtual std::string office() const = 0;
};

/// A city of the player's own.
class SelectSelf : public SelectCity
{
public:
    using SelectCity::SelectCity;

protected:
    void initUI() override;
    void onTriggered(Event& event) override;
    std::string office() const override;

private:
    void enter();

    Button* enterBtn = nullptr;
};

/// Another lord's city.
class SelectOther : public SelectCity
{
public:
    using SelectCity::SelectCity;

protected:
    void initUI() override;
    std::string office() const override;
};
