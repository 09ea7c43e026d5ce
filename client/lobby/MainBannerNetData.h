#pragma once

#include "protocol/Player.h"

// The banners of the lobby.
struct MainBannerNetData {
    std::vector<Messages::MainbannerInfo> mainBannerList;

    void Clear() { *this = {}; }
};
