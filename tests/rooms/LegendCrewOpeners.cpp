/*
 * Opens the crew result popup with made-up numbers, so that it can be looked at without a match.
 * The rank is read from the words of the command, and only the player's own row takes its number
 * and nickname from the client's data. Two red dancers stand against three blue ones, and the red
 * side shares the given rank.
 */
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/modes/legendcrew/LegendCrewResult.h"
#include "tests/playing/Opener.h"

// open Pop_LegendCrewResultUI RANK: 1 for a victory, 2 for a defeat.
static const Opener result("Pop_LegendCrewResultUI", [](Player&, Words& words) {
    const int myRank = static_cast<int>(words.TakeNumber());
    const PlayerInfo& player = NetDataManager::PlayerData();
    LegendCrewResultData data;
    data.GameCategory = GameCategory::DanceBattle_LegendCrew;
    data.GameMode = Gamemode::A_LegendCrew_4key_normal;
    data.TeamSetting = TeamSetting::Team;
    data.MusicIndex = 4;
    data.RewardLevelExp = 200;
    data.RewardDen = 1380;
    data.BonusDen = 276;
    auto add = [&](int64_t user, const std::string& name, int rank, TeamColor color, int score) {
        data.PlayerData.push_back({.UserSeq = user,
                                   .Rank = rank,
                                   .NickName = name,
                                   .TeamColor = color,
                                   .TotalScore = score,
                                   .PerfectCount = 12,
                                   .GreatCount = 14,
                                   .CoolCount = 3,
                                   .MissCount = 2});
    };
    add(player.UserSeq, player.NickName, myRank, TeamColor::RED, 48'300);
    add(1001, "Mina", myRank, TeamColor::RED, 41'870);
    // The other side gets the rank that is left: 3 - 1 = 2 after a victory, 3 - 2 = 1 after a
    // defeat.
    add(21, "Vega", 3 - myRank, TeamColor::BLUE, 30'110);
    add(22, "Orion", 3 - myRank, TeamColor::BLUE, 28'940);
    add(23, "Lyra", 3 - myRank, TeamColor::BLUE, 27'020);
    // After a defeat the list of rewards stays as it was made.
    if (myRank == 1)
        data.RewardList = {{ObtainType::Monetary_Point, 5, 120, 0},
                           {ObtainType::Item_Global_Material, 13, 3, 0},
                           {ObtainType::Monetary_Money, 1, 10, 0}};
    LegendCrewResult::CreatePopup()->SetResultUI(data);
});
