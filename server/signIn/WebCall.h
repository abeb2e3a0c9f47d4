#pragma once

#include "server/world/World.h"

#include <map>
#include <stdexcept>
#include <string>

namespace practice
{

/// Somebody calls the sign-in address: the operator with curl, or a browser with a form.
struct WebCall
{
    World& world;
    const std::multimap<std::string, std::string>& query; ///< Fields of a form are there, too.

    /// Empty when the call has no such value.
    std::string text(const std::string& name) const;

    /// Throws a WebError when it is missing, no number or out of range.
    int number(const std::string& name, int least, int most) const;

    /// The same for a value that may be missing.
    int number(const std::string& name, int otherwise) const;

    /// The lord whose name is given as "lord"; throws a WebError when there is none.
    Lord& lord() const;
};

/// What is wrong with a call, for whoever has typed it.
struct WebError : std::runtime_error
{
    using std::runtime_error::runtime_error;
};

struct WebPage
{
    std::string text;
    std::string type = "text/html; charset=utf-8";
};

using Pages = std::map<std::string, WebPage (*)(const WebCall& call)>;
using Command = void (*)(const WebCall& call);
using Commands = std::map<std::string, Command>;

} // namespace practice
