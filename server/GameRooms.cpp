/*
 * Keeps the rooms of the dance hall from their making to their end. They lie in one common list by
 * id, while each user's HallPlace names the room he is in; the two have to agree, so Sit and Watch
 * set the place, and StandUp and Close clear it. Changes are made to the room first and then told
 * twice: to those inside, and in shorter form to the channel. Leaving and being kicked both go
 * through TakeOut, which may pass on the mastership or close the room. WatchMaster sets a timer
 * that ends in Kick.
 */
#include "server/GameRooms.h"

#include "client/data/tables/NpcTables.h"
#include "engine/core/Text.h"
#include "protocol/GameCategories.h"
#include "protocol/Limits.h"
#include "protocol/RoomStart.h"
#include "server/Contacts.h"
#include "server/Fams.h"
#include "server/GameStart.h"

using namespace Messages;

namespace {

struct GameRoomList {
    RECORD(GameRoomList)
    std::map<int, GameRoom> Rooms; // by their ids
};
DESCRIBE(GameRoomList)

std::map<int, GameRoom>& Rooms(Caller& caller) { return caller.World.Common<GameRoomList>().Rooms; }

// Playing goes before full. A room whose empty slots are all locked counts as Full, too.
ChannelRoomState StateOf(const GameRoom& room) {
    if (room.IsPlaying) return ChannelRoomState::Playing;
    return room.FreeSlot() ? ChannelRoomState::Waiting : ChannelRoomState::Full;
}

} // namespace

// ---- A room

RoomUserDancer* GameRoom::Slot(int index) {
    // Goes by SlotIndex, which begins at 1, and not by the position in Dancers.
    auto slot = std::ranges::find(Dancers, index, &RoomUserDancer::SlotIndex);
    return slot == Dancers.end() ? nullptr : &*slot;
}
template <class F> static const RoomUserDancer* First(const GameRoom& room, F isWanted) {
    auto slot = std::ranges::find_if(room.Dancers, isWanted);
    return slot == room.Dancers.end() ? nullptr : &*slot;
}
// Null for somebody who only watches; TakeOut and StandUp tell dancers from observers by this.
const RoomUserDancer* GameRoom::SlotOf(int64_t userSeq) const {
    return First(*this, [=](const RoomUserDancer& slot) { return slot.HasUser() && slot.GetUserSeq() == userSeq; });
}
// The room has no separate note of its master: he is the one seated with the right to change its
// settings. Null as soon as he has stood up, by which StandUp sees that another one is needed.
const RoomUserDancer* GameRoom::Master() const {
    return First(*this, [](const RoomUserDancer& slot) {
        return slot.HasUser() &&
               HasFlag(slot.UserSlotData.UserPermissions, GameRoomUserPermissions::EnableRoomSettings);
    });
}
const RoomUserDancer* GameRoom::FreeSlot() const {
    return First(*this, [](const RoomUserDancer& slot) {
        return !slot.HasUser() && !HasFlag(slot.SlotData.State, RoomSlotFlags::Locked);
    });
}
std::vector<int64_t> GameRoom::DancingUsers() const {
    std::vector<int64_t> users;
    for (const RoomUserDancer& slot : Dancers)
        if (slot.HasUser()) users.push_back(slot.GetUserSeq());
    return users;
}
std::vector<int64_t> GameRoom::Users() const {
    std::vector<int64_t> users = DancingUsers();
    for (const RoomUserObserver& observer : Observers) users.push_back(observer.UserSeq);
    return users;
}

// ---- The rooms

const std::map<int, GameRoom>& GameRooms::All(const World& world) { return world.Common<GameRoomList>().Rooms; }
const GameRoom* GameRooms::Find(const World& world, int roomId) {
    auto found = All(world).find(roomId);
    return found == All(world).end() ? nullptr : &found->second;
}
GameRoom* GameRooms::Find(Caller& caller, int roomId) {
    return All(caller.World).contains(roomId) ? &Rooms(caller).at(roomId) : nullptr; // to change one costs a copy
}
GameRoom& GameRooms::Of(Caller& caller) {
    // Whoever is in no room has the place 0, which no room has, and is refused.
    GameRoom* room = Find(caller, DanceHall::PlaceOf(caller.World, caller.UserSeq).Room);
    Require(room, ResultCode::NotFound);
    return *room;
}

