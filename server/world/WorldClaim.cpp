#include "server/world/WorldClaim.h"

#include <fcntl.h>
#include <unistd.h>

#include <chrono>
#include <fstream>
#include <iostream>
#include <stdexcept>
#include <thread>

namespace practice
{

namespace
{

/// Each is a byte of the file that can be locked: one server is the keeper, any number are guests.
enum Role
{
    keeper,
    guest
};

struct flock lockOf(Role role, int type)
{
    return {.l_type = static_cast<short>(type), .l_whence = SEEK_SET, .l_start = role, .l_len = 1};
}

bool take(int file, Role role, int type)
{
    const struct flock lock = lockOf(role, type);
    return fcntl(file, F_OFD_SETLK, &lock) == 0;
}

} // namespace

WorldClaim::WorldClaim(const std::filesystem::path& worldFile)
    : file(worldFile.string() + ".address"), locks(open(file.c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0600))
{
    if (locks == -1)
    {
        throw std::runtime_error("can't write " + file.string());
    }
    take(locks, guest, F_RDLCK); // Before the address is read: a keeper takes it back, then looks for guests.
    for (int patience = 1000; !take(locks, keeper, F_WRLCK); --patience)
    {
        // Whoever has only just become the keeper takes back what a crashed one has left there.
        std::this_thread::sleep_for(std::chrono::milliseconds(10));
        if (std::ifstream(file) >> other)
        {
            return;
        }
        if (patience == 0)
        {
            close(locks);
            throw std::runtime_error("another one keeps this world, and " + file.string() +
                                     " doesn't say where");
        }
    }
    withdraw();
}

WorldClaim::~WorldClaim()
{
    close(locks);
}

void WorldClaim::announce(const std::string& address) const
{
    if (!(std::ofstream(file) << address << std::flush))
    {
        std::cerr << "Nobody else can join: " << file.string() << " can't be written.\n";
    }
}

bool WorldClaim::hasGuests() const
{
    struct flock others = lockOf(guest, F_WRLCK);
    return fcntl(locks, F_OFD_GETLK, &others) == 0 && others.l_type != F_UNLCK;
}

} // namespace practice
