/*
 * Feeds the scoreboard of a room's dance and brings the dance to its end. Each score goes to the
 * board by user, and what the board returns rearranges the dancers on the stage. After the song
 * EndGame reports a player's end to the server and then waits. It doesn't receive the results
 * itself but asks the running game for them after each wait, and leads out of the dance if there
 * are none.
 */
#include "client/rooms/modes/RidUvevPlayUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/rhythm/GameSystemBase.h"
#include "client/rhythm/InGameScene.h"
#include "client/rhythm/stage/dancers/GameModeAvatarController.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/modes/IngamePacket.h"
#include "client/rooms/modes/score/RidUvevScoreUI.h"
#include "client/social/chat/ChatManager.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"

using Messages::RoomUserDancer;

void RidUvevPlayUtility::InitializeScores(RidUvevScoreUI& scores) {
    const GameRoomNetData& room = NetDataManager::GameRoomNetData();
    scores.Initialize(room.IngameTeamFormationType, room.RoomSimpleOptions.TeamSetting, room.PlaySlotData);
    scores.EnableUI(false);
}

void RidUvevPlayUtility::UpdateScore(RidUvevScoreUI& scores, GameModeAvatarController& dancers,
                                     const RoomUserDancer& dancer, int64_t totalScore) {
    if (NetDataManager::GameRoomNetData().RoomSimpleOptions.TeamSetting == TeamSetting::Team) {
        TeamColor team = dancer.UserSlotData.TeamColor;
        dancers.ChangeFormationToRank(scores.SetTeamScore(team, dancer.GetUserSeq(), totalScore));
    } else {
        dancers.ChangeFormationToRank(scores.SetPrivateScore(dancer.GetUserSeq(), totalScore));
    }
}

void RidUvevPlayUtility::ShowLateScores(RidUvevScoreUI& scores, GameModeAvatarController& dancers) {
    const GameRoomNetData& room = NetDataManager::GameRoomNetData();
    // Late scores are stored by slot, so an entry whose slot isn't found or has no user is passed
    // over.
    for (const Messages::CurrentScore& score : room.ObserverEntranceInGameScoreData)
        if (const RoomUserDancer* dancer = room.GetPlaySlotInfo(score.SlotIndex); dancer && dancer->HasUser())
            UpdateScore(scores, dancers, *dancer, score.TotalScore);
}

// Looks the game up anew at each call, because the scene may have changed during a wait. Null
// means that there is nothing left to wait for: another kind of scene, no game, or results that
// are there already.
static Ref<GameSystemBase> GameWithoutResults() {
    Ref<InGameScene> scene = SceneBase::Current().As<InGameScene>();
    Ref<GameSystemBase> game = scene ? scene->GameSystemBase() : nullptr;
    return game && !game->HasResults() ? game : nullptr;
}

Task<> RidUvevPlayUtility::EndGame() {
    constexpr float Patience = 60; // seconds in which the other dancers must have ended, too
    constexpr float Unnoticed = 3; // by how many they mostly are late
    if (ChatManager::Instance()) ChatManager::Instance()->CloseMiniChatUI();
    const GameRoomNetData& room = NetDataManager::GameRoomNetData();
    if (room.IsPlayer()) { // who only watches has nothing to report
        auto& ingame = PacketManager::GetPacketProc<IngamePacket>();
        RequestResult result = co_await ingame.RequestRidUvevIngameEnd(room.ConnectRoomID);
        // Without a successful report the waits are skipped, and the player is told at once.
        if (!result.IsSuccess()) co_return LeaveWithoutResults();
    }
    // Both waits together make up Patience: 3 seconds in silence, then 57 with the snack message
    // if the results are still missing.
    co_await Wait::Seconds(Unnoticed);
    if (GameWithoutResults()) SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription("ingame_waiting"));
    co_await Wait::Seconds(Patience - Unnoticed);
    LeaveWithoutResults();
}

static Task<> TellAndLeave(Ref<GameSystemBase> game) {
    co_await MessageBoxUtility::AskConfirm(LanguageUtility::GetDescription("ingame_result_missing"));
    if (!game->HasResults()) SceneLoader::SceneLoad(SceneType::ZivOzozEzudUvud); // or they have come after all
}

void RidUvevPlayUtility::LeaveWithoutResults() {
    // Shared by all calls, so that a second one can't open another box while the first still waits
    // for its answer.
    static TaskHandle leaving;
    if (Ref<GameSystemBase> game = GameWithoutResults(); game && !leaving.IsRunning() && !SceneLoader::IsSceneLoad())
        leaving = SceneBase::Current()->StartTask(TellAndLeave(game));
}
