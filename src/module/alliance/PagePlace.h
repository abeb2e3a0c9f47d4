#pragma once

/// Where the pages of the alliance's screen begin: below its buttons.
inline constexpr float alliancePageTop = 208;
