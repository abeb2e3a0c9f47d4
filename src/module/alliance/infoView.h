#pragma once

#include "module/alliance/SidePanel.h"

struct Message;

/// One of the alliance's two texts to read, whole.
class infoView : public SidePanel
{
public:
    enum Type
    {
        introduction,
        announcement
    };

    explicit infoView(Type wanted);

protected:
    void initUI() override;
    void addListeners() override;
    void askServer() override;

private:
    void onInfo(const Message& reply);
    void onTexts(const Message& reply);
    void write(const std::string& words);

    Type type;
    TextField* text = nullptr;
    Image* sketch = nullptr; ///< Makes way for long texts.
};
