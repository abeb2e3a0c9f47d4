// practice_server [--speed NUMBER] [--world FILE] [--port-file FILE]
//   --speed       how many times faster than written buildings are built; 10 without it
//   --world       where accounts and towns are kept; beside the program without it
//   --port-file   also writes the first line there, for those who can't read along
#include "server/PracticeServer.h"

#include <chrono>
#include <csignal>
#include <cstdlib>
#include <exception>
#include <fstream>
#include <iostream>
#include <map>
#include <random>
#include <string>
#include <thread>

namespace
{

volatile std::sig_atomic_t isEnding = 0;

void end(int)
{
    isEnding = 1;
}

void announce(const practice::PracticeServer& server, const std::string& portFile)
{
    const std::string line = "sign-in " + server.signInAddress();
    std::cout << line << std::endl;
    if (!portFile.empty())
    {
        std::ofstream(portFile) << line << '\n';
    }
}

void run(practice::PracticeServer& server)
{
    constexpr std::chrono::milliseconds rest(5); // Shorter than anybody notices.
    while (isEnding == 0)
    {
        server.turn();
        std::this_thread::sleep_for(rest);
    }
}

} // namespace

int main(int count, char** arguments)
{
    const std::filesystem::path home = std::filesystem::absolute(arguments[0]).parent_path();
    std::map<std::string, std::string> options{
        {"--speed", "10"}, {"--world", home / "practice-world.json"}, {"--port-file", ""}};
    for (int i = 1; i + 1 < count; i += 2)
    {
        options[arguments[i]] = arguments[i + 1];
    }
    std::signal(SIGINT, end);
    std::signal(SIGTERM, end);
    try
    {
        practice::PracticeServer server(
            {.worldFile = options["--world"], .speed = std::atof(options["--speed"].c_str())});
        server.world.luck.seed(std::random_device{}());
        announce(server, options["--port-file"]);
        run(server);
    }
    catch (const std::exception& trouble)
    {
        std::cerr << "The practice server had to stop: " << trouble.what() << '\n';
        return 1;
    }
}
