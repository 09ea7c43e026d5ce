/*
 * Applies the server's changes to the room where the player is. Each change is read as a typed
 * record, and the record's type chooses the Apply that writes it to the room's store. Most of them
 * then mark the slot or observer for redrawing, and those about people also keep the chat's users
 * up to date. The notice that brought the records matters as well: the same record can mean that
 * somebody came from outside or that he only changed places. The changes of couples and fams take
 * a path of their own, without the notice.
 */
#include "client/rooms/GameRoomChanges.h"

#include "client/app/GameManager.h"
#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneControllManager.h"
#include "client/data/tables/ChatTables.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/GameRoomChat.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/social/chat/ChatNetData.h"
#include "client/ui/messages/SnackMessageUtility.h"

using namespace Messages;
using Change = PlayerUserChangeState;

static GameRoomNetData& Room() { return NetDataManager::GameRoomNetData(); }
static void Mark(int slot, Change change) { Room().PlayerChangeState.Add(slot, change); }

// Somebody has come from outside or leaves the room, rather than changing places in it.
static void Greet(const UserSimple& user) {
    // He joins the chat's users first, so he is among them when the line about him appears.
    GameRoomChat::AddUser(user);
    GameRoomChat::SaySystemLine(ChatSystemType::entrance_gameroom, user.UserNick);
}
// The user given here usually lies in the room's store, so this has to run before his slot or
// entry there is emptied.
static void TakeLeave(const UserSimple& user) {
    GameRoomChat::SaySystemLine(ChatSystemType::exit_gameroom, user.UserNick);
    GameRoomChat::RemoveUser(user.UserSeq);
}

// ---- The room

static void Apply(GAMEROOM_MINOR, const OnRoomOptionChanged& change) {
    Room().RoomSimpleOptions = change.Options;
    // Said only in the scene that RecvCreateGameRoom also leads to. Elsewhere the options change
    // silently.
    if (GameManager::SceneCtr().CurrentScene() == SceneType::ZivOzozEzudUvud)
        SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription("gameroom_option_change"));
}

// An observer who becomes a dancer also fills a slot, but under another notice, so he isn't
// greeted a second time.
static void Apply(GAMEROOM_MINOR notice, const OnDancerSlotUserAdded& change) {
    Room().UpdatePlaySlotData(change.User);
    Mark(change.User.SlotIndex, Change::PlayerAddOrRemove);
    if (notice == GAMEROOM_MINOR::NTFEnterGameRoomDancer) Greet(change.User.UserInfo);
}

static void Apply(GAMEROOM_MINOR notice, const OnDancerSlotUserRemoved& change) {
    const bool isOut =
        notice == GAMEROOM_MINOR::NTFLeaveGameRoomDancer || notice == GAMEROOM_MINOR::NTFKickGameRoomDancer;
    // Looked up before RemovePlaySlotUserData, which blanks the name and the user's number that
    // TakeLeave needs.
    const RoomUserDancer* slot = Room().GetPlaySlotInfo(change.DancerSlotIndex);
    if (isOut && slot && slot->HasUser()) TakeLeave(slot->UserInfo);
    Room().RemovePlaySlotUserData(change.DancerSlotIndex);
    Mark(change.DancerSlotIndex, Change::PlayerAddOrRemove);
}

static void Apply(GAMEROOM_MINOR notice, const OnDancerSlotDataChanged& change) {
    Room().UpdatePlaySlotData(change.Index, change.SlotData);
    // Under other notices the slot's data is stored without a mark.
    if (notice == GAMEROOM_MINOR::NTFSetGameRoomDancerSlotState) Mark(change.Index, Change::SlotState);
}

static void Apply(GAMEROOM_MINOR, const OnDancerSlotUserDataChanged& change) {
    Room().UpdatePlaySlotUserData(change.Index, change.UserSlotData);
    // The record doesn't say which part is new, so all three are marked. On a slot without marks
    // that makes 16 + 8 + 4 = 28.
    for (Change part : {Change::TeamColor, Change::ReadyState, Change::Master}) Mark(change.Index, part);
}

static void Apply(GAMEROOM_MINOR, const OnDancerSlotUserAvatarChanged& change) {
    Room().UpdatePlaySlotAvatarData(change.Index, change.Avatar);
    Mark(change.Index, Change::Avatar);
}

static void Apply(GAMEROOM_MINOR notice, const OnObserverAdded& change) {
    if (notice == GAMEROOM_MINOR::NTFEnterGameRoomObserver) Greet(change.Observer);
    Room().AddObserverUserData(change.Observer);
    Room().ObserverChangeState.Add(change.Observer.UserSeq, ObserverUserChangeState::ObserverAddOrRemove);
}

