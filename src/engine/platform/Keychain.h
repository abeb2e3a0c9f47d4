#pragma once

#include <memory>
#include <optional>
#include <string>
#include <string_view>

namespace engine
{

/// The platform's protected store for passwords. Where the device has none they live in memory only.
class Keychain
{
public:
    virtual ~Keychain() = default;

    virtual std::optional<std::string> password(std::string_view account) = 0;

    /// False when only memory holds it, until the end of the run.
    virtual bool setPassword(std::string_view account, std::string_view password) = 0;
    virtual void removePassword(std::string_view account) = 0;

    static Keychain& ins();
    static void use(std::unique_ptr<Keychain> keychain);
};

} // namespace engine
