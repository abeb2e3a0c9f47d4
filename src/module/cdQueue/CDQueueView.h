#pragma once

#include "core/view/View.h"
#include "engine/platform/Deadline.h"
#include "engine/platform/Timer.h"
#include "module/props/PropsLogic.h"

#include <array>
#include <string>
#include <vector>

class SelectGroup;
struct CityTask;
struct FinishedTask;
struct March;

/// The tasks that are running in the city, and the marches: four tabs whose rows count down by themselves.
class CDQueueView : public View
{
public:
    CDQueueView();

protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

private:
    enum Tab
    {
        building,
        training,
        research,
        marches
    };

    struct Row
    {
        std::string taskId;
        std::string text;
        engine::Deadline end;
        std::int64_t need; ///< In seconds, from its start.
        int useType;
        PropsParams useParams;
        Container* line = nullptr;
        Image* progress = nullptr;
        TextField* label = nullptr;
    };

    void buildTabs();
    void onChange(int index);
    void resetCDList();
    void onFinish(const FinishedTask& task);
    void walking();

    /// What the chosen tab shows. Only the first recruits are in training, the others wait.
    std::vector<Row> gather() const;
    static Row rowOfLevel(const CityTask& task);
    static Row rowOfUnits(const CityTask& task);
    static Row rowOfMarch(const March& march);
    void addLine(Row& row, float y);
    static void draw(const Row& row);
    void setNumVisible();
    void toggle();
    void onGuide();

    int index = building;
    bool isOpen = true;
    std::vector<Row> rows;
    Container* lines = nullptr;
    SelectGroup* tabBar = nullptr;
    Button* btnCtrlQueue = nullptr;
    std::array<Container*, 4> badges{};
    std::array<TextField*, 4> numbers{};
    engine::Timer timer;
};

/// A short time, in the interface's units.
std::string timeformate(std::int64_t seconds);
