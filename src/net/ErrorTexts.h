#pragma once

#include "core/Singleton.h"

#include <cstdint>
#include <string>
#include <unordered_map>

/// What the player reads when the server refuses a request: one sentence for each result code.
class ErrorTexts : public Singleton<ErrorTexts>
{
public:
    ErrorTexts();

    /// A code without a sentence comes back as its digits.
    std::string find(std::uint32_t code) const;

    /// Some sentences send the player to the official site and end with its address.
    void setOfficialSite(std::string address) { officialSite = std::move(address); }

private:
    std::unordered_map<std::uint32_t, std::string> texts;
    std::string officialSite;
};
