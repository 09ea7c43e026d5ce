#pragma once

#include "engine/core/Describe.h"

// Which of the operator's server environments this client plays on.
class AccountSettingClass {
public:
    enum class ServerType : int {
        None = 0,
        DEV = 1,
        DEV2 = 2,
        DQ = 3,
        LIVE = 4,
        DEV_RJT = 5,
        DEV_MNV = 8,
        DEV3 = 9,
        Max = 10
    };

    static ServerType GetCurrentServerType() { return ServerType::LIVE; }
};
DESCRIBED_ENUM(AccountSettingClass::ServerType)
