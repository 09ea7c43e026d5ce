/*
 * Sends the player's wishes about channels and rooms, and writes what comes back into the shared
 * stores. An answer goes to its own handler, which also closes the battle connection or changes
 * the scene where needed. The many room notices run together in UpdateGameRoom, which turns each
 * change into a typed record; the record's type then chooses the Apply that alters the room list.
 * The screens aren't drawn from here: they find the result in the stores.
 */
#include "client/rooms/ChannelPacket.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/data/tables/ChatTables.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/ChannelNetData.h"
#include "client/rooms/GameRoomChat.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/RoomListNetData.h"
#include "client/tutorial/TutorialSenario_Dancinghall.h"
#include "client/tutorial/TutorialUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"

using namespace Messages;
using LanguageUtility::GetDescription;

ChannelPacket::ChannelPacket() : BasePacket(MAJOR::Channel) {
    Receive(&ChannelPacket::RecvEnterGameChannel, &ChannelPacket::RecvLeaveGameChannel, &ChannelPacket::RecvGetAllRooms,
            &ChannelPacket::RecvCreateGameRoom);
    // These notices have nothing in common but a ChangeInfo, and that is all RecvNTFRoomChanged
    // reads. Another notice with such a field needs no handler of its own, just its name here.
    ReceiveRoomChanges<CreateGameRoomNtf, ChannelEnterGameRoomDancerNtf, ChannelEnterGameRoomObserverNtf,
                       ChannelLeaveGameRoomDancerNtf, ChannelLeaveGameRoomObserverNtf, ChannelKickGameRoomDancerNtf,
                       ChannelKickGameRoomObserverNtf, ChannelChangeGameRoomOptionNtf,
                       ChannelGameRoomDancerToObserverNtf, ChannelGameRoomObserverToDancerNtf,
                       ChannelSetGameRoomDancerSlotStateNtf, ChannelGameRoomRemovedNtf, ChannelGameRoomPlayStartNtf,
                       ChannelGameRoomPlayEndNtf>();
}

PendingRequest ChannelPacket::RequestEnterGameChannel(int64_t userSeq, LanguageType languageType, int channelID,
                                                      bool isFollow) {
    return RequestPacket(EnterGameChannelReq{
        .UserSeq = userSeq, .Language = languageType, .ChannelId = channelID, .IsFollow = isFollow});
}
PendingRequest ChannelPacket::RequestLeaveGameChannel() { return RequestPacket(LeaveGameChannelReq()); }
PendingRequest ChannelPacket::RequestGetAllRooms() { return RequestPacket(GetAllRoomsReq()); }
PendingRequest ChannelPacket::RequestCreateGameRoom(RoomSettingOptions option, const std::string& accessSecurityCode) {
    // Index 0 means a random stage, whatever the caller has put into StageRandom: 0 makes it true,
    // 7 makes it false. It has to happen before the option is moved into the request.
    option.StageRandom = option.StageIndex == 0;
    return RequestChange(CreateGameRoomReq{.Option = std::move(option), .AccessCode = accessSecurityCode},
                         {.closesOnTimeout = true});
}

// Forgets the channel and its rooms on this side alone. Closing the connection is left to
// Disconnect, because a refused leave must do the first without the second.
static void LeaveChannel() {
    NetDataManager::ChannelNetData().ConnectChannelInfo.reset();
    NetDataManager::RoomListNetData().ClearRoomInfo();
}
static void Disconnect() { NetworkUtility::RemoveAndDisConnectService(NetServiceType::Battle, ProtocolType::Tcp); }
// Emptied first, so that rooms missing from the new list don't linger from the old one.
static void ShowRooms(const std::vector<RoomSimpleInfo>& rooms) {
    NetDataManager::RoomListNetData().ClearRoomInfo();
    for (const RoomSimpleInfo& room : rooms) NetDataManager::RoomListNetData().AddRoomInfo(room);
}

