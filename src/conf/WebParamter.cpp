#include "conf/WebParamter.h"

#include "conf/BootConf.h"
#include "conf/Settings.h"
#include "engine/text/Letters.h"

#include <cmath>
#include <map>
#include <string_view>

namespace
{

using nlohmann::json;

std::string toText(const json& value)
{
    return value.is_string() ? value.get<std::string>() : value.dump();
}

/// A number wraps into 32 bits; what is no number gives 0.
std::uint32_t toNumber(const json& value)
{
    double number = 0;
    if (value.is_number())
    {
        number = value.get<double>();
    }
    else if (value.is_string())
    {
        const auto& text = value.get_ref<const std::string&>();
        char* end = nullptr;
        number = std::strtod(text.c_str(), &end);
        number = *end == '\0' ? number : 0;
    }
    return std::isfinite(number)
               ? static_cast<std::uint32_t>(static_cast<std::int64_t>(std::fmod(number, 0x1p32)))
               : 0;
}

using Setter = void (*)(WebParamter&, const json&);

template<auto field>
void take(WebParamter& parameters, const json& value)
{
    auto& target = parameters.*field;
    if constexpr (std::is_same_v<decltype(parameters.*field), std::string&>)
    {
        target = toText(value);
    }
    else
    {
        target = static_cast<std::remove_reference_t<decltype(target)>>(toNumber(value));
    }
}

const std::map<std::string, Setter, std::less<>> setters{
    {"USERID", take<&WebParamter::UserID>},
    {"NETWORK", take<&WebParamter::NetWork>},
    {"PLATTYPE", take<&WebParamter::NetWork>},
    {"ZONEID", take<&WebParamter::ZoneID>},
    {"WEBURL", take<&WebParamter::WebUrl>},
    {"HTTPURL", [](WebParamter& parameters, const json& value) { parameters.setHttpUrl(toText(value)); }},
    {"RESURL", take<&WebParamter::ResUrl>},
    {"LANGUAGE", take<&WebParamter::Language>},
    {"EXPIRETIME", take<&WebParamter::ExpireTime>},
    {"HASHKEY", take<&WebParamter::HashKey>},
    {"USERKEY", take<&WebParamter::UserKey>},
    {"IP", take<&WebParamter::IP>},
    {"PORT", take<&WebParamter::Port>},
    {"CPORT", take<&WebParamter::Cport>},
    {"TESTPLATTYPE", take<&WebParamter::TestNetWork>},
};

} // namespace

WebParamter::WebParamter() : UserKey(Settings::text("userKey"))
{
}

void WebParamter::setWebParamter(const json& webParamters)
{
    param = webParamters;
    for (const auto& [key, value] : webParamters.items())
    {
        if (const auto setter = setters.find(engine::toUpperCase(key)); setter != setters.end())
        {
            setter->second(*this, value);
        }
    }
}

json WebParamter::TestParam()
{
    json parameters{{"DebugModel", 2},
                    {"UserKey", Settings::text("userKey")},
                    {"ExpireTime", Settings::number("testStart/expireTime")},
                    {"HashKey", Settings::text("testStart/hashKey")},
                    {"PlatType", 1},
                    {"LoadingUrl", "..wwwroot/"},
                    {"UserID", BootConf::USER_ID},
                    {"ip", BootConf::GAME_SERVER},
                    {"port", 8443},
                    {"cport", 8843},
                    {"weburl", "..wwwroot/"},
                    {"httpurl", Settings::text("testStart/httpUrl")},
                    {"resurl", "../wwwroot/"},
                    {"zoneid", "204"},
                    {"SelectedID", 204},
                    {"Language", "en_US"}};
    setWebParamter(parameters);
    return parameters;
}
