/*
 * Fills the room store with a believable waiting room, so that screens can be tested without
 * servers. Enter clears the store, writes the options, then fills each slot and the observers from
 * rows of the NPC table. The player's own slot keeps its row's grade and level but takes his
 * number, nick, gender and clothes, so his data must be in the store before.
 */
#include "tests/rooms/room/SampleRoom.h"

#include "client/base/CommonUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/NpcUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/ChannelNetData.h"
#include "client/rooms/GameRoomNetData.h"
#include "tests/playing/Opener.h"

using namespace Messages;

static UserSimple Person(const NpcCSVData& row) {
    UserSimple user;
    user.UserSeq = 5000 + row.Index;
    user.UserNick = row.NpcName();
    user.UserGrade = row.DancerGrade;
    user.AvatarGender = row.Gender;
    user.Level = row.Level;
    return user;
}

static AvatarInfo Outfit(const EquipAvatarInfo& worn) {
    AvatarInfo outfit;
    outfit.AvatarSkinColor = CommonUtility::ColorToStringRGB(worn.SkinColor);
    for (const auto& part : worn.EquipParts)
        outfit.AvatarEquips.Parts.push_back({.CostumeId = part->costumeIndex, .DecoId = part->decoIndex});
    return outfit;
}

static RoomUserDancer Dancer(int slot, bool isPlayer) {
    const PlayerInfo& player = NetDataManager::PlayerData();
    const NpcCSVData& row = *NpcUtility::GetNpcTableData(slot);
    RoomUserDancer dancer;
    dancer.SlotIndex = slot;
    dancer.HasUserValue = true;
    dancer.UserInfo = Person(row);
    dancer.CurrentAvatarInfo = Outfit(isPlayer ? player.EquipAvatar : NpcUtility::GetAvatarInfo(row));
    if (isPlayer) {
        dancer.UserInfo.UserSeq = player.UserSeq;
        dancer.UserInfo.UserNick = player.NickName;
        dancer.UserInfo.AvatarGender = player.Gender;
    }
    // Slots 3 and 4 are a couple and slots 2 and 3 share a fam, so slot 3 shows both at once.
    if (slot == 3 || slot == 4) dancer.CoupleInfo.CoupleSeq = 9;
    if (slot == 2 || slot == 3) dancer.UserFamInfo = {{.FamSeq = 3}, "Night Owls"};
    // Odd slots are not ready and even ones are, so the player's slot also decides which step he
    // sees.
    dancer.UserSlotData = {.ReadyState = slot % 2 ? ReadyState::Non_Ready : ReadyState::Ready,
                           .UserPermissions =
                               slot == 1 ? GameRoomUserPermissions::Master : GameRoomUserPermissions::Dancer};
    return dancer;
}

void SampleRoom::Enter() const {
    GameRoomNetData& room = NetDataManager::GameRoomNetData();
    room.Clear();
    room.ConnectRoomID = 12;
    room.RoomState = RoomState::Waiting;
    room.RoomSimpleOptions = {.Category = category,
                              .GameMode = Gamemode::A_dancebattle_2key_normal,
                              .RoomTitle = "Dance until the sun comes up",

                              .TeamSetting = teamSetting,
                              .MusicIndex = 2};
    for (int slot = 1; slot <= slots; ++slot) {
        RoomUserDancer dancer = slot <= dancers ? Dancer(slot, slot == playerSlot) : RoomUserDancer{};
        dancer.SlotIndex = slot;
        // The first slot after the dancers stays free and those behind it are locked: with 3
        // dancers, slot 4 is free, 5 and 6 are locked.
        if (slot > dancers + 1) dancer.SlotData.State = RoomSlotFlags::Locked;
        // Two neighbours share a colour: slots 1 and 2 get 1, slots 3 and 4 get 2, slots 5 and 6
        // get 3.
        if (teamSetting == TeamSetting::Team)
            dancer.UserSlotData.TeamColor = static_cast<TeamColor>((slot - 1) / 2 + 1);
        room.PlaySlotData[slot] = dancer;
    }
    for (int i = 1; i <= observers; ++i) {
        RoomUserObserver observer;
        // Rows from 7 on, so nobody watches who also dances in the six usual slots. The cast fills
        // only the UserSimple part of the observer.
        static_cast<UserSimple&>(observer) = Person(*NpcUtility::GetNpcTableData(6 + i));
        room.ObserverUserData[observer.UserSeq] = observer;
    }
}
