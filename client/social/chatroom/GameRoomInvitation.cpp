/*
 * Decides how long an invitation to a dance stays open and takes the player to its room. Enter
 * starts one of two ways: straight from the hall, or first through a change of scene and then on
 * as from the hall. Both are coroutines that take their arguments by value, since they go on after
 * the caller has returned.
 */
#include "client/social/chatroom/GameRoomInvitation.h"

#include "client/app/GameManager.h"
#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneBase.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/rooms/ChannelNetData.h"
#include "client/rooms/IGameRoomHall.h"
#include "client/rooms/RoomListNetData.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/task/TaskRunner.h"

using Messages::SessionLocation;

static SceneType CurrentScene() { return GameManager::SceneCtr().CurrentScene(); }

bool GameRoomInvitation::IsOpen(int64_t createTime) {
    constexpr int OpenSeconds = 30;
    for (SceneType dancing : {SceneType::InGame, SceneType::ZivOzozEzudUvud, SceneType::ShowPuzzleInGame})
        if (CurrentScene() == dancing) return false;
    const TimeSpan age = NetDataManager::ServerTime() - NetworkUtility::ToDateTime(createTime);
    // An invitation that is exactly 30 seconds old is still open; at 31 it is closed.
    return age.TotalSeconds() <= OpenSeconds;
}

// Null where the current scene isn't a hall. It is asked for anew after each wait, as the scene
// may have changed meanwhile.
static IGameRoomHall* Hall() { return dynamic_cast<IGameRoomHall*>(SceneBase::Current().Get()); }

// Only of rooms in his channel the player's list knows whether they are full. On the way to another channel the hall
// tells him when there is no such room any more.
static Task<> EnterFromHall(SessionLocation location, int64_t host, Action<void()> onStay) {
    const auto& channel = NetDataManager::ChannelNetData().ConnectChannelInfo;
    const bool isHere = channel && channel->Id == location.Value;
    // In another channel, or for a room that the list lacks, this is null and the question about a
    // full room is skipped.
    const auto* room = isHere ? NetDataManager::RoomListNetData().GetRoomInfo(location.Value2) : nullptr;
    const bool isFull = room && room->ChannelRoomState == ChannelRoomState::Full;
    if (isFull && co_await MessageBoxUtility::AskConfirmCancel(
                      LanguageUtility::GetDescription("riduvev_pop_observer")) != MessageBoxAnswer::Confirm)
        co_return onStay();
    if (IGameRoomHall* hall = Hall()) co_await hall->InviteGameRoom(location.Value, location.Value2, host);
    // No scene being loaded means that the player is still where he was.
    if (!SceneLoader::IsSceneLoad()) onStay();
}

// It ends when the player goes elsewhere.
static Task<> EnterFromElsewhere(SessionLocation location, int64_t host, Action<void()> onStay) {
    co_await SceneBase::Current()->LeaveFor(SceneType::VizErodEvazUzid);
    if (!SceneLoader::IsSceneLoad()) co_return onStay();
    co_await Wait::Until([] { return !SceneLoader::IsSceneLoad(); });
    // A loaded scene isn't ready at once, so the hall is waited for until it has been entered.
    co_await Wait::Until([] { return !Hall() || Hall()->IsEntered(); });
    if (Hall()) co_await EnterFromHall(location, host, {});
}

void GameRoomInvitation::Enter(const SessionLocation& location, int64_t host, Action<void()> onStay) {
    static TaskHandle entering;
    // One way at a time: a new invitation ends the one still under way.
    entering.Stop();
    const auto enter = CurrentScene() == SceneType::VizErodEvazUzid ? &EnterFromHall : &EnterFromElsewhere;
    entering = StartGlobalTask(enter(location, host, std::move(onStay)));
}
