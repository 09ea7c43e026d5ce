#pragma once

#include "protocol/Session.h"

// What the session server has told.
struct FrontEndNetData {
    int64_t RecvGateBundleVersion = 0, RecvFrontEndBundleVersion = 0; // of the content, as either server knows it
    bool IsChangeBundleVersion = false; // there is newer content than this login has fetched
    bool IsInValidAppVersion = false;
    std::string MarketURL;
    std::vector<Messages::UserConnectInfo> userConnectInfos; // the last answer about where players are

    bool IsUserConnect(int64_t userSeq) const;
    void Clear();
};
