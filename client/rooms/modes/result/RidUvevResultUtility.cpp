/*
 * Takes the message that ends a dance, books its rewards for the player and passes the result on
 * to the running game. ReceiveResults splits by category: parties of couples go to ReceiveParty,
 * the others are read as a common result. Rewards are booked before the game is looked at, so they
 * count without one. ReceiveRewards also writes the CP or star coins into the result, which is why
 * it runs before the game gets that result.
 */
#include "client/rooms/modes/result/RidUvevResultUtility.h"

#include "client/base/NumberExtensions.h"
#include "client/items/ItemInventoryInfo.h"
#include "client/items/UserInventory.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/modes/LegendCrewNetData.h"
#include "client/rooms/modes/couple/party/RidUvevA_LoveParty.h"
#include "client/rooms/modes/result/RidUvevResultData.h"
#include "client/stages/broadcast/promotion/DancerGradePromotionNetData.h"
#include "engine/core/Json.h"
#include "protocol/GameCategories.h"
#include "protocol/Ingame.h"

using namespace Messages;
using NumberExtensions::Sum;

// Keeps the grade with the player and the chance of a promotion with the promotion data, both from
// the same message.
void RidUvevResultUtility::SetDancerGrade(const UserDancerGrade& grade) {
    NetDataManager::PlayerData().UpdateMyDancerGrade(grade.DancerGrade, /*checkPreDancerGrade=*/true);
    NetDataManager::DancerGradePromotionNetData().SetPromotionExecute(grade.hasPromotionChance);
}

// The couple that is celebrated in the room afterwards.
static void SetClearedParty(GameCategory category, const PartyIngameResultsNtf& party) {
    // A gender that no dancer has leaves an empty user here, and of two dancers of one gender the
    // later one stays.
    UserSimple male, female;
    for (const RoomUserAvatar& dancer : party.Dancers) {
        GenderType gender = dancer.UserInfo.AvatarGender;
        if (gender == GenderType::M) male = dancer.UserInfo;
        if (gender == GenderType::F) female = dancer.UserInfo;
    }
    // LoveParty has its own place in the room; the other party categories share that of the
    // wedding.
    GameRoomNetData& room = NetDataManager::GameRoomNetData();
    (category == GameCategory::LoveParty ? room.LoveParty : room.Wedding).ClearInfo = {male, female};
    // The grade belongs to the user's own couple, so it changes only for one who took part.
    if (room.IsPlayer()) NetDataManager::PlayerData().Couple.SetCoupleGrade(party.RefreshCoupleGrade);
}

static bool ReceiveParty(const IngameResultsNtf& results, const Ref<GameSystemBase>& game) {
    auto party = Json::TryRead<PartyIngameResultsNtf>(results.ExtData);
    if (!party) return false;
    // Comes before the check of the game, so the celebrated couple and the new grade are kept even
    // if the game has ended or another one runs.
    if (party->IsClear) SetClearedParty(results.Category, *party);
    // Still true: the message was understood, there is just no matching game to show it.
    if (!game || game->Category() != results.Category) return true;
    game->SetHasResults();
    if (auto dance = game.As<RidUvevA_LoveParty>()) dance->RecvPartyResult(*party);
    return true;
}