GameRoom& GameRooms::WaitingRoom(Caller& caller) {
    GameRoom& room = Of(caller);
    Require(!room.IsPlaying, ResultCode::InvalidParameter);
    return room;
}
GameRoom& GameRooms::RoomOfMaster(Caller& caller, Refusal otherwise) {
    // The state is checked before the rank, so that during a game even the master gets
    // InvalidParameter and not `otherwise`.
    GameRoom& room = WaitingRoom(caller);
    Require(room.IsMaster(caller.UserSeq), otherwise);
    return room;
}
RoomUserDancer& GameRooms::MySlot(const Caller& caller, GameRoom& room) {
    // SlotOf gives a slot only for reading, so its index is used to get the same one for changing.
    // Somebody who watches has none and is refused.
    const RoomUserDancer* mine = room.SlotOf(caller.UserSeq);
    Require(mine, ResultCode::InvalidParameter);
    return *room.Slot(mine->SlotIndex);
}

OnDancerSlotUserDataChanged GameRooms::DataChange(const RoomUserDancer& slot) {
    return {.Index = slot.SlotIndex, .UserSlotData = slot.UserSlotData};
}
OnChannelRoomStateChanged GameRooms::StateChange(const GameRoom& room) {
    return {.RoomId = room.Id, .ChannelRoomState = StateOf(room)};
}
OnObserverCountChanged GameRooms::ObserverChange(const GameRoom& room) {
    return {.RoomId = room.Id, .ObserverCount = static_cast<uint8_t>(room.Observers.size())};
}

RoomSimpleInfo GameRooms::SimpleInfoOf(const GameRoom& room) {
    RoomSimpleInfo info{.RoomId = room.Id,
                        .ChannelRoomState = StateOf(room),
                        .ObserverCount = static_cast<int>(room.Observers.size()),
                        .SettingsInfo = room.Options};
    // Here only the taken slots are listed; DetailInfoOf gives the empty ones as well, with their
    // locks.
    for (const RoomUserDancer& slot : room.Dancers)
        if (slot.HasUser()) info.Dancers.push_back({.SlotIndex = slot.SlotIndex, .UserInfo = slot.UserInfo});
    return info;
}

// Those inside hear only whether the game runs; Full is a matter for the channel.
static RoomState StateInside(const GameRoom& room) { return room.IsPlaying ? RoomState::Playing : RoomState::Waiting; }

RoomDetailInfo GameRooms::DetailInfoOf(const GameRoom& room) {
    return {.RoomId = room.Id,
            .RoomState = StateInside(room),
            .Dancers = room.Dancers,
            .Observers = room.Observers,
            .SettingsInfo = room.Options,
            .RoomVoiceChatGuid = room.VoiceChatGuid};
}

// ---- Options

static std::ptrdiff_t CountOthers(const GameRoom& room, const RoomUserDancer& dancer, TeamColor color) {
    // His own slot is left out, so that the colour he may have already doesn't sway the choice.
    return std::ranges::count_if(room.Dancers, [&](const RoomUserDancer& slot) {
        return slot.HasUser() && slot.SlotIndex != dancer.SlotIndex && slot.UserSlotData.TeamColor == color;
    });
}

// Of somebody who dances alone and with whom a couple of a man and a woman would come about. Who is the fourth or the
// sixth takes anybody who is alone, or both would stay so. None if there is nobody.
static TeamColor ColorOfPartner(const GameRoom& room, const RoomUserDancer& dancer) {
    // Somebody is alone when his colour counts exactly 1. The first such one of the other gender
    // wins at once; one of the same gender is only remembered.
    TeamColor anybody = TeamColor::None;
    int others = 0;
    for (const RoomUserDancer& other : room.Dancers) {
        const TeamColor color = other.UserSlotData.TeamColor;
        if (!other.HasUser() || other.SlotIndex == dancer.SlotIndex || color == TeamColor::None) continue;
        ++others;
        if (CountOthers(room, dancer, color) != 1) continue;
        if (other.UserInfo.AvatarGender != dancer.UserInfo.AvatarGender) return color;
        anybody = color;
    }
    // With 3 or 5 others he is the fourth or sixth. Say BLUE has its couple and RED a single man:
    // another man gets RED. With 1 other, the second man gets None here, and BestTeam puts him
    // into the other colour.
    return others > 1 && others % 2 == 1 ? anybody : TeamColor::None;
}

