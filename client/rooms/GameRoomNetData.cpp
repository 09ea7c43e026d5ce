/*
 * Holds the room where the player is and answers questions about it. SetRoomDetail starts from an
 * empty store and creates the slots and observers; the later updates change what is already there
 * and ignore an unknown slot or user. Questions about the player himself are answered by searching
 * the slots for his user number, so they follow the store at once and nothing has to be kept in
 * step. Whether a game can start is left to RoomStart.
 */
#include "client/rooms/GameRoomNetData.h"

#include "client/login/servers/ServerInfoNetData.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/ChannelNetData.h"
#include "client/rooms/GameRoomUtility.h"
#include "client/social/voice/VoiceChatUtility.h"
#include "protocol/RoomStart.h"

using namespace Messages;

static int64_t Me() { return NetDataManager::PlayerData().UserSeq; }

// A missing condition and one whose value is 0 look the same to the caller.
int64_t PartyMission::GetMissionValue(MissionConditionType type) const {
    auto found = Conditions.find(type);
    return found == Conditions.end() ? 0 : found->second;
}

void GameRoomNetData::SetRoomDetail(const RoomDetailInfo& room) {
    // Also drops the marks and the game data of the last room, and keeps just the two reasons why
    // a player or room was removed.
    Clear();
    ConnectRoomID = room.RoomId;
    RoomSimpleOptions = room.SettingsInfo;
    RoomState = room.RoomState;
    // The channel's name is built from ConnectRoomID, so this has to follow its assignment above.
    SetVoiceChatRoomGuid(room.RoomVoiceChatGuid);
    for (const RoomUserDancer& slot : room.Dancers) AddPlaySlotData(slot);
    for (const RoomUserObserver& observer : room.Observers) AddObserverUserData(observer);
}

void GameRoomNetData::SetVoiceChatRoomGuid(const std::string& guid) {
    VoiceChatRoomGuid = guid;
    const auto& channel = NetDataManager::ChannelNetData().ConnectChannelInfo;
    // Without a channel, 0 takes the place of its id.
    VoiceChatRoomChannelName = VoiceChatUtility::GetGameRoomChannelName(
        guid, NetDataManager::ServerInfoData().CurrentConnectServerId, channel ? channel->Id : 0, ConnectRoomID);
}

// Creates a slot. One that comes twice keeps its first data.
void GameRoomNetData::AddPlaySlotData(const RoomUserDancer& slot) {
    if (!PlaySlotData.Contains(slot.SlotIndex)) PlaySlotData[slot.SlotIndex] = slot;
}
void GameRoomNetData::UpdatePlaySlotData(const RoomUserDancer& slot) {
    if (RoomUserDancer* known = PlaySlotData.Find(slot.SlotIndex)) *known = slot;
}
void GameRoomNetData::UpdatePlaySlotData(int slot, const SlotData& data) {
    if (RoomUserDancer* known = PlaySlotData.Find(slot)) known->SlotData = data;
}
void GameRoomNetData::UpdatePlaySlotUserData(int slot, const RoomUserSlotData& data) {
    RoomUserDancer* known = PlaySlotData.Find(slot);
    if (!known) return;
    // Compared before the new data overwrites the old. Getting ready or no longer being ready both
    // let the master be warned again, while a change of something else, such as the team, doesn't.
    if (known->UserSlotData.ReadyState != data.ReadyState) IsMasterWarned = false;
    known->UserSlotData = data;
}
void GameRoomNetData::UpdatePlaySlotAvatarData(int slot, const AvatarInfo& avatar) {
    if (RoomUserDancer* known = PlaySlotData.Find(slot)) known->CurrentAvatarInfo = avatar;
}
// With a couple, user 42 gets 42 as its number; without one the data is emptied and the number is
// 0. The user must therefore be in the slot before his couple is set.
void GameRoomNetData::UpdatePlaySlotCoupleData(int slot, const std::optional<RoomUserCoupleData>& couple) {
    RoomUserDancer* known = PlaySlotData.Find(slot);
    if (!known) return;
    known->UserCoupleData = couple.value_or(RoomUserCoupleData());
    // Nobody says the number of a new couple. Any will do: it only tells that there is one.
    known->CoupleInfo.CoupleSeq = couple ? known->GetUserSeq() : 0;
}
void GameRoomNetData::UpdatePlaySlotFamData(int slot, const FamSimple& fam) {
    if (RoomUserDancer* known = PlaySlotData.Find(slot)) known->UserFamInfo = fam;
}
void GameRoomNetData::UpdatePlaySlotUserInfo(int slot, const UserSimple& user) {
    if (RoomUserDancer* known = PlaySlotData.Find(slot)) known->UserInfo = user;
}
// The slot itself and its SlotData stay, as they belong to the room and not to the dancer; the
// next one is written into the same entry.
void GameRoomNetData::RemovePlaySlotUserData(int slot) {
    RoomUserDancer* known = PlaySlotData.Find(slot);
    if (!known) return;
    // Who is ready has to be counted anew without him, so an earlier warning no longer holds.
    IsMasterWarned = false;
    known->HasUserValue = false;
    known->UserInfo = {};
    known->CurrentAvatarInfo = {};
    known->UserState = DancerSlotUserState::Default;
    known->Position = {};
    known->UserSlotData = {};
    known->UserCoupleData = {};
}

