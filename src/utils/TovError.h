#pragma once

#include "utils/Logger.h"

#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

/// A mistake of ours, told in one form: where it happened, what it is, and the values that show it.
class TovError : public std::logic_error
{
public:
    explicit TovError(std::string_view errorMsg, std::string_view currentClass = "",
                      const std::vector<LogValue>& more = {});

    static std::string formatMessage(std::string_view type, std::string_view info,
                                     std::string_view currentClass = "",
                                     const std::vector<LogValue>& more = {});

    static constexpr std::string_view SINGLETON_CONTROLLER_MSG = "单件模式 - Error, 实例已经创建！";
    static constexpr std::string_view SINGLETON_MODEL_MSG = "单件模式的 ModelLocator 已经创建！";
    static constexpr std::string_view SINGLETON_VIEW_MSG = "单件模式的 ViewLocator 已经创建！";
    static constexpr std::string_view SINGLETON_NOTIFIER_MSG = "单件模式的 Notifier 已经创建！";
    static constexpr std::string_view SINGLETON_PAPERLOGGER_MSG = "单件模式的 PaperLogger 已经创建！";
    static constexpr std::string_view ADD_COMMAND_MSG = "已经添加过此 Command：";
    static constexpr std::string_view ADD_MODEL_MSG = "已经添加过此 Model：";
    static constexpr std::string_view ADD_VIEW_MSG = "已经添加过此 View：";
    static constexpr std::string_view COMMAND_NOT_FOUND = "没有找到此 Command：";
    static constexpr std::string_view MODEL_NOT_FOUND = "没有找到此 Model：";
    static constexpr std::string_view VIEW_NOT_FOUND = "没有找到此 View：";
    static constexpr std::string_view MC_NOT_FOUND = "没有找到此 MovieClip：";
    static constexpr std::string_view NOTIFICATION_NOT_FOUND = "没有找到此 Notification：";
    static constexpr std::string_view SINGLETON_EXISTS_MSG = "单件模式 已经创建！";
    static constexpr std::string_view VIEW_NOT_VALID = "无效的 View：";
    static constexpr std::string_view ADD_VIEW_FAILED = "添加此View 失败：";
};
