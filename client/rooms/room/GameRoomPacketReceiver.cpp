/*
 * Turns the room's notifications into redraws of the slots, the info panel, the observer list and
 * the party and crew panels. The handler takes only the minor code from the packet, and the room's
 * data tells what has changed. Redraw draws the slots that are marked there and removes the marks,
 * so the data has to be updated and marked before the callback runs. Changes among the dancers, of
 * their readiness or of the master also lead to MasterAllReadyCheck, and the start notifications
 * load the game scene.
 */
#include "client/rooms/room/GameRoomPacketReceiver.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/data/tables/ChatTables.h"
#include "client/net/NetDataManager.h"
#include "client/rhythm/GameType.h"
#include "client/rhythm/MusicUtility.h"
#include "client/rooms/GameRoomChat.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/GameRoomUtility.h"
#include "client/rooms/modes/couple/party/GameRoomPartyUI.h"
#include "client/rooms/modes/legendcrew/GameRoomLegendCrewUI.h"
#include "client/rooms/modes/legendcrew/LegendCrewUtility.h"
#include "client/rooms/room/GameRoomBGController.h"
#include "client/rooms/room/GameRoomInfoUI.h"
#include "client/rooms/room/GameRoomObserverListPop.h"
#include "client/rooms/room/GameRoomPlayerSlotController.h"
#include "client/rooms/room/GameRoomSlotUserInfoUI.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "protocol/GameCategories.h"

DESCRIBE(GameRoomPacketReceiver, _playUserSlotController, _gameroomInfoUI, _gameRoomBGController,
         _gameRoomObserverListPop, _gameRoomSlotUserInfoUI, _gameRoomLegendCrewUI, _gameRoomWeddingUI,
         _gameRoomLovePartyUI)

using Change = PlayerUserChangeState;
using Slots = GameRoomPlayerSlotController;

static GameRoomNetData& Room() { return NetDataManager::GameRoomNetData(); }

// Whether the player's own slot was among them.
static bool Redraw(const Ref<Slots>& slots, Change change, void (Slots::*draw)(int slotIndex)) {
    bool isMine = false;
    for (int slot : Room().PlayerChangeState.KeysWith(change)) {
        (*slots.*draw)(slot);
        // Only this kind of mark is removed. A slot marked for both TeamColor and ReadyState keeps
        // the other mark until its own redraw.
        Room().PlayerChangeState.Remove(slot, change);
        // One match is enough, whatever follows: with marks on slots 1, 3 and 4 and the player in
        // slot 3, the result is true.
        isMine |= slot == Room().MySlotIndex();
    }
    return isMine;
}

