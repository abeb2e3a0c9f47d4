#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

#include <string>

struct Message;

/// Checks a new lord's name and founds the first city.
class PicAndNameLogic : public Logic, public Singleton<PicAndNameLogic>
{
public:
    void listen() override;

    void reqCheckName(const std::string& name);
    void reqRegister(int uid, int nationid, int sex, int photoID, const std::string& name);

private:
    void ansCheckName(const Message& reply);
    void ansRegister(const Message& reply);
};
