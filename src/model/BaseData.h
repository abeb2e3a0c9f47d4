#pragma once

/// What the records of the game's tables have in common: they are filled once, and shared by everybody.
struct BaseData
{
};
