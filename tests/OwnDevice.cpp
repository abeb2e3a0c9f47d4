#include "engine/platform/Browser.h"
#include "engine/platform/Folders.h"
#include "engine/platform/MemoryKeychain.h"

#include <gtest/gtest.h>

#include <cstdlib>

namespace
{
/// Every test begins on a fresh device and leaves the files and passwords of whoever runs it alone.
class OwnDevice : public testing::EmptyTestEventListener
{
public:
    OwnDevice()
    {
        setenv("SDL_VIDEODRIVER", "offscreen", 1);
        setenv("SDL_AUDIODRIVER", "dummy", 1);
        setenv("DBUS_SESSION_BUS_ADDRESS", "disabled:", 1); // A desktop's services are none of our business.
        engine::setBrowser([](const std::string&) { return true; });
    }

private:
    void OnTestStart(const testing::TestInfo&) override
    {
        std::string folder = (std::filesystem::temp_directory_path() / "client_test_XXXXXX").string();
        ASSERT_NE(mkdtemp(folder.data()), nullptr);
        engine::setDataFolder(folder);
        engine::Keychain::use(std::make_unique<engine::MemoryKeychain>());
    }

    void OnTestEnd(const testing::TestInfo&) override
    {
        std::error_code ignored;
        std::filesystem::remove_all(engine::dataFolder(), ignored);
    }
};

const bool isReady = (testing::UnitTest::GetInstance()->listeners().Append(new OwnDevice), true);
} // namespace

/// Graphics drivers keep memory until the process ends. As long as they stay loaded that isn't taken for a
/// leak.
extern "C" int dlclose(void*)
{
    return 0;
}

/// The leak checker guesses where libraries keep the data of each thread, and in rare cases reads at an
/// address that doesn't exist.
extern "C" const char* __asan_default_options()
{
    return "intercept_tls_get_addr=0";
}
