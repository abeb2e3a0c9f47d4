#pragma once

#include "core/notice/Dispatcher.h"
#include "core/notice/IListen.h"

#include <string>
#include <string_view>

/// Base of screen controllers: opens a feature's screens when their opening events arrive.
///
///     class FalconPlug : public Plug, public Singleton<FalconPlug>
class Plug : public Dispatcher, public IListen
{
public:
    void listen() override {}

protected:
    ~Plug() = default;

    /// An interface text exactly as stored, with its placeholders; empty when there is none.
    std::string L(std::string_view id) const;
};
