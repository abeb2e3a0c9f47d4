#pragma once

#include <string>

/// On the event bus: the server has refused such a request, which a ProtocolCode names. Carries its Message.
/// A page whose own order is refused asks for its list again, for the row that was tapped may be gone:
///
///     addListener(refusalOf(ProtocolCode::BuyFalcon), this, &FalconView::askServer);
inline std::string refusalOf(int code)
{
    return "server_refusal_" + std::to_string(code);
}
