#include "server/world/WorldClaim.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <chrono>
#include <fstream>
#include <stdexcept>
#include <thread>

namespace practice
{

WorldClaim::WorldClaim(const std::filesystem::path& worldFile)
    : file(worldFile.string() + ".address"), lock(open(file.c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0600))
{
    if (lock == -1)
    {
        throw std::runtime_error("can't write " + file.string());
    }
    while (flock(lock, LOCK_EX | LOCK_NB) != 0)
    {
        if (std::ifstream(file) >> other)
        {
            return;
        }
        std::this_thread::sleep_for(std::chrono::milliseconds(10)); // It is just starting, or ending.
    }
    announce("");
}

WorldClaim::~WorldClaim()
{
    if (other.empty())
    {
        announce("");
    }
    close(lock);
}

void WorldClaim::announce(const std::string& address) const
{
    std::ofstream(file) << address;
}

} // namespace practice
