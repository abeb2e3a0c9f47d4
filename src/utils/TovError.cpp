#include "utils/TovError.h"

TovError::TovError(std::string_view errorMsg, std::string_view currentClass,
                   const std::vector<LogValue>& more)
    : std::logic_error(formatMessage("Tov Error# ", errorMsg, currentClass, more))
{
}

std::string TovError::formatMessage(std::string_view type, std::string_view info,
                                    std::string_view currentClass, const std::vector<LogValue>& more)
{
    std::string message(type);
    if (!currentClass.empty())
    {
        message += "在 [" + std::string(currentClass) + "] 中，";
    }
    return message + std::string(info) + LogValue::join(more);
}