static void ReceiveRewards(GameCategory category, const GameResultRewardInfo& reward, RidUvevResultData& result) {
    PlayerInfo& player = NetDataManager::PlayerData();
    RidUvevResultUtility::SetDancerGrade(reward.UserGradeInfo);
    int levelUpCount = 0;
    player.AddLevelExp(Sum(reward.DefaultExp, reward.BonusExp), levelUpCount);
    player.ItemInventoryInfo().AddValue(MonetaryType::Den, Sum(reward.DefaultDen, reward.BonusDen));
    std::vector<GiftItemInfo>& crewRewards = NetDataManager::LegendCrewNetData().RewardList;
    crewRewards.clear(); // those of another dance, whose result nobody has closed
    // Without extra data there are no points to add. The crew rewards are already emptied above,
    // so none of an earlier dance remain.
    if (reward.ExtData.empty()) return;
    if (category == GameCategory::CoupleBattle) {
        // Unreadable data counts as a default reward instead of failing the whole result, as the
        // experience and Den above are already booked. The star coins below do the same.
        auto couple = Json::TryRead<CoupleResultRewardExtData>(reward.ExtData).value_or(CoupleResultRewardExtData());
        result.DefaultCP = couple.DefaultCp;
        result.BonusCP = couple.BonusCp;
        // The player gets both parts at once, while the result keeps them apart so that the popup
        // can show the bonus separately.
        player.Couple.AddCouplePoint(Sum(couple.DefaultCp, couple.BonusCp));
    } else if (TraitsOf(category).IsLegendCrew) {
        if (auto crew = Json::TryRead<LegendCrewResultRewardExtData>(reward.ExtData)) crewRewards = crew->RewardInfos;
    } else {
        // Each category that is neither CoupleBattle nor of a legend crew reads its extra data as
        // star coins.
        auto coins = Json::TryRead<StarCoinResultRewardExtData>(reward.ExtData).value_or(StarCoinResultRewardExtData());
        result.StarCoin = coins.DefaultStarCoin;
        result.BonusStarCoin = coins.BonusStarCoin;
        player.ItemInventoryInfo().AddValue(MonetaryPointType::StarCoin,
                                            Sum(coins.DefaultStarCoin, coins.BonusStarCoin));
    }
}

static RidUvevResultPlayerData ToPlayerData(GameCategory category, const GameResultPerPlayer& result, bool isPlayer) {
    const Judgements& judgements = result.JudgementResults;
    RidUvevResultPlayerData player{.UserSeq = result.UserSeq,
                                   .Rank = result.Rank,
                                   .NickName = result.NickName,
                                   .TeamColor = result.TeamColor,
                                   .TotalScore = result.TotalScore,
                                   .XPerfectOrComboCount = judgements.XPerfectCount,
                                   .PerfectCount = judgements.PerfectCount,
                                   .GreatCount = judgements.GreatCount,
                                   .CoolCount = judgements.CoolCount,
                                   .BadCount = judgements.BadCount,
                                   .MissCount = judgements.MissCount};
    // isPlayer comes from the room and is the same for each dancer in the list; it doesn't mark
    // this dancer as the user. Without it, or outside the touch modes, the two flags keep their
    // defaults.
    if (!TraitsOf(category).IsTouched || !isPlayer) return player;
    if (auto most = Json::TryRead<MaxbeatGameResultPerPlayer>(result.ExtData)) { // that of both touch modes
        player.IsMaxPerfect = most->IsMaxPerfect;
        player.IsMaxCombo = most->IsMaxCombo;
    }
    return player;
}

bool RidUvevResultUtility::ReceiveResults(const IngameResultsNtf& results, const Ref<GameSystemBase>& game) {
    if (TraitsOf(results.Category).IsCoupleParty) return ReceiveParty(results, game);
    auto data = Json::TryRead<RidUvevIngameResultsNtf>(results.ExtData);
    // Nothing has been changed up to here, so a message that can't be read leaves the player as he
    // was.
    if (!data) return false;
    bool isPlayer = NetDataManager::GameRoomNetData().IsPlayer();
    RidUvevResultData result;
    result.GameCategory = data->SimpleOptions.Category;
    result.GameMode = data->SimpleOptions.GameMode;
    result.TeamSetting = data->SimpleOptions.TeamSetting;
    result.MusicIndex = data->SimpleOptions.MusicIndex;
    // For one who didn't take part the reward fields keep their defaults and nothing is booked.
    if (isPlayer) {
        result.RewardLevelExp = data->RewardInfo.DefaultExp;
        result.BonusLevelExp = data->RewardInfo.BonusExp;
        result.RewardDen = data->RewardInfo.DefaultDen;
        result.BonusDen = data->RewardInfo.BonusDen;
        ReceiveRewards(results.Category, data->RewardInfo, result);
    }
    for (const GameResultPerPlayer& player : data->PlayResults)
        result.PlayerData.push_back(ToPlayerData(results.Category, player, isPlayer));
    // The rewards are booked by now; what is left only concerns the game's display.
    if (!game) return true;
    // Marked before the result is handed over, in the same order as in ReceiveParty.
    game->SetHasResults();
    game->RecvRidUvevResult(result, isPlayer);
    return true;
}
