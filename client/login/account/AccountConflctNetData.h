#pragma once

#include <string>
#include <vector>

// The accounts that claim one sign-in. No message tells of them yet.
struct AccountConflctNetData {
    struct ConflctUserInfoData {
        std::string UserNickName, Grade;
    };
    std::vector<ConflctUserInfoData> ConflctUserInfoList;
};
