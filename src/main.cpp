/*
 * Reads the command line, then builds the application and runs it. The options come first because
 * the window settings go into the application's constructor; the folder and the named settings are
 * applied while the words are still being read. A word that is not understood ends the program
 * with the usage text and code 2 before the application is built.
 */
#include "MainAndroid.h"
#include "conf/Settings.h"
#include "engine/platform/Application.h"
#include "engine/platform/Folders.h"

#include <cstdio>
#include <cstring>
#include <iostream>
#include <string_view>

namespace
{

constexpr std::string_view usage =
    "usage: game [--app FOLDER] [--sign-in ADDRESS] [--size WIDTHxHEIGHT] [--full-screen] [--store]\n"
    "            [--set NAME=VALUE]\n";

struct Options
{
    engine::ApplicationSettings window{.title = "TOV"};
    // Points into the words of main(), which outlive it.
    std::string_view signServer;
    BootConf::PayType payType = BootConf::PAY_WEB_PAGE;
};

/// False when something was not understood.
bool read(int count, char** words, Options& options)
{
    for (int index = 1; index < count; ++index)
    {
        const std::string_view name = words[index];
        // An option at the very end gets an empty value, which the checks below refuse.
        const char* const value = index + 1 < count ? words[index + 1] : "";
        if (name == "--full-screen")
        {
            options.window.fullScreen = true;
            continue;
        }
        if (name == "--store")
        {
            options.payType = BootConf::PAY_DEVICE_STORE;
            continue;
        }
        // From here on the option takes a value; this steps over it.
        ++index;
        if (name == "--app" && *value)
        {
            engine::setAppFolder(value);
        }
        else if (name == "--sign-in" && *value)
        {
            options.signServer = value;
        }
        else if (name == "--set" && std::strchr(value, '='))
        {
            const std::string_view setting = value;
            // Splits at the first equals sign: "a=b=c" sets a to "b=c".
            const std::size_t end = setting.find('=');
            Settings::set(setting.substr(0, end), std::string(setting.substr(end + 1)));
        }
        else if (name != "--size" ||
                 std::sscanf(value, "%dx%d", &options.window.windowWidth, &options.window.windowHeight) != 2)
        {
            return false;
        }
    }
    return true;
}

} // namespace

int main(int count, char** words)
{
    Options options;
    if (!read(count, words, options))
    {
        std::cerr << usage;
        return 2;
    }
    engine::Application application(options.window);
    const MainAndroid entry(application, options.signServer, options.payType);
    application.run();
    return 0;
}
