#pragma once

namespace engine
{

/// Whether the button that is just being answered was tapped twice in a row. Whoever takes something for each
/// tap asks first: the second one isn't meant.
bool isDoubleTap();

} // namespace engine
