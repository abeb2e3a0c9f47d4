#pragma once

#include "engine/platform/Log.h"

#include <algorithm>
#include <exception>
#include <unordered_map>
#include <vector>

/// A map that gives its values back in the order in which their keys were first stored. It owns the values
/// and never moves them: who looks up the same key twice gets the same object, and may change it.
template<class Key, class Value>
class HashMap
{
public:
    /// Stores a value. A key that is present keeps its place.
    void put(const Key& key, Value value)
    {
        if (!has(key))
        {
            order.push_back(key);
        }
        entries.insert_or_assign(key, std::move(value));
    }

    /// Stores a value only when the key is absent.
    void add(const Key& key, Value value)
    {
        if (!has(key))
        {
            put(key, std::move(value));
        }
    }

    /// Null when the key is absent.
    Value* get(const Key& key)
    {
        const auto entry = entries.find(key);
        return entry == entries.end() ? nullptr : &entry->second;
    }

    const Value* get(const Key& key) const { return const_cast<HashMap*>(this)->get(key); }

    bool has(const Key& key) const { return entries.contains(key); }

    void remove(const Key& key)
    {
        if (entries.erase(key) > 0)
        {
            order.erase(std::find(order.begin(), order.end(), key));
        }
    }

    void removeAll()
    {
        entries.clear();
        order.clear();
    }

    const std::vector<Key>& keys() const { return order; }

    /// A new list at every call: take it once and walk it.
    std::vector<Value*> values()
    {
        std::vector<Value*> list;
        list.reserve(order.size());
        for (const Key& key : order)
        {
            list.push_back(get(key));
        }
        return list;
    }

    /// Walks the keys, also those that are stored on the way. A failure at one key does not stop the walk.
    template<class Function>
    void eachKey(Function dealFunc)
    {
        for (std::size_t i = 0; i < order.size(); ++i)
        {
            const Key key = order[i];
            attempt([&] { dealFunc(key); });
        }
    }

    /// Walks the values that are there at the start. A failure at one value does not stop the walk.
    template<class Function>
    void eachValue(Function dealFunc)
    {
        for (Value* value : values())
        {
            attempt([&] { dealFunc(*value); });
        }
    }

private:
    template<class Function>
    static void attempt(Function function)
    {
        try
        {
            function();
        }
        catch (const std::exception& failure)
        {
            engine::log::warning("left out of a walk: {}", failure.what());
        }
    }

    std::unordered_map<Key, Value> entries;
    std::vector<Key> order;
};
