#pragma once

#include "core/notice/Dispatcher.h"
#include "core/notice/IListen.h"

#include <string>
#include <string_view>

/// Base of feature logic: hears the server, keeps the feature's state and announces what changed.
///
///     class FalconLogic : public Logic, public Singleton<FalconLogic>
class Logic : public Dispatcher, public IListen
{
public:
    void listen() override {}

protected:
    ~Logic() = default;

    /// An interface text exactly as stored, with its placeholders; empty when there is none.
    std::string L(std::string_view id) const;
};
