#pragma once

#include <vector>

/// The codes of the events that a reply raises, in this order: mostly its own, sometimes that of a related
/// one, sometimes both. Replies that nobody hears raise none.
std::vector<int> eventCodesOf(int messageCode);
