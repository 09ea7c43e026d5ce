#pragma once

#include "protocol/Player.h"

#include <algorithm>

// The banners of the lobby.
struct MainBannerNetData {
    std::vector<Messages::MainbannerInfo> mainBannerList;

    // None when there is no banner of that number.
    const Messages::MainbannerInfo* GetNoticeInfo(int64_t mainBannerIndex) const {
        auto found = std::ranges::find(mainBannerList, mainBannerIndex, &Messages::MainbannerInfo::Index);
        return found == mainBannerList.end() ? nullptr : &*found;
    }
    void Clear() { *this = {}; }
};