void GameRoomPacketReceiver::PacketResultCallback(PacketHeader header, int result) {
    // After a failed result nothing is drawn, and marks that are already set stay for a later
    // packet.
    if (!Succeeded(result)) return;
    using enum GAMEROOM_MINOR;
    switch (static_cast<GAMEROOM_MINOR>(header.Minor)) {
    case NTFEnterGameRoomObserver:
    case NTFLeaveGameRoomObserver: return OnUsersChanged();
    // A dancer who comes, goes or changes sides can alter whether the room waits for its master,
    // so that is checked once the users are drawn. For observers alone, above, it isn't.
    case NTFEnterGameRoomDancer:
    case NTFLeaveGameRoomDancer:
    case NTFKickGameRoomDancer:
    case NTFGameRoomDancerToObserver:
    case NTFGameRoomObserverToDancer: OnUsersChanged(); return MasterAllReadyCheck();
    case NTFChangedGameRoomMaster:
    case NTFAcquireGameRoomMaster: return OnMasterChanged();
    case NTFKickGameRoomObserver: return RedrawObservers();
    // New options can bring changes of readiness, slot locks and teams with them, so those marks
    // are worked off here too and don't wait for a packet of their own kind.
    case NTFChangeGameRoomOption:
        _gameroomInfoUI->SetGameRoomInfoUI();
        _gameRoomBGController->SetGameCategoryBG(Room().RoomSimpleOptions.Category);
        RedrawReadyStates();
        Redraw(_playUserSlotController, Change::SlotState, &Slots::SetSlotState);
        return RedrawTeamColors();
    case NTFSetGameRoomTeamColor: return RedrawTeamColors();
    case NTFSetGameRoomDancerSlotState:
        Redraw(_playUserSlotController, Change::SlotState, &Slots::SetSlotState);
        return;
    case NTFSetReadyGameRoomUser: RedrawReadyStates(); return MasterAllReadyCheck();
    case NTFPreStartGameRoom:
    case PreStartInterrupt: return MusicDownLoadAndChangeIngameScene();
    case NTFPlayEndGameRoom: RedrawReadyStates(); return _gameroomInfoUI->SetGameRoomInfoUI();
    case NTFChangePlayerCoupleData: Redraw(_playUserSlotController, Change::Couple, &Slots::SetCoupleInfo); return;
    case NTFChangePlayerFamData: Redraw(_playUserSlotController, Change::Fam, &Slots::SetFamInfo); return;
    case NTFGameRoomUserInfoChanged:
        // Avatar and UserInfo are separate marks, so a slot marked only for UserInfo doesn't go
        // through the change of skin.
        Redraw(_playUserSlotController, Change::Avatar, &Slots::DoChangeSkinDirection);
        Redraw(_playUserSlotController, Change::UserInfo, &Slots::SetUserInfo);
        return RedrawObservers();
    case GetWeddingPartyInfo:
    case NtfWeddingPartyInfoChanged:
    case GetLovePartyInfo:
    case NtfLovePartyInfoChanged: return ShowParty();
    case GetLegendCrewInfo:
    case NtfLegendCrewInfoChanged: return ShowLegendCrew();
    default: return;
    }
}

// ---- Who is there

void GameRoomPacketReceiver::OnUsersChanged() {
    Redraw(_playUserSlotController, Change::PlayerAddOrRemove, &Slots::SetSlot);
    RedrawObservers();
    CloseSlotMenu();
    // The panel knows which kind of view it shows, so a difference from the room's data means that
    // the player has moved between dancing and watching.
    const bool hasChangedSides = _gameroomInfoUI->IsPlayerUI() != Room().IsPlayer();
    if (hasChangedSides || !Room().IsPlayer()) _gameroomInfoUI->SetGameRoomInfoUI(); // a watcher waits for a free place
    if (hasChangedSides) _playUserSlotController->SetMasterStateAll();
}

void GameRoomPacketReceiver::OnMasterChanged() {
    // While the player's own role stays the same, drawing the marked slots is enough. When he
    // becomes master or stops being it, the kick buttons in the observer list and the lock buttons
    // of the slots change with him, so all of them are drawn again.
    if (_gameroomInfoUI->IsMasterUI() == Room().IsMaster()) {
        Redraw(_playUserSlotController, Change::Master, &Slots::SetMasterState);
    } else {
        _gameroomInfoUI->SetGameRoomInfoUI();
        RedrawObservers();
        _playUserSlotController->SetMasterStateAll();
    }
    // Comes before the message below, because it may start the countdown, whose own warning then
    // takes that message's place.
    MasterAllReadyCheck();
    if (_masterKickProcess.IsRunning()) return; // that he is awaited tells the new master more
    SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription("riduvev_gameroom_change"));
}

// While the list is closed its marks stay.
void GameRoomPacketReceiver::RedrawObservers() {
    if (!_gameRoomObserverListPop->IsOpen()) return;
    // This loads the whole list again, so the marks can be removed afterwards without drawing
    // observers one by one.
    _gameRoomObserverListPop->RefreshUI();
    constexpr auto Shown = ObserverUserChangeState::ObserverAddOrRemove;
    for (int64_t user : Room().ObserverChangeState.KeysWith(Shown)) Room().ObserverChangeState.Remove(user, Shown);
}

void GameRoomPacketReceiver::CloseSlotMenu() {
    // The open menu may belong to a user who has just left his slot, so it is shut whenever the
    // users change.
    if (_gameRoomSlotUserInfoUI->IsOpen()) _gameRoomSlotUserInfoUI->SetEnableUI(/*enable=*/false);
}

