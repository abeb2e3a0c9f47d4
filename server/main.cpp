#include "server/PracticeServer.h"
#include "server/world/WorldClaim.h"

#include <algorithm>
#include <array>
#include <chrono>
#include <csignal>
#include <cstdlib>
#include <exception>
#include <fstream>
#include <functional>
#include <iostream>
#include <map>
#include <random>
#include <string>
#include <string_view>
#include <thread>

namespace
{

constexpr std::string_view usage = R"(practice_server [--speed NUMBER] [--world FILE] [--port-file FILE]
  --speed       how many times faster than written buildings are built; 10 without it
  --world       where accounts and towns are kept; beside the program without it
  --port-file   also writes the first line there, for those who can't read along
When another server keeps that world already, the first line leads there.
)";

volatile std::sig_atomic_t endings = 0; ///< How often we have been told to end.

void end(int)
{
    endings = endings + 1;
}

/// What was ignored when we started stays so: then only whoever has started us may end us.
void listenTo(int signal)
{
    if (std::signal(signal, end) == SIG_IGN)
    {
        std::signal(signal, SIG_IGN);
    }
}

void announce(const std::string& address, const std::string& portFile)
{
    const std::string line = "sign-in " + address;
    std::cout << line << std::endl;
    if (!portFile.empty())
    {
        std::ofstream(portFile) << line << '\n';
    }
}

constexpr std::chrono::milliseconds rest(5); // Shorter than anybody notices.

void turnWhile(practice::PracticeServer& server, const std::function<bool()>& condition)
{
    while (condition())
    {
        server.turn();
        std::this_thread::sleep_for(rest);
    }
}

/// Whoever plays in another window, or is about to, may go on. Being told twice is enough, though.
void run(practice::PracticeServer& server, const practice::WorldClaim& claim)
{
    turnWhile(server, [] { return endings == 0; });
    const auto mayGoOn = [&] { return endings == 1 && (claim.hasGuests() || !server.world.playing.empty()); };
    int turnsToLeave = 200; // A game that is closing needs a moment.
    turnWhile(server, [&] { return mayGoOn() && --turnsToLeave > 0; });
    if (mayGoOn())
    {
        std::cerr << "Somebody still plays here. The server ends with them, or when it is told again.\n";
        turnWhile(server, mayGoOn);
    }
}

void standBy()
{
    while (endings == 0)
    {
        std::this_thread::sleep_for(rest);
    }
}

} // namespace

int main(int count, char** arguments)
{
    const std::filesystem::path home = std::filesystem::absolute(arguments[0]).parent_path();
    std::map<std::string, std::string> options{
        {"--speed", "10"}, {"--world", home / "practice-world.json"}, {"--port-file", ""}};
    for (int i = 1; i < count; i += 2)
    {
        if (i + 1 == count || !options.contains(arguments[i]))
        {
            const bool isAsked = std::string_view(arguments[i]) == "--help";
            (isAsked ? std::cout : std::cerr) << usage;
            return isAsked ? 0 : 1;
        }
        options[arguments[i]] = arguments[i + 1];
    }
    try
    {
        const practice::WorldClaim claim(options["--world"]);
        std::ranges::for_each(std::array{SIGHUP, SIGINT, SIGTERM}, listenTo);
        if (!claim.otherServer().empty())
        {
            announce(claim.otherServer(), options["--port-file"]);
            standBy();
            return 0;
        }
        practice::PracticeServer server(
            {.worldFile = options["--world"], .speed = std::atof(options["--speed"].c_str())});
        server.world.luck.seed(std::random_device{}());
        announce(server.signInAddress(), options["--port-file"]);
        do
        {
            claim.announce(server.signInAddress());
            run(server, claim);
            claim.withdraw(); // Whoever comes from now on waits until the world is free.
        } while (endings == 1 && claim.hasGuests()); // Somebody was faster.
    }
    catch (const std::exception& trouble)
    {
        std::cerr << "The practice server had to stop: " << trouble.what() << '\n';
        return 1;
    }
}
