#pragma once

/// Base of the records of the game's tables. There is one record for each thing, and the game writes levels,
/// counts and states into it: whoever shows it keeps a pointer, never a copy.
struct BaseData
{
    BaseData() = default;
    BaseData(BaseData&&) = default;
    BaseData& operator=(BaseData&&) = default;
};
