#pragma once

#include "module/msgBox/MoveCityBox.h"

#include <optional>

class TextInput;

/// Moves a city to a place that the player names.
class MovieCityBoxView : public MoveCityBox
{
public:
    MovieCityBoxView() { bgH = 440; }

protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;
    void onConfirmed() override;

private:
    TextInput& buildCoordinate(const std::string& letter, float x);

    /// Nothing, and a message, while a coordinate is missing.
    std::optional<int> chosenCell() const;
    void onTyped(Event& event);
    void onTested(const Message& reply);

    TextInput* column = nullptr;
    TextInput* row = nullptr;
    Button* testBtn = nullptr;
};
