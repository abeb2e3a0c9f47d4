#pragma once

#include "server/Feature.h"

namespace practice
{

/// How many of these may run or wait in a city at the same time.
int queueRoom(const City& city, Task::Kind kind);

/// Puts a task at the end of its queue. Buildings don't wait for each other.
const Task& enqueue(World& world, City& city, Task task, int seconds);

/// Looking into the queues, speeding them up, cancelling.
Feature queues();

Record describe(const City& city, const Task& task);

} // namespace practice
