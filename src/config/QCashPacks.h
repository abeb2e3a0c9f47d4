#pragma once

#include <array>
#include <string>
#include <string_view>

/// An amount of Q-Cash that is sold for real money.
struct QCashPack
{
    int qcash;
    int cents;
    std::string_view dollars; ///< The same price as the payment page reads it.
};

inline constexpr std::array qcashPacks{
    QCashPack{15, 199, "1.99"},    QCashPack{50, 499, "4.99"},     QCashPack{150, 1399, "13.99"},
    QCashPack{550, 4599, "45.99"}, QCashPack{1250, 9999, "99.99"},
};

/// What the practice store calls a pack. The stores of real devices have names of their own.
inline std::string practiceProduct(const QCashPack& pack)
{
    return "qcash_" + std::to_string(pack.qcash);
}

/// Where the sign-in service takes money, below its address.
namespace PaymentPath
{

inline constexpr std::string_view page = "/paypal/topay";
inline constexpr std::string_view receipts = "/apple/callback"; ///< Of the device's store.

} // namespace PaymentPath
