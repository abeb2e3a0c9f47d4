#include "core/GameEnd.h"

#include <utility>
#include <vector>

namespace
{

std::vector<std::function<void()>>& calls()
{
    static auto* const list = new std::vector<std::function<void()>>; // Never destroyed: a program without
    return *list;                                                     // a game just ends.
}

} // namespace

void GameEnd::then(std::function<void()> call)
{
    calls().push_back(std::move(call));
}

void GameEnd::run()
{
    while (!calls().empty()) // Whoever ends may ask for somebody once more.
    {
        const std::function<void()> call = std::move(calls().back());
        calls().pop_back();
        call();
    }
}