TeamColor GameRooms::BestTeam(const GameRoom& room, const RoomUserDancer& dancer) {
    if (room.IsOneTeam()) return TeamColor::RED;
    if (!room.IsTeamGame()) return TeamColor::None;
    const auto blue = CountOthers(room, dancer, TeamColor::BLUE), red = CountOthers(room, dancer, TeamColor::RED);
    // Looks for a partner before it opens GREEN. With 2 in BLUE and 2 in RED the fifth gets GREEN;
    // the sixth then finds him alone there and joins him.
    if (room.IsForCouples()) {
        if (const TeamColor partner = ColorOfPartner(room, dancer); partner != TeamColor::None) return partner;
        if (blue > 1 && red > 1) return TeamColor::GREEN; // for a third couple
    }
    // The smaller team gets him, and BLUE when they are equal: 2 against 1 gives RED.
    return blue <= red ? TeamColor::BLUE : TeamColor::RED;
}

// For all who are there. For couples a man and a woman choose in turn: each finds the one before him.
static void FindTeams(GameRoom& room) {
    // The first man and the first woman have turn 0, the second ones turn 1. Men A and B and women
    // C and D thus choose as A, C, B, D: A takes BLUE, C joins him, B finds nobody alone and takes
    // RED, and D joins B. Equal turns keep the order of the slots.
    std::map<GenderType, int> chosen;
    std::multimap<int, RoomUserDancer*> turns;
    for (RoomUserDancer& slot : room.Dancers) {
        // All colours go before anybody chooses, or BestTeam would count those of the old game.
        slot.UserSlotData.TeamColor = TeamColor::None;
        if (slot.HasUser()) turns.emplace(room.IsForCouples() ? chosen[slot.UserInfo.AvatarGender]++ : 0, &slot);
    }
    for (auto [turn, slot] : turns) slot->UserSlotData.TeamColor = GameRooms::BestTeam(room, *slot);
}

// Who was ready for something else has to look again.
static void ForgetWhoIsReady(GameRoom& room) {
    for (RoomUserDancer& slot : room.Dancers)
        if (slot.HasUser()) slot.UserSlotData.ReadyState = ReadyState::Non_Ready;
}

void GameRooms::SetOptions(GameRoom& room, const RoomSettingOptions& options, const std::string& accessCode) {
    // Has to be remembered before Set replaces the options that both answers come from.
    const bool wasTeamGame = room.IsTeamGame(), wasForCouples = room.IsForCouples();
    Require(Text::Length(options.RoomTitle) <= Limits::RoomName && Text::Length(accessCode) <= Limits::RoomCode,
            ResultCode::InvalidParameter);
    try {
        room.Options.Set(options);
    } catch (const std::invalid_argument&) { // no such mode
        throw Refusal(ResultCode::InvalidParameter);
    }
    // A room that Make has just begun has no slots yet and fits any category. Later the number of
    // slots is fixed, so the new category has to have the same.
    const bool fits = room.Dancers.empty() || std::ssize(room.Dancers) == TraitsOf(room.Options.Category).MostDancers;
    Require(fits, ResultCode::InvalidParameter); // no party or crew comes out of another kind of room
    room.AccessCode = accessCode;
    // Follows from the code alone; what the given options say about access is overwritten.
    room.Options.AccessLevel = accessCode.empty() ? RoomAccessLevel::Public : RoomAccessLevel::Private;
    if (options.MusicIndex == 0 && options.BpmType == BpmType::None) // a new room hasn't chosen yet
        room.Options.BpmType = BpmType::_100_TO_120;
    ForgetWhoIsReady(room);
    // Teams are dealt anew when team play begins or ends, or when couples come in. Other changes
    // leave the colours, and with them the teams that people have chosen.
    if (room.IsTeamGame() != wasTeamGame || (room.IsForCouples() && !wasForCouples)) FindTeams(room);
}

