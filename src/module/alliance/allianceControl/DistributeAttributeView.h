#pragma once

#include "module/alliance/SidePanel.h"

struct Message;

/// Where the host spends the alliance's free points on attack and defence.
class DistributeAttributeView : public SidePanel
{
public:
    DistributeAttributeView();

protected:
    void initUI() override;
    void addListeners() override;
    void askServer() override;
    void onButton(DisplayObject& button) override;

private:
    /// What one of the two attributes has, and what the host is about to add.
    struct Attribute
    {
        std::string_view captionId;
        double percentOfPoint;
        int points = 0;
        int added = 0;
        TextField* bonusText = nullptr;
        TextField* pointText = nullptr;
        Button* plusBtn = nullptr;
        Button* minusBtn = nullptr;
    };

    void buildAttribute(Attribute& attribute, float y);
    void showData(const Message& reply);
    void flushData();
    void add(Attribute& attribute);
    void takeBack(Attribute& attribute);
    void spend();

    Attribute attack{"0113141", 1};
    Attribute defence{"0113142", 1.5};
    int skillNum = 0; ///< Free points that are left.
    TextField* freeText = nullptr;
    Button* okBtn = nullptr;
};
