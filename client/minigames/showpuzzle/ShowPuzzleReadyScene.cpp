/*
 * Readies the puzzle scene: Prepare drops the battle connection, empties the puzzle store and
 * opens the panel, and Greet shows what awaits the player.
 */
#include "client/minigames/showpuzzle/ShowPuzzleReadyScene.h"

#include "client/minigames/showpuzzle/ShowPuzzle.h"
#include "client/minigames/showpuzzle/ShowPuzzleNetData.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/stages/broadcast/promotion/GradeNews.h"
#include "client/tutorial/TutorialUtility.h"

DESCRIBE(ShowPuzzleReadyScene, _showPuzzle)

// Nobody waits long in the dark: if the servers are slow, the panel comes later.
Task<> ShowPuzzleReadyScene::Prepare() {
    constexpr float Patience = 5;
    NetworkUtility::RemoveAndDisConnectService(NetServiceType::Battle, ProtocolType::Tcp);
    // Before Open starts, so that the panel doesn't find the last puzzle's data.
    NetDataManager::ShowPuzzleNetData().Clear();
    const TaskHandle opening = StartTask(_showPuzzle->Open());
    const double end = Clock::Time() + Patience;
    // Running out of patience ends only this wait; the opening task goes on.
    co_await Wait::Until([=] { return !opening.IsRunning() || Clock::Time() > end; });
}

Task<> ShowPuzzleReadyScene::Greet() {
    // Awaited, so the item check and the tutorial come after the news.
    co_await GradeNews::Show(*this);
    NetDataManager::PlayerData().CheckUseApItem();
    TutorialUtility::CheckTutorialStart(TutorialType::ShowPuzzle);
}
