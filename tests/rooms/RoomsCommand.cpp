/*
 * Adds the command that fills the hall with invented rooms. It replaces the rooms in the shared
 * data by as many as were asked for and then switches the hall to its room list. A room is made
 * from its id alone, so the same number gives the same rooms again, which helps when two pictures
 * are compared.
 */
#include "client/app/scenes/SceneBase.h"
#include "client/net/NetDataManager.h"
#include "client/rhythm/GameModeResourceUtility.h"
#include "client/rooms/ChannelNetData.h"
#include "client/rooms/RoomListNetData.h"
#include "client/rooms/hall/VizErodEvazUzidUI.h"
#include "tests/playing/Command.h"

// In the dance hall, "rooms 200" shows a channel with that many rooms: of all categories, in all states, and with some
// of the longest names. "rooms 0" shows an empty one.

static std::vector<GameCategory> AllCategories() {
    // A category counts only if it has a default game mode. MakeRoom needs that mode, and it
    // divides by the size of this list, which therefore can't be empty.
    std::vector<GameCategory> categories;
    for (const EnumValue& value : TypeOf<GameCategory>().values)
        if (const auto category = static_cast<GameCategory>(value.value);
            GameModeResourceUtility::GetGameCategoryByDefaultGameMode(category, 0) != Gamemode::None)
            categories.push_back(category);
    return categories;
}

static Messages::RoomSimpleInfo MakeRoom(int id) {
    static const char* const titles[] = {"Let's dance!", "เต้นด้วยกันทุกคืนจนกว่าจะเช้าที่ห้องนี้นะครับเพื่อน ๆ ทุกคน",
                                         "오늘 밤은 우리 모두 함께 춤춰요", "Beginners", "W"};
    static const char* const names[] = {"Mina", "กรุงเทพมหานคร", "WWWWWWWWWW", "Jun", "별빛"};
    const std::vector<GameCategory> categories = AllCategories();
    // The remainders differ from field to field, so that states, titles and categories meet in
    // many combinations. The state runs through 0, 1, 2, 0, 1, 2, 0 for ids with the remainders 0
    // to 6.
    Messages::RoomSimpleInfo room{
        .RoomId = id, .ChannelRoomState = static_cast<ChannelRoomState>(id % 7 % 3), .ObserverCount = id % 31};
    room.SettingsInfo.Category = categories[id % categories.size()];
    room.SettingsInfo.GameMode =
        (GameModeResourceUtility::GetGameCategoryByDefaultGameMode(room.SettingsInfo.Category, 0));
    room.SettingsInfo.RoomTitle = titles[id % std::size(titles)];
    // Rooms 3, 7, 11 and so on are private.
    room.SettingsInfo.AccessLevel = id % 4 == 3 ? RoomAccessLevel::Private : RoomAccessLevel::Public;
    room.SettingsInfo.TeamSetting = id % 2 ? TeamSetting::Private : TeamSetting::Team;
    room.SettingsInfo.BpmType = static_cast<BpmType>(id % 6);
    room.SettingsInfo.MusicIndex = 2;
    const bool isFull = room.ChannelRoomState == ChannelRoomState::Full;
    // A full room has six dancers, another one between one and five: with id 9 it would be 1 + 4 =
    // 5.
    for (int slot = 1; slot <= (isFull ? 6 : 1 + id % 5); ++slot) {
        Messages::RoomUserSimple dancer{.SlotIndex = static_cast<uint8_t>(slot)};
        // The numbers 1001 to 1006 come back in every room; only the names are shifted by the id.
        // In a full room slot 6 has the same name as slot 1, since there are five names.
        dancer.UserInfo.UserSeq = 1000 + slot;
        dancer.UserInfo.UserNick = names[(id + slot) % std::size(names)];
        dancer.UserInfo.UserGrade = 1 + (id + slot) % 5;
        dancer.UserInfo.Level = 3 * slot;
        dancer.UserInfo.AvatarGender = (id + slot) % 2 ? GenderType::M : GenderType::F;
        room.Dancers.push_back(dancer);
    }
    return room;
}

static const Command rooms("rooms", [](Player&, Words& words) {
    const int count = static_cast<int>(words.TakeNumber());
    ChannelNetData& channels = NetDataManager::ChannelNetData();
    // A channel that is already connected keeps its name; one is made up only where there is none.
    if (!channels.ConnectChannelInfo) channels.ConnectChannelInfo.emplace().Name = "Neon";
    // Without this the new rooms would join those of the last call or of the server. With a count
    // of 0 the loop adds nothing and the list stays empty.
    NetDataManager::RoomListNetData().ClearRoomInfo();
    for (int id = 1; id <= count; ++id) NetDataManager::RoomListNetData().AddRoomInfo(MakeRoom(id));
    // The rooms are stored before the list is switched on. The current scene must contain this
    // component, as the hall does.
    SceneBase::Current()->GetComponentInChildren<VizErodEvazUzidUI>()->SetEnableUI(RoomListSceneUIType::RoomList);
});
