#pragma once

#include <memory>
#include <vector>

class SponsorInfoData;
class SponsorChanceInGameData;

// The sponsorship events.
struct SponsorChanceNetData {
    std::vector<std::shared_ptr<SponsorInfoData>> SponsorInfoList;
    std::shared_ptr<SponsorChanceInGameData> InGameData; // the one where the player is

    void Clear() { *this = {}; }
};
