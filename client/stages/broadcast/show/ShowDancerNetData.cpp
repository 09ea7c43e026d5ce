/*
 * Looks up family members by user number and turns the balloons of a stage into senders with
 * grade, name and score. SenderOf chooses the source by target type: the player's own data, the
 * stored member list or the supporter table.
 */
#include "client/stages/broadcast/show/ShowDancerNetData.h"

#include "client/data/tables/NpcTables.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/stages/broadcast/show/SupporterUtility.h"

using namespace Messages;

const ShowDancerFamUserInfo* ShowDancerNetData::GetShowDancerFamInfo(int64_t famUserSeq) const {
    auto found = std::ranges::find(FamUserInfoDataList, famUserSeq,
                                   [](const auto& member) { return member.FamUserInfo.UserInfo.UserSeq; });
    // The pointer leads into the list itself, so it must not be kept once the list is replaced or
    // cleared.
    return found == FamUserInfoDataList.end() ? nullptr : &*found;
}

static std::optional<BalloonUserInfo> SenderOf(const ShowDancerNetData& store, const ShowDancerBalloonInfo& balloon) {
    const PlayerInfo& player = NetDataManager::PlayerData();
    const ShowDancerInfo& sender = balloon.Info;
    if (sender.TargetType == ShowDancerTargetType::Mine)
        return BalloonUserInfo{player.DancerGrade, player.NickName, balloon.Score};
    if (sender.TargetType == ShowDancerTargetType::FamMember) {
        const ShowDancerFamUserInfo* member = store.GetShowDancerFamInfo(sender.Value);
        if (!member) return std::nullopt;
        const auto& user = member->FamUserInfo.UserInfo;
        return BalloonUserInfo{user.UserGrade, user.UserNick, balloon.Score};
    }
    if (sender.TargetType != ShowDancerTargetType::Supporter) return std::nullopt;
    TableRow<SupporterCSVData> row = SupporterUtility::GetSupportInfo(sender.Value);
    if (!row) return std::nullopt;
    // A supporter has no fixed grade here; it is worked out from the player's own.
    return BalloonUserInfo{row->GetSupporterDancerGrade(player.DancerGrade), row->NpcName(), balloon.Score};
}

std::vector<BalloonUserInfo> ShowDancerNetData::GetReactionTimeBalloonInfoList() const {
    std::vector<BalloonUserInfo> senders;
    // The result may be shorter than the stored list: three balloons, one of them from a member no
    // longer listed, give two senders.
    for (const ShowDancerBalloonInfo& balloon : ShowDancerReactionTimeBalloonInfo)
        if (auto sender = SenderOf(*this, balloon)) senders.push_back(*sender);
    return senders;
}
