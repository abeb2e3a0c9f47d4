#include "module/faq/FaqLogic.h"

#include "conf/GameDefine.h"
#include "engine/platform/HttpClient.h"
#include "engine/platform/Json.h"
#include "module/msgBox/MsgBox.h"
#include "module/player/PlayerInfoLogic.h"
#include "module/sign/SignService.h"

#include <map>

namespace
{

constexpr const char* noConnection = "网络连接问题";

/// Nothing when it can't be read. An answer without a result is a success.
std::optional<int> readResult(const std::string& text)
{
    const nlohmann::json answer = engine::readJson(engine::decodeUri(text));
    if (!answer.is_object())
    {
        return std::nullopt;
    }
    const auto result = answer.find("ret");
    if (result == answer.end())
    {
        return 0;
    }
    return result->is_number_integer() ? std::optional(result->get<int>()) : std::nullopt;
}

} // namespace

void FaqLogic::reqReport(const BugReport& report, const Form& form)
{
    const PlayerInfo& lord = PlayerInfoLogic::ins().playerInfo;
    const std::string address =
        SignService::addressOf("/bug/bug", {{"Email", report.email},
                                            {"UserName", lord.nickName},
                                            {"UserID", std::to_string(lord.id)},
                                            {"ZoneID", std::to_string(GameDefine::ZoneID)},
                                            {"Detail", report.detail},
                                            {"Category", "0"},
                                            {"Title", report.title},
                                            {"OpenTime", report.openTime}});
    engine::HttpClient::ins().post(*this, address, {},
                                   [this, view = form.view.lifetime(), close = form.close,
                                    unreadable = form.unreadable](const engine::HttpReply& reply)
                                   {
                                       if (!reply.isSuccess())
                                       {
                                           MsgBox::ins().showMsg(noConnection);
                                       }
                                       if ((!reply.isSuccess() || tell(reply.body, unreadable)) &&
                                           !view.expired())
                                       {
                                           close();
                                       }
                                   });
}

bool FaqLogic::tell(const std::string& answer, const std::string& unreadable) const
{
    static const std::map<int, std::string_view> refusals{
        {-101, "0100003"}, {-102, "0100004"}, {-103, "0100005"}};
    const std::optional<int> result = readResult(answer);
    if (!result)
    {
        MsgBox::ins().showMsg(unreadable);
        return false;
    }
    if (*result >= 0)
    {
        MsgBox::ins().showMsg(L("0100006"));
        return true;
    }
    if (const auto refusal = refusals.find(*result); refusal != refusals.end())
    {
        MsgBox::ins().showMsg(L(refusal->second));
    }
    return false;
}
