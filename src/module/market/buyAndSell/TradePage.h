#pragma once

/// Where the parchment of a tab of the trade begins.
inline constexpr float tradePageTop = 202;
