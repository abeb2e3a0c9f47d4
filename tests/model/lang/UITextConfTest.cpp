/*
 * Loads small text files from a folder of the test's own and looks up what was understood. It
 * checks that later items win and that a broken or missing file doesn't hold up the rest.
 */
#include "model/lang/UITextConf.h"

#include "conf/XmlConf.h"
#include "engine/platform/Folders.h"
#include "utils/XmlManager.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <fstream>

namespace
{

/// An application folder of its own, with one text file that is fine and one that isn't.
class UITextConfTest : public testing::Test
{
protected:
    UITextConfTest()
    {
        // Named after the running test, so the tests don't share files.
        const std::filesystem::path folder =
            testing::TempDir() + testing::UnitTest::GetInstance()->current_test_info()->name();
        engine::setAppFolder(folder);
        std::filesystem::create_directories(folder / "conf/lang/en");
        std::ofstream(folder / "conf/lang/en/broken.xml") << "<uiText><item id=";
        std::ofstream(folder / "conf/lang/en/uiText.xml") << R"(<uiText>
            <!-- Buildings -->
            <item id="0101048" msg=" Lumberyard"/>
            <item id="0102001" msg="Detials"/>
            <item id="0102001" msg="Details"/>
        </uiText>)";
    }

    static std::vector<double> load(const std::vector<std::string>& names)
    {
        std::vector<double> progress;
        XmlManager manager;
        manager.setLang(XmlConf::URL_EN);
        manager.enqueue(names);
        // The callback refers to the local vector, so everything must be reported before this
        // returns.
        manager.loadQueue([&progress](double ratio) { progress.push_back(ratio); });
        return progress;
    }
};

} // namespace

TEST_F(UITextConfTest, findsTextsOnceTheFileIsLoaded)
{
    UITextConf& texts = UITextConf::ins();
    // The instance is shared by the whole process, so this holds only before any test has loaded
    // the texts.
    EXPECT_EQ(texts.getLangByKey("0102001"), "") << "nothing is loaded yet";

    load({"uiText"});

    EXPECT_EQ(texts.getLangByKey("0102001"), "Details") << "the later item counts";
    EXPECT_EQ(texts.getLangByKey("0101048"), " Lumberyard");
    // One digit more than a known id: a matching beginning is not enough.
    EXPECT_EQ(texts.getLangByKey("01020010"), "");
}

TEST_F(UITextConfTest, aBrokenFileDoesNotStopTheOthers)
{
    // Each of the four names counts for a quarter, even the ones that fail and the one that comes
    // twice.
    EXPECT_THAT(load({"broken", "missing", "uiText", "uiText"}), testing::ElementsAre(0.25, 0.5, 0.75, 1));
    EXPECT_EQ(XmlManager::getXml("broken"), nullptr);
    EXPECT_NE(XmlManager::getXml("uiText"), nullptr);
}