// The farewell needs the entry, so it comes before the removal. The mark at the end is flipped
// rather than set: an observer still waiting to be drawn goes from 1 to 0 and is skipped, while
// one already drawn goes from 0 to 1, so the screen learns that he has gone.
static void Apply(GAMEROOM_MINOR notice, const OnObserverRemoved& change) {
    const bool isOut =
        notice == GAMEROOM_MINOR::NTFLeaveGameRoomObserver || notice == GAMEROOM_MINOR::NTFKickGameRoomObserver;
    const RoomUserObserver* observer = Room().GetObserverUserData(change.UserSeq);
    if (isOut && observer) TakeLeave(*observer);
    Room().RemoveObserverData(change.UserSeq);
    // Who was never drawn needn't be drawn again.
    Room().ObserverChangeState.Remove(change.UserSeq, ObserverUserChangeState::ObserverAddOrRemove);
}

static void Apply(GAMEROOM_MINOR, const OnRoomStateChanged& change) { Room().RoomState = change.RoomState; }

static void Apply(GAMEROOM_MINOR, const OnDancerSlotUserInfoChanged& change) {
    Room().UpdatePlaySlotUserInfo(change.Index, change.UserInfo);
    Mark(change.Index, Change::UserInfo);
    // The chat keeps its own copy of his name, level and profile, so it has to be told separately.
    GameRoomChat::ChangeUser(change.UserInfo);
}

static void Apply(GAMEROOM_MINOR, const OnObserverUserInfoChanged& change) {
    Room().UpdateObserverUserData(change.Observer);
    Room().ObserverChangeState.Add(change.UserSeq, ObserverUserChangeState::ObserverUserInfo);
    GameRoomChat::ChangeUser(change.Observer);
}

// Order matters: a later record may build on what an earlier one has stored. A new kind of record
// needs its type in this list and an Apply that takes the notice.
void GameRoomChanges::SetChangeGameRoomData(GAMEROOM_MINOR notice, const std::vector<RoomChangeData>& changes) {
    for (const RoomChangeData& change : changes)
        ReadChange<OnRoomOptionChanged, OnDancerSlotUserAdded, OnDancerSlotUserRemoved, OnDancerSlotDataChanged,
                   OnDancerSlotUserDataChanged, OnDancerSlotUserAvatarChanged, OnObserverAdded, OnObserverRemoved,
                   OnRoomStateChanged, OnDancerSlotUserInfoChanged, OnObserverUserInfoChanged>(
            change, [notice](const auto& record) { Apply(notice, record); });
}

// ---- A dancer's couple and fam

static void SetCouple(int slot, const std::optional<RoomUserCoupleData>& couple) {
    Room().UpdatePlaySlotCoupleData(slot, couple);
    Mark(slot, Change::Couple);
}
static void SetFam(int slot, const FamSimple& fam) {
    Room().UpdatePlaySlotFamData(slot, fam);
    Mark(slot, Change::Fam);
}

static void Apply(const OnDancerCoupleAccepted& change) { SetCouple(change.Index, change.UserCoupleData); }
static void Apply(const OnDancerCoupleChanged& change) { SetCouple(change.Index, change.UserCoupleData); }

// The end of a couple in some slot may also be the end of the player's own. If he is user 10 and
// his partner is 20, a record for the slot of either clears his couple and closes the couple's
// chat; one for the slot of user 30 changes just that slot.
static void Apply(const OnDancerCoupleRemoved& change) {
    SetCouple(change.Index, std::nullopt);
    const RoomUserDancer* slot = Room().GetPlaySlotInfo(change.Index);
    PlayerInfo& me = NetDataManager::PlayerData();
    // Without a dancer in the slot nobody can be compared with the player.
    if (!slot || !slot->HasUser()) return;
    // The partner is asked for while the player's couple is still known; Clear below forgets it.
    if (slot->GetUserSeq() != me.UserSeq && !me.Couple.IsPartner(slot->GetUserSeq())) return;
    me.Couple.Clear();
    ChatNetData& chats = NetDataManager::ChatNetData();
    chats.RemoveChatRoom(chats.CoupleChatRoomSeq(), /*isSendRemoveEvent=*/true);
}

static void Apply(const OnDancerFamJoined& change) { SetFam(change.Index, change.FamSimpleData); }
static void Apply(const OnDancerFamInfoChanged& change) { SetFam(change.Index, change.FamSimpleData); }
// An empty FamSimple stands for no fam.
static void Apply(const OnDancerFamRemoved& change) { SetFam(change.Index, {}); }

void GameRoomChanges::SetChangeRoomUserChangeData(const std::vector<RoomUserChangeData>& changes) {
    for (const RoomUserChangeData& change : changes)
        ReadChange<OnDancerCoupleAccepted, OnDancerCoupleChanged, OnDancerCoupleRemoved, OnDancerFamJoined,
                   OnDancerFamInfoChanged, OnDancerFamRemoved>(change, [](const auto& record) { Apply(record); });
}
