#pragma once

#include "module/map/field/select/SelectView.h"

#include <array>

/// Base of the popups for cities.
class SelectCity : public SelectView
{
public:
    using SelectView::SelectView;

protected:
    std::string title() const override;

    /// Two columns from x on.
    void buildFacts(float x, float rowHeight, std::string_view betweenLabelAndValue = "");

    /// What the owner may call himself.
    virtual std::string office() const = 0;

private:
    struct Fact
    {
        std::string_view label;
        std::string value;
    };

    std::array<Fact, 6> facts() const;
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