void GameRooms::TellOfOptions(Caller& caller, const GameRoom& room) {
    RoomChangeInfo changes = ChangesOf<RoomChangeInfo>(OnRoomOptionChanged{.Options = room.Options});
    // SetOptions may have changed everybody's readiness and colour, so the slots go along with the
    // options.
    for (const RoomUserDancer& slot : room.Dancers)
        if (slot.HasUser()) AddChange(changes, DataChange(slot));
    Notify(caller, room, ChangeGameRoomOptionNtf{.ChangeInfo = changes});
    NotifyChannel<ChannelChangeGameRoomOptionNtf>(
        caller, room, OnChannelRoomOptionChanged{.RoomId = room.Id, .Options = room.Options});
}

// Its row says how it is danced.
void GameRooms::SetLegendCrew(GameRoom& room, const LegendCrewCSVData& crew) {
    room.LegendCrewIndex = crew.Index;
    room.Options.GameMode = crew.Gamemode;
    room.Options.MusicIndex = 0;
    room.Options.BpmType = static_cast<BpmType>(crew.MusicBpm);
    ForgetWhoIsReady(room);
}

static void SetExtras(Caller& caller, GameRoom& room) {
    const GameCategory category = room.Options.Category;
    // A category with rows of its own begins with the first of them; its mode and tempo replace
    // what SetOptions has put there.
    if (auto crew = caller.Tables.Rows<LegendCrewCSVData>().First(
            [=](const LegendCrewCSVData& row) { return row.GameCategory == category; }))
        GameRooms::SetLegendCrew(room, *crew);
    if (!room.IsParty()) return;
    Require(caller.Account().Player.HasCoupleData, ResultCode::InvalidParameter);
    room.CoupleGrade = caller.Account().Player.CoupleInfo.Grade;
    using enum MissionConditionType;
    // The three goals grow with the couple's grade. Grade 2 asks for 7,500 + 3,000 = 10,500
    // points, 15 + 6 = 21 perfects and 2 + 2 = 4 sync perfects.
    const int grade = room.CoupleGrade;
    for (auto [type, value] : {std::pair(SumScore, 7'500 + 1'500 * grade), std::pair(SumPerfect, 15 + 3 * grade),
                               std::pair(SumSyncPerfect, 2 + grade)})
        room.Mission.push_back({.Type = type, .Value = value});
}

GameRoom& GameRooms::Make(Caller& caller, const RoomSettingOptions& options, const std::string& accessCode) {
    // Takes the smallest free number from 1 on, for 0 as a place means no room. Numbers of closed
    // rooms come back, so whoever keeps one for later has to check that it is still the same room.
    int id = 1;
    while (All(caller.World).contains(id)) ++id;
    GameRoom& room = Rooms(caller)[id];
    room.Id = id;
    room.Channel = DanceHall::PlaceOf(caller.World, caller.UserSeq).Channel;
    // The time sets it apart from an earlier room that had the same id.
    room.VoiceChatGuid = std::to_string(id) + "-" + std::to_string(caller.Now().ticks);
    // Comes before the slots are made: their number depends on the category, and SetOptions takes
    // a room without slots for a new one.
    SetOptions(room, options, accessCode);
    SetExtras(caller, room);
    for (int slot = 1; slot <= TraitsOf(room.Options.Category).MostDancers; ++slot)
        room.Dancers.push_back({.SlotIndex = static_cast<uint8_t>(slot)});
    // In a new room the first free slot is 1, so the maker sits there and SetMaster names that
    // slot.
    Sit(caller, room);
    SetMaster(room, 1);
    return room;
}

// ---- Who is in it

static std::string VoiceKeyOf(int64_t userSeq) { return "dancer" + std::to_string(userSeq); }

void GameRooms::SetLooks(const World& world, int64_t userSeq, RoomUserDancer& slot) {
    const UserAccount& account = world.Account(userSeq);
    slot.Flags = UserDetail::SimpleType::UserSimple;
    slot.UserInfo = account.Simple();
    slot.CurrentAvatarInfo = account.Avatar();
    // Cleared first, so that somebody who has left his couple or fam doesn't keep showing it when
    // an old slot is refreshed.
    slot.UserCoupleData = {};
    slot.CoupleInfo = {};
    slot.UserFamInfo = {};
    if (account.Player.HasCoupleData) {
        CoupleSimple couple{.CoupleNick = account.Player.CoupleInfo.NickName};
        couple.CoupleSeq = account.Player.CoupleInfo.CoupleSeq;
        slot.SetCoupleInfo(couple);
        slot.UserCoupleData.CoupleAvatar = account.Player.CoupleInfo.Equips;
    }
    if (FamSimple fam = Fams::SimpleOf(world, userSeq); fam.FamSeq != 0) slot.SetFamInfo(fam);
}

