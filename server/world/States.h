#pragma once

#include "server/world/SavedFields.h"

#include <any>
#include <map>
#include <stdexcept>
#include <string>
#include <utility>

namespace practice
{

/// What the features keep for a lord, a city, a zone or the world: a struct of each, found by its type. It
/// begins with its defaults, and world files keep it under its name.
///
///     Falconry& falconry = lord.get<Falconry>();
class States
{
public:
    template<class State>
    State& get()
    {
        return find<State>();
    }

    /// Creates nothing.
    template<class State>
    const State& get() const
    {
        static const State beginning;
        return entries.contains(State::savedName) ? find<State>() : beginning;
    }

private:
    /// Read from the file only when somebody asks for it, since only they know its type.
    struct Entry
    {
        nlohmann::json saved;
        std::any state;
        nlohmann::json (*save)(const std::any& state) = nullptr;
    };

    template<class State>
    State& find() const
    {
        const auto known = entries.find(State::savedName);
        Entry& entry = known == entries.end() ? entries[std::string(State::savedName)] : known->second;
        if (!entry.state.has_value())
        {
            entry.state = read<State>(entry.saved);
            entry.save = [](const std::any& state) -> nlohmann::json
            { return std::any_cast<const State&>(state); };
        }
        return std::any_cast<State&>(entry.state);
    }

    template<class State>
    static State read(const nlohmann::json& saved)
    {
        try
        {
            return saved.is_null() ? State() : saved.get<State>();
        }
        catch (const nlohmann::json::exception& trouble)
        {
            throw std::runtime_error("world file, " + std::string(State::savedName) + ": " + trouble.what());
        }
    }

    friend void to_json(nlohmann::json& file, const States& states)
    {
        file = nlohmann::json::object();
        for (const auto& [name, entry] : states.entries)
        {
            file[name] = entry.save ? entry.save(entry.state) : entry.saved;
        }
    }

    friend void from_json(const nlohmann::json& file, States& states)
    {
        for (const auto& [name, saved] : file.items())
        {
            states.entries[name].saved = saved;
        }
    }

    mutable std::map<std::string, Entry, std::less<>> entries; // Reading a state changes its entry.
};

} // namespace practice