const RoomUserDancer* GameRoomNetData::GetPlaySlotInfo(int slot) const { return PlaySlotData.Find(slot); }
const RoomUserDancer* GameRoomNetData::GetPlayUserSlot(int64_t userSeq) const {
    for (const auto& [index, slot] : PlaySlotData)
        if (slot.HasUser() && slot.UserInfo.UserSeq == userSeq) return &slot;
    return nullptr;
}
const RoomUserDancer* GameRoomNetData::GetMyPlayUserInfo() const { return GetPlayUserSlot(Me()); }

bool GameRoomNetData::IsPlayer() const { return GetMyPlayUserInfo() != nullptr; }
bool GameRoomNetData::IsMaster() const {
    // The first slot with a master decides. With no master among the slots, nobody is.
    for (const auto& [index, slot] : PlaySlotData)
        if (GameRoomUtility::IsMaster(slot)) return slot.UserInfo.UserSeq == Me();
    return false;
}
int GameRoomNetData::MySlotIndex() const {
    const RoomUserDancer* mine = GetMyPlayUserInfo();
    // Slots begin at 1, so -1 can't be mistaken for one.
    return mine ? mine->SlotIndex : -1;
}
std::string GameRoomNetData::MyVoiceChatAccountName() const {
    // The player either dances or watches, and each kind of entry has its own key. The slots are
    // tried first.
    if (const RoomUserDancer* mine = GetMyPlayUserInfo()) return mine->UserVioceData.UserVoiceChatKey;
    const RoomUserObserver* observer = GetObserverUserData(Me());
    return observer ? observer->UserVioceData.UserVoiceChatKey : "";
}
bool GameRoomNetData::IsEmptySlot() const {
    return std::ranges::any_of(PlaySlotData, [](const auto& slot) { return !slot.second.HasUser(); });
}
// RoomStart takes a plain list, so every slot is copied, empty ones too. That is fine for a
// question now and then, but costly if asked in a tight loop.
static std::vector<RoomUserDancer> SlotsOf(const GameRoomNetData& room) {
    std::vector<RoomUserDancer> slots;
    for (const auto& [index, slot] : room.PlaySlotData) slots.push_back(slot);
    return slots;
}
bool GameRoomNetData::IsAllReadyPlayUser() const { return RoomStart::IsEverybodyReady(SlotsOf(*this)); }
bool GameRoomNetData::IsWaitingForMaster() const {
    return RoomStart::IsWaitingForMaster(RoomSimpleOptions, SlotsOf(*this));
}

bool GameRoomNetData::IsInteractive() const {
    const RoomUserDancer* mine = GetMyPlayUserInfo();
    return mine && mine->UserState == DancerSlotUserState::Interacting;
}
// For an observer MySlotIndex is -1, and even a slot of -1 gives false, because IsInteractive
// finds no dancer.
bool GameRoomNetData::IsInteractiveSlot(int slot) const { return slot == MySlotIndex() && IsInteractive(); }

void GameRoomNetData::AddObserverUserData(const RoomUserObserver& observer) {
    if (!ObserverUserData.Contains(observer.UserSeq)) ObserverUserData[observer.UserSeq] = observer;
}
void GameRoomNetData::UpdateObserverUserData(const RoomUserObserver& observer) {
    // Updating doesn't add anybody: news of an observer who has already gone is dropped.
    if (RoomUserObserver* known = ObserverUserData.Find(observer.UserSeq)) *known = observer;
}