// A refusal brings the channels as well: the player chooses another one.
void ChannelPacket::RecvEnterGameChannel(EnterGameChannelResult result, const EnterGameChannelRes& data) {
    NetDataManager::ChannelNetData().SetChannelData(data.ChannelInfos);
    if (result != EnterGameChannelResult::Success) {
        if (result == EnterGameChannelResult::IsFull)
            SnackMessageUtility::SetSnackMessage(GetDescription("riduvev_error_channel_full"));
        else if (result == EnterGameChannelResult::NoChannel)
            SnackMessageUtility::SetSnackMessage(GetDescription("riduvev_error_channel"));
        else
            MessageBoxUtility::MessageBoxConfirm(
                LanguageUtility::GetDescriptionFormat("fail_connect_channel", ResultNumber(result)));
        // The battle server was connected before the request, so a refusal has to undo that too.
        // Without it the player would stay connected to a server in whose channels he has no
        // place.
        LeaveChannel();
        return Disconnect();
    }
    // The key comes with this answer and belongs to the battle connection, so it is set only after
    // the refusals have returned.
    NetworkUtility::SetEncryptKey(NetServiceType::Battle, data.EncryptKey);
    // GetRecommandChannelID leaves this channel out, and SetVoiceChatRoomGuid puts its id into the
    // voice channel's name, so it has to be known before a room is entered.
    NetDataManager::ChannelNetData().ConnectChannelInfo = data.Channel;
    ShowRooms(data.Rooms);
}

// The channel is forgotten whatever the result, but the connection is closed only on success.
void ChannelPacket::RecvLeaveGameChannel(int result, const LeaveGameChannelRes&) {
    LeaveChannel();
    if (!Succeeded(result)) return NetworkUtility::RecvPacketResultError(CHANNEL_MINOR::LeaveGameChannel, result);
    Disconnect();
}

void ChannelPacket::RecvGetAllRooms(int result, const GetAllRoomsRes& data) {
    ShowRooms(data.Rooms);
    if (!Succeeded(result)) NetworkUtility::RecvPacketResultError(CHANNEL_MINOR::GetAllRooms, result);
}

void ChannelPacket::RecvCreateGameRoom(CreateGameRoomResult result, const CreateGameRoomRes& data) {
    if (result != CreateGameRoomResult::Success)
        return NetworkUtility::ShowRefusal(CHANNEL_MINOR::CreateGameRoom, result,
                                           {{CreateGameRoomResult::TooManyRooms, "riduvev_error_gameroom_full"}});
    // SetRoomDetail clears the whole store before it fills it, so the access code has to come
    // after it. SetUsers comes later still, as it reads the dancers and observers stored here.
    NetDataManager::GameRoomNetData().SetRoomDetail(data.RoomDetail);
    NetDataManager::GameRoomNetData().AccessSecurityCode = data.AccessCode;
    GameRoomChat::SetUsers();
    GameRoomChat::SaySystemLine(ChatSystemType::entrance_gameroom, NetDataManager::PlayerData().NickName);
    if (TutorialUtility::HasTutorial(TutorialType::Dancinghall, /*checkPlay=*/true))
        TutorialUtility::GetTutorial<TutorialSenario_Dancinghall>(TutorialType::Dancinghall)
            ->PopGameRoomConfirmBtnSucc = true;
    // Comes last, so that the new scene finds the room and its chat already filled.
    SceneLoader::SceneLoad(SceneType::ZivOzozEzudUvud);
}

// ---- What changes in the list

static RoomListNetData& Rooms() { return NetDataManager::RoomListNetData(); }

// One overload for each type named in UpdateGameRoom. A type added there without its Apply doesn't
// compile.
static void Apply(const OnChannelRoomAdded& change) { Rooms().AddRoomInfo(change.Room); }
static void Apply(const OnChannelRoomRemoved& change) { Rooms().RemoveRoomInfo(change.RoomId); }
static void Apply(const OnChannelRoomOptionChanged& change) {
    Rooms().ChangeRoomSimpleOptions(change.RoomId, change.Options);
}
static void Apply(const OnChannelDancerSlotUserAdded& change) { Rooms().AddRoomDancer(change.RoomId, change.User); }
static void Apply(const OnChannelDancerSlotUserRemoved& change) {
    Rooms().RemoveRoomDancer(change.RoomId, change.DancerUserSeq);
}
static void Apply(const OnObserverCountChanged& change) {
    Rooms().ChangeObserverCount(change.RoomId, change.ObserverCount);
}
static void Apply(const OnChannelRoomStateChanged& change) {
    Rooms().ChangeRoomChannelState(change.RoomId, change.ChannelRoomState);
}

// Changes are applied in the order in which they came, since a later one may concern a room that
// an earlier one has added.
void ChannelPacket::UpdateGameRoom(const ChannelRoomChangeInfo& changeInfo) {
    for (const ChannelRoomChangeData& change : changeInfo.Changes)
        ReadChange<OnChannelRoomAdded, OnChannelRoomRemoved, OnChannelRoomOptionChanged, OnChannelDancerSlotUserAdded,
                   OnChannelDancerSlotUserRemoved, OnObserverCountChanged, OnChannelRoomStateChanged>(
            change, [](const auto& record) { Apply(record); });
}
