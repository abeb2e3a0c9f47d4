#pragma once

/// What the storage does with each item.
namespace ItemUses
{

/// Whether there is a use at all: some wait for screens of their own.
bool isKnown(int itemID);

void use(int itemID);

} // namespace ItemUses
