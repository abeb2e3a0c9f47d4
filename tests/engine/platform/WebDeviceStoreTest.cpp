#include "engine/platform/WebDeviceStore.h"

#include "engine/platform/MainLoop.h"
#include "server/PracticeServer.h"

#include <gtest/gtest.h>

using engine::MainLoop;

namespace
{

class WebDeviceStoreTest : public testing::Test, public engine::Tracked, public engine::DeviceStoreListener
{
protected:
    WebDeviceStoreTest()
    {
        MainLoop::ins().setSpeed(0);
        MainLoop::ins().addSource(*this, [this] { server.turn(); });
    }

    void onDetails(const std::string&, bool) override {}
    void onPurchase(engine::PurchaseOutcome) override { news += "purchase "; }
    void onPendingFound() override { news += "found "; }
    void onFinished(const std::string&, bool isFinished) override { news += isFinished ? "finished " : ""; }

    /// Starts the game.
    std::unique_ptr<engine::WebDeviceStore> open()
    {
        auto store = std::make_unique<engine::WebDeviceStore>(server.signInAddress() + "/store");
        store->setListener(this);
        return store;
    }

    /// Whatever else there is to hear.
    bool hear(const std::string& wanted)
    {
        const bool isHeard =
            MainLoop::ins().turnUntil([&] { return news.find(wanted) != std::string::npos; });
        news.clear();
        return isHeard;
    }

    practice::PracticeServer server;
    std::string news;
};

} // namespace

TEST_F(WebDeviceStoreTest, whatWasSoldIsFoundAtTheNextStart)
{
    auto store = open();
    store->buy("qcash_550", "7:3");
    EXPECT_TRUE(hear("purchase"));
    store = open();
    EXPECT_TRUE(hear("found"));
    ASSERT_EQ(store->pending().size(), 1U);
    EXPECT_EQ(store->pending().front().buyer, "7:3");
    store->finish(store->pending().front().id);
    EXPECT_TRUE(hear("finished"));
    EXPECT_TRUE(store->pending().empty());
}