void GameRoomPacketReceiver::RedrawReadyStates() {
    // The info panel is drawn again only if the player's own slot was among those marked.
    if (Redraw(_playUserSlotController, Change::ReadyState, &Slots::SetReadyState))
        _gameroomInfoUI->SetGameRoomInfoUI();
}
void GameRoomPacketReceiver::RedrawTeamColors() {
    if (Redraw(_playUserSlotController, Change::TeamColor, &Slots::SetTeamColor)) _gameroomInfoUI->SetGameRoomInfoUI();
}

void GameRoomPacketReceiver::ShowLegendCrew() {
    _gameroomInfoUI->SetGameRoomInfoUI();
    const bool isShown = TraitsOf(Room().RoomSimpleOptions.Category).IsLegendCrew;
    // In a room of another category the panel is switched off and its banner is left alone.
    _gameRoomLegendCrewUI->SetEnableUI(isShown);
    if (isShown) _gameRoomLegendCrewUI->SetBanner(Room().LegendCrewIndex);
}

void GameRoomPacketReceiver::ShowParty() {
    const GameCategory category = Room().RoomSimpleOptions.Category;
    // Both panels are set each time, so at most one is on, and going from one kind of party to the
    // other hides the first.
    _gameRoomWeddingUI->SetEnableUI(category == GameCategory::WeddingParty);
    _gameRoomLovePartyUI->SetEnableUI(category == GameCategory::LoveParty);
    if (!TraitsOf(category).IsCoupleParty) return;
    // From here on, whatever isn't a wedding is treated as the love party. A further category with
    // IsCoupleParty would need a mission and a panel of its own.
    const bool isWedding = category == GameCategory::WeddingParty;
    const PartyMission& mission = isWedding ? Room().Wedding : Room().LoveParty;
    (isWedding ? _gameRoomWeddingUI : _gameRoomLovePartyUI)
        ->SetMissionInfo(mission, GameRoomUtility::GetPartyBox(Room(), mission));
}

// ---- The start

void GameRoomPacketReceiver::MusicDownLoadAndChangeIngameScene() {
    MusicUtility::DownloadMusic(Room().IngameMusicIndex, {}, {}, {});
    // The game type is set before the scene is asked for, so the new scene finds it in place.
    NetDataManager::GameType() = GameType::RidUvev;
    SceneLoader::SceneLoad(SceneType::InGame, {.useFadeOut = false});
}

void GameRoomPacketReceiver::MasterAllReadyCheck() {
    // Someone who isn't master, or no longer is, has his countdown stopped. That is why
    // OnMasterChanged calls this whichever way the role has gone.
    if (!Room().IsMaster()) return _masterKickProcess.Stop();
    if (!Room().IsWaitingForMaster() || SceneLoader::IsOnTheWay()) return; // he reads it where he arrives
    const bool isCrew = TraitsOf(Room().RoomSimpleOptions.Category).IsLegendCrew;
    if (isCrew && !LegendCrewUtility::HasTicket(Room().LegendCrewIndex)) return; // he keeps his place while he buys it
    // The flag is set only once all the tests above have passed, so a visit that ends early
    // doesn't use up the warning. While it stays set, further packets can't start the count at 5
    // again.
    if (std::exchange(Room().IsMasterWarned, true)) return;
    SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription("riduvev_kick_play"));
    _masterKickProcess.Stop();
    _masterKickProcess = StartTask(MasterKickProcess());
}

// He who goes on waiting is put out by the servers.
Task<> GameRoomPacketReceiver::MasterKickProcess() {
    // Says 5, 4, 3, 2 and 1, a second apart, and ends a second after the 1. The loop sends nothing
    // to the server itself, and stopping the task through its handle cuts the count short.
    for (int count = 5; count > 0; --count) {
        GameRoomChat::SayForNow(ChatSystemType::master_warning_gameroom, std::to_string(count));
        co_await Wait::Seconds(1);
    }
}
