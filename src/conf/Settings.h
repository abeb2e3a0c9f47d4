#pragma once

#include <string>
#include <string_view>

/// What differs from one installation to the next and is kept out of the program: "conf/settings.json" in the
/// application folder. The file may be missing, and so may each value.
///
///     {"signServer": "https://…", "officialSite": "https://…", "userKey": "…",
///      "supportMail": "…@…", "socialPage": "https://…",
///      "testStart": {"gameServer": "…", "userId": 1, "hashKey": "…", "expireTime": 1, "httpUrl": "…"}}
///
/// With "testStart" the game enters that server at once instead of asking who is there.
namespace Settings
{

/// Inner names are joined with slashes: "testStart/userId".
bool has(std::string_view name);
std::string text(std::string_view name);
int number(std::string_view name);

/// Holds for this run, whatever the file says.
void set(std::string_view name, std::string value);

} // namespace Settings
