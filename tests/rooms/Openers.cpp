/*
 * Opens the common result popup for six dancers without a dance. The player is put at the place
 * that the command names, and five invented dancers fill the others. Scores and counts are derived
 * from the rank, so the table is in order by itself.
 */
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/modes/result/RidUvevResultUI.h"
#include "tests/playing/Opener.h"

// open Pop_RidUvevResultUI RANK: the player's place among six.
static const Opener result("Pop_RidUvevResultUI", [](Player&, Words& words) {
    int myRank = static_cast<int>(words.TakeNumber());
    PlayerInfo& player = NetDataManager::PlayerData();
    int levelUpCount = 0;
    // 240 is the sum of the 200 and 40 below. It goes into the shared player data, so each opening
    // adds it once more.
    player.AddLevelExp(240, levelUpCount);
    RidUvevResultData data;
    data.GameCategory = GameCategory::DanceBattle;
    data.GameMode = Gamemode::A_dancebattle_4key_normal;
    data.TeamSetting = TeamSetting::Private;
    data.MusicIndex = 4;
    data.RewardLevelExp = 200;
    data.BonusLevelExp = 40;
    data.RewardDen = 1380;
    data.BonusDen = 276;
    data.StarCoin = 7;
    data.BonusStarCoin = 2;
    const char* names[] = {"Mina", "Jun", "ต้นกล้า", "Moonwalker", "Starlight9"};
    // RANK has to lie between 1 and 6, so that five others remain for the five names. With 3, Mina
    // and Jun stand before the player and the other three behind.
    for (int rank = 1, other = 0; rank <= 6; ++rank) {
        bool isMe = rank == myRank;
        // The first place gets 142350 - 18270 = 124080 points, the sixth 32730.
        data.PlayerData.push_back({.UserSeq = isMe ? player.UserSeq : 1001 + other,
                                   .Rank = rank,
                                   .NickName = isMe ? player.NickName : names[other],
                                   .TotalScore = 142'350 - 18'270 * rank,
                                   .XPerfectOrComboCount = 9 - rank,
                                   .PerfectCount = 21 - 2 * rank,
                                   .GreatCount = 10 + rank,
                                   .CoolCount = rank,
                                   .BadCount = rank / 2,
                                   .MissCount = rank - 1});
        other += !isMe;
    }
    RidUvevResultUI::CreatePopup()->SetResultUI(data);
});