bool GameRooms::MayDance(const World& world, const GameRoom& room, int64_t userSeq) {
    if (!room.IsParty()) return true;
    // A party admits only the two of its master's couple. There has to be a master, since his slot
    // is used unchecked.
    const CoupleInfo& couple = world.Account(room.Master()->GetUserSeq()).Player.CoupleInfo;
    return std::ranges::count(couple.Members, userSeq) > 0;
}

bool GameRooms::MayWatch(const World& world, const GameRoom& room, int64_t userSeq) {
    const RoomObservingOptions allowed = room.Options.WatchingOptions;
    // Fam and friends are those of the master, not of the others in the room. Every other setting
    // but DenyAll lets anybody watch.
    return allowed == RoomObservingOptions::AllowFamAndFriends
               ? Contacts::IsFamOrFriend(world, room.Master()->GetUserSeq(), userSeq)
               : allowed != RoomObservingOptions::DenyAll;
}

void GameRooms::Sit(Caller& caller, GameRoom& room) {
    // Needs a free slot, for the result of FreeSlot is used unchecked. Whether he may dance here
    // isn't asked either; both are up to the caller of this.
    RoomUserDancer dancer{
        .SlotIndex = room.FreeSlot()->SlotIndex,
        .UserSlotData = {.ReadyState = ReadyState::Non_Ready, .UserPermissions = GameRoomUserPermissions::Dancer},
        .UserVioceData = {.UserVoiceChatKey = VoiceKeyOf(caller.UserSeq)},
        .HasUserValue = true};
    SetLooks(caller.World, caller.UserSeq, dancer);
    // Chosen while the slot in the room is still empty, from the looks just set: couples go by the
    // gender in them.
    dancer.UserSlotData.TeamColor = BestTeam(room, dancer);
    *room.Slot(dancer.SlotIndex) = dancer;
    caller.Own<HallPlace>().Room = room.Id;
}

void GameRooms::Watch(Caller& caller, GameRoom& room) {
    RoomUserObserver observer{.UserVioceData = {.UserVoiceChatKey = VoiceKeyOf(caller.UserSeq)}};
    // Copies only the part about the user and leaves the voice key set above.
    static_cast<UserSimple&>(observer) = caller.Account().Simple();
    room.Observers.push_back(observer);
    caller.Own<HallPlace>().Room = room.Id;
}

void GameRooms::SetMaster(GameRoom& room, int slotIndex) {
    using enum GameRoomUserPermissions;
    for (RoomUserDancer& slot : room.Dancers) {
        const auto permissions = slot.SlotIndex == slotIndex ? Master : Dancer;
        // Whoever keeps his rank keeps his readiness as well; only the old and the new master have
        // to begin again.
        if (!slot.HasUser() || slot.UserSlotData.UserPermissions == permissions) continue;
        slot.UserSlotData.UserPermissions = permissions;
        slot.UserSlotData.ReadyState = ReadyState::Non_Ready;
    }
}

void GameRooms::TellOfMaster(Caller& caller, const GameRoom& room) {
    // Everybody hears of the change, but the access code goes to the master alone.
    for (int64_t user : room.Users())
        if (room.IsMaster(user))
            caller.Notify(user, AcquireGameRoomMasterNtf{.AccessCode = room.AccessCode});
        else
            caller.Notify(user, ChangedGameRoomMasterNtf());
}

