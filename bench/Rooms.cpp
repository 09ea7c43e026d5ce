// A channel with 1,000 rooms: what a notice about one of them costs the open list, without drawing.
#include "bench/Bench.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/rooms/RoomListNetData.h"
#include "client/rooms/hall/RoomListScrollController.h"
#include "client/rooms/hall/RoomListScrollItem.h"
#include "engine/app/Engine.h"
#include "engine/scene/ObjectTemplate.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Layouts.h"
#include "protocol/Channel.h"
#include "protocol/PacketHeaderTable.h"

using namespace Messages;

// The category has to be the one main puts into the list's filter.
static RoomSimpleInfo Room(int id) {
    RoomSimpleInfo room{.RoomId = id,
                        .SettingsInfo = {.Category = GameCategory::DanceBattle,
                                         .GameMode = Gamemode::A_dancebattle_4key_easy,
                                         .RoomTitle = "Room " + std::to_string(id)}};
    for (uint8_t slot = 1; slot <= 4; ++slot) {
        room.Dancers.push_back({.SlotIndex = slot});
        // Unique over all rooms, as slots stay below 10: slot 3 of room 12 becomes 123.
        room.Dancers.back().UserInfo.UserSeq = 10 * id + slot;
        room.Dancers.back().UserInfo.UserNick = "Dancer";
    }
    return room;
}

// The notice as it comes from the connection, until the list has taken it in.
template <class Ntf> static void Hear(const auto&... changes) {
    // Starts behind the connection with a finished record, so neither deciphering nor parsing is
    // part of the measured time.
    PacketManager::Instance().OnRecv(PacketHeaderTable::GetHeaderData(TypeOf<Ntf>())->Header, 0,
                                     AnyValue::Of(Ntf{.ChangeInfo = ChangesOf<ChannelRoomChangeInfo>(changes...)}));
}

int main() {
    constexpr int count = 1000;
    Engine::Start({.title = "bench", .hasWindow = false});
    for (const char* part : {"App/GameManager", "App/Cameras"}) Instantiate(*ObjectTemplate::Load(part));
    SceneObject& canvas = SceneObject::CreateRect("Canvas");
    canvas.AddComponent<Canvas>();
    SceneObject& window = Instantiate(*ObjectTemplate::Load("Hall/RoomList"), &canvas);
    RoomListNetData& rooms = NetDataManager::RoomListNetData();
    // All rooms are in the data before LoadData is called, so filling the list isn't part of
    // either measurement.
    for (int id = 1; id <= count; ++id) rooms.AddRoomInfo(Room(id));
    rooms.FilterGameCategoryList = {GameCategory::DanceBattle};
    auto& list = *window.GetComponentInChildren<RoomListScrollController>(/*withInactive=*/true);
    list.SetChannelConnectedUI(true);
    list.LoadData(/*isSorting=*/true, /*scrollInit=*/true);
    Engine::Step(0.01);
    // With no items on show, the times below would be those of an empty list and look excellent.
    if (!window.GetComponentInChildren<RoomListScrollItem>()) throw std::logic_error("no rooms are shown");

    const double one = Bench::Measure([&] {
        Hear<ChannelLeaveGameRoomObserverNtf>(OnObserverCountChanged{.RoomId = 1, .ObserverCount = 3});
        // Lays the list out within the measured time; otherwise that work would wait for a frame
        // that never comes here.
        Layouts::Refresh(list);
    });
    Bench::PrintTime("a notice about one of 1,000 rooms", one, 0.002);

    // The highest id given so far. The first turn removes room 1000 - 1000 + 1 = 1 and adds 1001,
    // the second removes 2 and adds 1002. So each turn takes away the oldest room, and the number
    // stays at 1,000 however often Measure repeats it.
    int next = count;
    const double rebuilt = Bench::Measure([&] {
        Hear<ChannelGameRoomRemovedNtf>(OnChannelRoomRemoved{.RoomId = next - count + 1});
        ++next;
        Hear<CreateGameRoomNtf>(OnChannelRoomAdded{.Room = Room(next)});
        Layouts::Refresh(list);
    });
    // Each turn hears two notices but refreshes the layout once, so this is the mean cost of a
    // notice when two share a refresh.
    Bench::PrintTime("one that goes and one that comes", rebuilt / 2, 0.002);
    Engine::Shutdown();
}
