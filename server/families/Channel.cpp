/*
 * Answers a player's requests about channels and the game rooms in them. DanceHall knows where a
 * player is and GameRooms holds the rooms; nothing is kept here. RoomsOf lists a channel's rooms
 * both on entry and when the list is asked for later. CreateRoom checks the player's place and the
 * total before GameRooms makes the room, then notifies the channel and announces the opening.
 */
#include "protocol/Channel.h"

#include "server/Answers.h"
#include "server/GameRooms.h"

using namespace Messages;

namespace {

constexpr int MostRooms = 100; // in all channels

std::vector<RoomSimpleInfo> RoomsOf(const World& world, int channelId) {
    std::vector<RoomSimpleInfo> rooms;
    for (const auto& [id, room] : GameRooms::All(world))
        if (room.Channel == channelId) rooms.push_back(GameRooms::SimpleInfoOf(room));
    return rooms;
}

void EnterChannel(Caller& caller, const EnterGameChannelReq& request, EnterGameChannelRes& answer) {
    answer.EncryptKey = caller.Connect(request.UserSeq);
    // The outcome is stored in caller.Result, so the answer is filled even after a refusal. The
    // rooms are read from where he stands after this call, not from request.ChannelId.
    caller.Result = ResultNumber(DanceHall::EnterChannel(caller, request.ChannelId));
    answer.Rooms = RoomsOf(caller.World, DanceHall::PlaceOf(caller.World, caller.UserSeq).Channel);
    answer.ChannelInfos = DanceHall::Channels(caller);
    for (const ChannelSimpleInfo& channel : answer.ChannelInfos)
        if (channel.Id == request.ChannelId) answer.Channel = channel;
}

void LeaveChannel(Caller& caller, const LeaveGameChannelReq&, LeaveGameChannelRes&) { DanceHall::LeaveChannel(caller); }

void AllRooms(Caller& caller, const GetAllRoomsReq&, GetAllRoomsRes& answer) {
    answer.Rooms = RoomsOf(caller.World, DanceHall::PlaceOf(caller.World, caller.Account().UserSeq()).Channel);
}

void CreateRoom(Caller& caller, const CreateGameRoomReq& request, CreateGameRoomRes& answer) {
    const HallPlace& place = DanceHall::PlaceOf(caller.World, caller.Account().UserSeq());
    Require(place.Channel != 0 && place.Room == 0, ResultCode::InvalidParameter);
    // The total counts every channel: with 99 rooms open one more is made, with 100 the request is
    // refused.
    Require(GameRooms::All(caller.World).size() < MostRooms, CreateGameRoomResult::TooManyRooms);
    const GameRoom& room = GameRooms::Make(caller, request.Option, request.AccessCode);
    answer.RoomDetail = GameRooms::DetailInfoOf(room);
    answer.AccessCode = room.AccessCode;
    GameRooms::NotifyChannel<CreateGameRoomNtf>(caller, room,
                                                OnChannelRoomAdded{.Room = GameRooms::SimpleInfoOf(room)});
    caller.Announce(GameRoomOpened{room.Id});
}

} // namespace

static const Answers answers(&EnterChannel, &LeaveChannel, &AllRooms, &CreateRoom);