// Who keeps the others waiting loses his place. His game warns him whenever this begins. Who has danced first reads the
// results. Where somebody lacked his ticket then, nobody is put out: he may be buying it.
void GameRooms::WatchMaster(Caller& caller, GameRoom& room) {
    constexpr double PatienceWithMaster = 60, TimeForResults = 60;
    // Asked now and again when the time is up, since people may have come, gone or changed their
    // minds in between.
    auto isAwaited = [](Caller& caller, const GameRoom& room) {
        return !room.IsPlaying && RoomStart::IsWaitingForMaster(room.Options, room.Dancers) &&
               GameStart::HaveTickets(caller, room);
    };
    // Set even if nobody is awaited: a timer begun earlier then finds another time than its own
    // and does nothing.
    room.ReadyTime = caller.Now();
    if (!isAwaited(caller, room)) return;
    // With a game that ended 20 seconds ago 40 are left for the results, and the master has 100 in
    // all. If it ended long ago the rest is negative, counts as 0, and he has 60.
    const double restOfResults = TimeForResults - (caller.Now() - room.GameEnd).TotalSeconds();
    caller.For(0).After(
        std::max(restOfResults, 0.0) + PatienceWithMaster,
        [isAwaited, id = room.Id, since = room.ReadyTime, master = room.Master()->GetUserSeq()](Caller& later) {
            // Looked up anew, as the room may be closed by now or its number belong to another
            // one. The time and the master both have to be those from the beginning, or the wait
            // was a different one.
            const GameRoom* room = Find(later.World, id);
            if (room && room->ReadyTime == since && room->IsMaster(master) && isAwaited(later, *room))
                Kick(later, id, master, GameRoomKickReason::NoStart);
        });
}

static void ForgetPlace(Caller& caller, const GameRoom& room, int64_t userSeq) {
    int& place = caller.World.Of<HallPlace>(userSeq).Room;
    // Clears the place only if it still names this room.
    if (place == room.Id) place = 0; // he may be in another one by now
}

// Empties the caller's place and gives the changes to tell. When the master goes while others
// dance, a new one is named here already, so the same notice can carry both.
RoomChangeInfo GameRooms::StandUp(Caller& caller, GameRoom& room) {
    ForgetPlace(caller, room, caller.UserSeq);
    const RoomUserDancer* mine = room.SlotOf(caller.UserSeq);
    if (!mine) {
        std::erase_if(room.Observers, [&](const RoomUserObserver& one) { return one.UserSeq == caller.UserSeq; });
        return ChangesOf<RoomChangeInfo>(OnObserverRemoved{.UserSeq = caller.UserSeq});
    }
    // Copied because `mine` points to the very slot that the next line overwrites.
    const uint8_t left = mine->SlotIndex;
    *room.Slot(left) = {.SlotIndex = left};
    RoomChangeInfo changes = ChangesOf<RoomChangeInfo>(OnDancerSlotUserRemoved{.DancerSlotIndex = left});
    if (room.Master() || room.DancingUsers().empty()) return changes;
    // The first dancer in the order of the slots follows; observers can't.
    const uint8_t next = room.SlotOf(room.DancingUsers().front())->SlotIndex;
    SetMaster(room, next);
    AddChange(changes, DataChange(*room.Slot(next)));
    return changes;
}

static GameRoomRemovedReason WhyClosed(const GameRoom& room) {
    using enum GameRoomRemovedReason;
    if (!room.IsPlaying) return AllLeaved;
    return room.IsParty() ? NotCoupleOnPlaying : NotPlayerOnPlaying;
}

// Nobody dances there any more.
static void Close(Caller& caller, const GameRoom& room) {
    const GameRoomRemovedNtf notice{.Reason = WhyClosed(room)};
    for (int64_t user : room.Users()) {
        caller.Notify(user, notice);
        ForgetPlace(caller, room, user);
    }
    GameRooms::NotifyChannel<ChannelGameRoomRemovedNtf>(caller, room, OnChannelRoomRemoved{.RoomId = room.Id});
    // The game is broken off while the room can still be found. Erasing comes last and ends the
    // life of `room`, which nobody may use after Close.
    if (room.IsPlaying) caller.Announce(GameBrokenOff{room.Id});
    Rooms(caller).erase(room.Id);
}

