#include "uicomponents/IconLabel.h"
#include "uicomponents/Manager.h"
#include "uicomponents/Markup.h"

#include <gtest/gtest.h>

#include <stdexcept>

TEST(KitManagers, labelsTakeTheirValues)
{
    pugi::xml_document labels;
    labels.load_string(R"(<moduler name="war"><label id="1" value="param2 beats param1, param12 times"/>
                          <label id="2" value="no parameters"/></moduler>)");
    ui::StringManager texts;
    texts.addMoudler(labels.document_element());
    struct Case
    {
        const char* id;
        std::vector<std::string> values;
        const char* text;
    };
    for (const Case& c : {Case{"1", {"Ulf", "Ada"}, "Ada beats Ulf, Ulf2 times"},
                          Case{"1", {"Ulf"}, " beats Ulf, Ulf2 times"}, Case{"2", {"Ulf"}, "no parameters"},
                          Case{"3", {}, ""}})
    {
        EXPECT_EQ(texts.getLabel("war", c.id, c.values), c.text);
    }
    EXPECT_THROW(texts.getLabel("peace", "1"), std::out_of_range);
}

TEST(KitManagers, ownStylesTakeTheDefaultsPlaceOrJoinThem)
{
    const auto mine = std::make_shared<const ui::Style>(ui::Style::Entries{{"arrowHeight", 7.0}});
    ui::StyleManager bare;
    bare.setStyles({{"Mine", mine}});
    EXPECT_EQ(bare.getStyle("Button"), nullptr);

    ui::StyleManager styles;
    EXPECT_EQ(styles.getStyle("BaseItem")->style("fillColor")->number("overColor"), 0xB4AEA5);
    styles.setStyles({{"ScrollBar", mine}});
    EXPECT_EQ(styles.getStyle("ScrollBar"), mine);
    EXPECT_NE(styles.getStyle("Button"), nullptr);
    EXPECT_FALSE(styles.getStyle("Button")->displayClass("skinClass")) << "nobody has entered one";
}

TEST(KitManagers, classesAreFoundByNameAndByObject)
{
    ui::ClassRegistry classes;
    classes.add<ui::IconLabel>("Label");
    const auto made = ui::Manager::getClassInstance("Label", classes);
    ASSERT_TRUE(made);
    EXPECT_TRUE(ui::Manager::getClass(*made, classes));
    EXPECT_FALSE(ui::Manager::getClass("Lable", classes));
}

TEST(KitManagers, markupBecomesColours)
{
    const auto runs = ui::readMarkup("Won <font color='#FF0000'>5 <u>coins</u></font>!", 0x123456);
    ASSERT_EQ(runs.size(), 4U);
    EXPECT_EQ(runs[0].color, 0x123456U);
    EXPECT_EQ(runs[1].color, 0xFF0000U);
    EXPECT_EQ(runs[2].text, "coins");
    EXPECT_TRUE(runs[2].underline);
    EXPECT_EQ(ui::readMarkup("1 < 2 & more", 0).front().text, "1 < 2 & more") << "no markup at all";
}
