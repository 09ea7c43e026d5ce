/*
 * Holds the list of sponsorships and, while the player is in one, its room, live feed and wins. A
 * win reaches the wins list through its own answer or, if that was lost, out of the feed. Each
 * reward line of the feed also sets the stock of the room, from which CalcObtainContext chooses
 * its remarks, so a win has to be added before that is called.
 */
#include "client/minigames/sponsor/SponsorChanceNetData.h"

#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "engine/core/Random.h"

using enum RewardContextData::ContextType;

void SponsorChanceNetData::InitializeSponsorList(const std::vector<Messages::SponsorChance>& sponsorChances) {
    SponsorInfoList.clear();
    // These are new objects: a pointer kept from the old list stays valid, but later updates
    // through GetSponsorInfo no longer reach it.
    for (const Messages::SponsorChance& sponsorChance : sponsorChances)
        SponsorInfoList.push_back(std::make_shared<SponsorInfoData>(sponsorChance));
}

std::shared_ptr<SponsorInfoData> SponsorChanceNetData::GetSponsorInfo(int64_t tableIndex) const {
    auto found = std::ranges::find(SponsorInfoList, tableIndex, &SponsorInfoData::TableIndex);
    return found == SponsorInfoList.end() ? nullptr : *found;
}

static SponsorshipRewardData WinIn(const SponsorChanceInGameData& room, int64_t rewardId) {
    return {rewardId, SponsorChanceUtility::GetReward(room.TableData.RewardGroupId, rewardId)};
}

void SponsorChanceNetData::UpdateSponsorshipReward(const Messages::SponsorshipSupportRes& win) {
    if (!InGameData) return;
    InGameData->SupportCount = win.SupportCount;
    SponsorshipRewardDataList.push_back(WinIn(*InGameData, win.SponsorChanceRewardId));
}

void SponsorChanceNetData::FindLostWins() {
    if (!InGameData) return;
    std::vector<SponsorshipRewardData> wins;
    for (const RewardContextData& line : RewardContextList)
        if (line.Type == Reward && line.NickName == NetDataManager::PlayerData().NickName)
            wins.push_back(WinIn(*InGameData, line.RewardId));
    // The feed replaces the list only when it knows of more wins. With 3 in the feed and 2 in the
    // list it takes over; with 3 and 3 the list stays as it is.
    if (wins.size() > SponsorshipRewardDataList.size()) SponsorshipRewardDataList = std::move(wins);
}

// ---- The live feed

void SponsorChanceNetData::AddRewardContext(RewardContextData context) {
    // The count of a reward line is what is left of that reward, so it overwrites the stock. It is
    // read before the line is moved away.
    if (InGameData && context.Type == Reward) InGameData->SetRewardCount(context.RewardId, context.Count);
    RewardContextList.push_back(std::move(context));
}

namespace {

struct Remark {
    RewardContextData::ContextType type;
    int leastWins, mostWins; // after which it comes
};

// By how much of everything is left; the first that hasn't come yet.
std::span<const Remark> RemarksFor(float percent) {
    // Static, because the span that is returned points into these arrays after the call.
    static constexpr Remark Plenty[] = {{Text_RemainPercent_50_Over_3, 3, 4}, {Text_RemainPercent_50_Over_10, 10, 19}};
    static constexpr Remark Half[] = {{Text_RemainPercent_50_Under, 3, 4}};
    static constexpr Remark Few[] = {{Text_RemainPercent_20_Under, 10, 19}};
    static constexpr Remark Last[] = {{Text_RemainPercent_10_Under_10, 10, 19}, {Text_RemainPercent_10_Under_5, 5, 9}};
    // The lower bounds are inclusive: 45 left of 200 make 22.5 and give Half, and exactly 20 does
    // too.
    if (percent >= 50) return Plenty;
    if (percent >= 20) return Half;
    if (percent >= 10) return Few;
    return Last;
}

float PercentLeft(const SponsorChanceInGameData& room) {
    return static_cast<float>(room.GetRewardTotalCount()) /
           static_cast<float>(SponsorChanceUtility::GetRewardTotalCount(room.TableData.RewardGroupId)) * 100;
}

} // namespace

void SponsorChanceNetData::CalcObtainContext() {
    // A new remark is drawn once no other is pending. It is marked as used here, not when it
    // appears, and it still comes if the stock has sunk below its range by then.
    if (_contextCount == 0 && InGameData) {
        const std::span<const Remark> remarks = RemarksFor(PercentLeft(*InGameData));
        auto next = std::ranges::find_if(
            remarks, [&](const Remark& remark) { return !std::ranges::count(_prevViewContextType, remark.type); });
        if (next != remarks.end()) {
            _prevViewContextType.push_back(next->type);
            _contextCount = Random::Range(next->leastWins, next->mostWins + 1);
            _curViewContextType = next->type;
        }
    }
    // The win that draws a remark counts too. If 3 is drawn, this call makes it 2, the next 1, and
    // the third reaches 0 and adds the remark. The max keeps the count at 0 when no remark is left
    // to draw.
    _contextCount = std::max(_contextCount - 1, 0);
    if (_contextCount == 0 && _curViewContextType != None)
        AddRewardContext({.Type = std::exchange(_curViewContextType, None)});
}

// ---- The end

void SponsorChanceNetData::InGameDataClear() {
    InGameData.reset();
    RewardContextList.clear();
    SponsorshipRewardDataList.clear();
    // Otherwise a remark still pending here would turn up in the next room, and those already used
    // would be missing there.
    _contextCount = 0;
    _curViewContextType = None;
    _prevViewContextType.clear();
}

void SponsorChanceNetData::Clear() {
    SponsorInfoList.clear();
    InGameDataClear();
}