// Takes the caller out and tells the others; `tell` says it to those who were there, in the words of the reason.
template <class DancerGone, class ObserverGone>
static void TakeOut(Caller& caller, GameRoom& room, const std::function<void(bool isDancer, RoomChangeInfo)>& tell) {
    // Both have to be known before StandUp, after which he has neither slot nor rank.
    const bool isDancer = room.SlotOf(caller.UserSeq), wasMaster = room.IsMaster(caller.UserSeq);
    // StandUp runs before `tell` does, so that the room's own list of users no longer has him when
    // the notices go out.
    tell(isDancer, GameRooms::StandUp(caller, room));
    if (isDancer)
        GameRooms::NotifyChannel<DancerGone>(
            caller, room, OnChannelDancerSlotUserRemoved{.RoomId = room.Id, .DancerUserSeq = caller.UserSeq},
            GameRooms::StateChange(room));
    else
        GameRooms::NotifyChannel<ObserverGone>(caller, room, GameRooms::ObserverChange(room));
    if (wasMaster && room.Master()) GameRooms::TellOfMaster(caller, room);
    // With one dancer fewer all the others may be ready, so that the wait for the master begins
    // now.
    if (isDancer) GameRooms::WatchMaster(caller, room);
    if (room.IsPlaying) caller.Announce(GameRoomLeft{room.Id, caller.UserSeq});
    const bool isPartyOver = isDancer && room.IsPlaying && room.IsParty(); // it takes two
    // Comes last, since the steps before still need the room. A party in play ends with either of
    // the two, whereas another game goes on as long as anybody dances.
    if (room.DancingUsers().empty() || isPartyOver) Close(caller, room);
}

void GameRooms::Leave(Caller& caller) {
    GameRoom* room = Find(caller, DanceHall::PlaceOf(caller.World, caller.UserSeq).Room);
    // Being in no room is no mistake here; there is just nothing to do.
    if (!room) return;
    TakeOut<ChannelLeaveGameRoomDancerNtf, ChannelLeaveGameRoomObserverNtf>(
        caller, *room, [&](bool isDancer, const RoomChangeInfo& changes) {
            if (isDancer)
                Notify(caller, *room, LeaveGameRoomDancerNtf{.ChangeInfo = changes});
            else
                Notify(caller, *room, LeaveGameRoomObserverNtf{.ChangeInfo = changes});
        });
}

void GameRooms::Kick(Caller& caller, int roomId, int64_t userSeq, GameRoomKickReason reason) {
    GameRoom* room = Find(caller, roomId);
    // He may have left by himself in the meantime, and then nobody hears of a kick.
    if (!room || std::ranges::count(room->Users(), userSeq) == 0) return;
    // TakeOut works on its caller, so the kicked one has to be it, while the notices still go out
    // through the one who kicks.
    Caller kicked = caller.For(userSeq);
    // The list of users is taken as the lambda is made, before he stands up; afterwards he would
    // be missing from it and never learn the reason.
    TakeOut<ChannelKickGameRoomDancerNtf, ChannelKickGameRoomObserverNtf>(
        kicked, *room, [&, users = room->Users()](bool isDancer, const RoomChangeInfo& changes) {
            const KickGameRoomDancerNtf ofDancer{
                .ChangeInfo = changes, .Reason = reason, .KickedDancerUserSeq = userSeq};
            const KickGameRoomObserverNtf ofObserver{
                .ChangeInfo = changes, .Reason = reason, .KickedObserverUserSeqList = {userSeq}};
            for (int64_t user : users) // the kicked, too
                if (isDancer)
                    caller.Notify(user, ofDancer);
                else
                    caller.Notify(user, ofObserver);
        });
}

void GameRooms::EndGame(Caller& caller, int roomId) {
    GameRoom* room = Find(caller, roomId);
    // A second call for the same game stops here, so GameEnded is announced once for each.
    if (!room || !room->IsPlaying) return;
    // Has to change before the notices are built, since StateInside and StateChange read it.
    // GameEnd lets WatchMaster leave time for the results.
    room->IsPlaying = false;
    room->GameEnd = caller.Now();
    RoomChangeInfo changes = ChangesOf<RoomChangeInfo>(OnRoomStateChanged{.RoomState = StateInside(*room)});
    for (RoomUserDancer& slot : room->Dancers) {
        if (!slot.HasUser()) continue;
        // Everybody has to get ready anew, so the next game can't begin with the readiness from
        // this one.
        slot.UserSlotData.ReadyState = ReadyState::Non_Ready;
        slot.UserSlotData.UserState = UserState::Wating;
        AddChange(changes, DataChange(slot));
    }
    Notify(caller, *room, PlayEndGameRoomNtf{.ChangeInfo = changes});
    NotifyChannel<ChannelGameRoomPlayEndNtf>(caller, *room, StateChange(*room));
    // Told last, when the room is already waiting again and those inside and in the channel have
    // heard of it.
    caller.Announce(GameEnded{roomId});
}
