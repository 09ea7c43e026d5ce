// The other people in the dance hall. They live there while a player is in their channel, and stand still otherwise.
#include "protocol/RoomStart.h"
#include "server/ChatRooms.h"
#include "server/GameStart.h"
#include "server/Listeners.h"
#include "server/People.h"
#include "server/RoomCompany.h"

using namespace Messages;
using namespace RoomCompany;

namespace {

struct Evening {
    RECORD(Evening)
    std::set<int> Channels; // where it has begun
};
DESCRIBE(Evening)

const GameRoom* RoomOf(const Person& me) {
    return GameRooms::Find(me.World, DanceHall::PlaceOf(me.World, me.UserSeq).Room);
}
bool IsDancing(const Person& me) {
    const GameRoom* mine = RoomOf(me);
    return mine && mine->IsPlaying && mine->SlotOf(me.UserSeq);
}

// ---- Rooms of their own

struct RoomIdea {
    const char* title;
    Gamemode mode;
    TeamSetting team;
    BpmType bpm;
};
using enum Gamemode;
constexpr RoomIdea Ideas[] = {
    {"Warm-up, all welcome", A_dancebattle_4key_easy, TeamSetting::Private, BpmType::_100_TO_120},
    {"One side, three keys", O_dancebattle_3key_normal, TeamSetting::Private, BpmType::_120_TO_140},
    {"2 on 2 - need a partner", A_dancebattle_4key_normal, TeamSetting::Team, BpmType::_120_TO_140},
    {"มาเต้นกันเถอะ", A_classic_4key_easy, TeamSetting::Private, BpmType::UNDER_100},
    {"Freestyle night", F_classic_4key_normal, TeamSetting::Private, BpmType::_100_TO_120},
    {"Fast fingers only", E_dancebattle_4key_hard, TeamSetting::Private, BpmType::_140_TO_160},
    {"เพลงเร็ว ใจต้องนิ่ง", O_classic_4key_normal, TeamSetting::Private, BpmType::_140_TO_160},
};

RoomSettingOptions OptionsOf(const RoomIdea& idea) {
    return {.GameMode = idea.mode, .RoomTitle = idea.title, .TeamSetting = idea.team, .BpmType = idea.bpm};
}

void OpenRoom(Person& me) {
    me.Send(CreateGameRoomReq{.Option = OptionsOf(Ideas[me.Random(static_cast<int>(std::size(Ideas)))])});
}

// ---- What they say there

constexpr const char* Greetings[] = {"Hi!", "Hey everyone", "Room for one more?", "Hello! Love this song", "o/"};
constexpr const char* GreetingsThai[] = {"สวัสดีจ้า", "หวัดดีทุกคน", "ขอเต้นด้วยคนนะ"};
constexpr const char* Encouragements[] = {"Ready when you are", "Let's go!", "Good luck, have fun", "Start it!"};
constexpr const char* EncouragementsThai[] = {"พร้อมแล้ว!", "เริ่มเลย!", "สู้ๆ นะ"};
// Both, one after the other: a line is short.
constexpr const char* NoTicket[] = {"Somebody has no crew ticket.", "The shop sells them."};
constexpr const char* NoTicketThai[] = {"มีคนไม่มีตั๋วสำหรับครูว์นี้", "ตั๋วมีขายที่ร้านค้านะ"};

void Say(Person& me, const char* line) {
    me.Send(GameRoomSendChatMessageReq{.MessageData = SendChatMessageData::CreateTextData(line)});
}
void Say(Person& me, Person::Lines lines, Person::Lines thaiLines) {
    const bool isThai = Person::IsThai(me.Account().Player.userInfo.Comment);
    Say(me, me.OneOf(isThai ? thaiLines : lines));
}

// ---- Finding company

bool Enter(Person& me, int roomId, const std::string& code = "") {
    if (me.Send(EnterGameRoomReq{.RoomId = roomId, .AccessCode = code}) != 0) return false;
    me.Memory<HallHabit>().LeftRoom = RoomOf(me)->VoiceChatGuid;
    me.Memory<HallHabit>().Came = me.Now();
    if (me.Random(2) == 0) me.After(1 + me.Random(2), [](Person& me) { Say(me, Greetings, GreetingsThai); });
    return true;
}

// Where a player waits for dancers; 0: nowhere.
int FindPlayersRoom(Person& me, bool (&isInviting)(const Person&, const GameRoom&) = IsInviting) {
    const std::string& left = me.Memory<HallHabit>().LeftRoom;
    for (const auto& [id, room] : GameRooms::All(me.World))
        if (room.VoiceChatGuid != left && HasPlayer(me.World, room) && isInviting(me, room)) return id;
    return 0;
}

void GoTo(Person& me, const GameRoom& room);

void LookForCompany(Person& me) {
    if (int room = FindPlayersRoom(me)) return void(Enter(me, room));
    if (int room = FindPlayersRoom(me, IsInvitingFromAfar); room != 0 && me.Random(6) == 0)
        return GoTo(me, *GameRooms::Find(me.World, room));
    std::vector<int> rooms;
    for (const auto& [id, room] : GameRooms::All(me.World))
        if (!HasPlayer(me.World, room) && IsInviting(me, room)) rooms.push_back(id);
    if (!rooms.empty() && me.Random(3) == 0) Enter(me, rooms[me.Random(static_cast<int>(rooms.size()))]);
    if (rooms.size() < 2 && me.Random(6) == 0) OpenRoom(me);
}

// ---- In a room

void PrepareAsDancer(Person& me, const GameRoom& room, const RoomUserDancer& mine) {
    if (MakesPlace(me, room)) {
        me.Send(LeaveGameRoomReq());
        me.Memory<HallHabit>().LeftRoom.clear(); // he comes back when he is wanted
        return;
    }
    const bool isReady = mine.UserSlotData.ReadyState == ReadyState::Ready;
    const bool canBegin = RoomStart::FormationOf(room.Options, room.Dancers).has_value();
    if (const TeamColor team = GameRooms::BestTeam(room, mine); !canBegin && team != mine.UserSlotData.TeamColor) {
        if (isReady) me.Send(SetReadyGameRoomUserReq{.IsReady = false});
        me.Send(SetGameRoomTeamColorReq{.TeamColor = team});
        return;
    }
    if (isReady) return;
    me.Send(SetReadyGameRoomUserReq{.IsReady = true});
    if (me.Random(4) == 0) Say(me, Encouragements, EncouragementsThai);
}

// Who has watched a dance needs some time for his way back into the room, where he can join the next one.
bool MayBeJoined(const Person& me, const GameRoom& room) {
    constexpr double TimeToJoin = 15;
    const auto isPlayer = [&](const RoomUserObserver& observer) { return IsPlayer(me.World, observer.UserSeq); };
    return (me.Now() - room.GameEnd).TotalSeconds() < TimeToJoin && room.FreeSlot() &&
           std::ranges::any_of(room.Observers, isPlayer);
}

// Where a player lacks his ticket, nobody else could tell him why all wait. He has to understand it.
void Start(Person& me, const GameRoom& room) {
    const DateTime readyTime = room.ReadyTime; // the rooms may change with each request
    const std::vector<int64_t> dancers = room.DancingUsers();
    if (!IsResult(me.Send(PreStartGameRoomReq()), PreStartGameRoomResult::NoLegendCrewTicket)) return;
    if (std::exchange(me.Memory<HallHabit>().ToldOfTickets, readyTime) == readyTime) return;
    const bool isThai = std::ranges::any_of(dancers, [&](int64_t user) {
        return IsPlayer(me.World, user) && me.World.Account(user).Player.Option.Language == LanguageType::Thai;
    });
    const auto& [what, where] = isThai ? NoTicketThai : NoTicket;
    Say(me, what);
    me.After(3, [line = where](Person& me) { Say(me, line); });
}

// He came too late for a song, and would like to dance the next one.
void LiveAsWatcher(Person& me, const GameRoom& room) {
    if (room.IsParty() || MayBeJoined(me, room)) return;
    const bool isWelcome = HasPlayer(me.World, room) && room.FreeSlot() && FindsPartner(me, room);
    if (!isWelcome || me.Send(GameRoomObserverToDancerReq()) != 0) me.Send(LeaveGameRoomReq());
}

void LiveInRoom(Person& me, const GameRoom& room) {
    if (room.IsPlaying) return;
    const RoomUserDancer* mine = room.SlotOf(me.UserSeq);
    if (!mine) return LiveAsWatcher(me, room);
    if (!HasPlayer(me.World, room)) {
        const int playersRoom = FindPlayersRoom(me);
        if (playersRoom != 0 || me.Random(12) == 0) {
            me.Send(LeaveGameRoomReq());
            if (playersRoom != 0) Enter(me, playersRoom);
            return;
        }
    }
    if (!room.IsMaster(me.UserSeq)) return PrepareAsDancer(me, room, *mine);
    if (RoomStart::IsWaitingForMaster(room.Options, room.Dancers) && !MayBeJoined(me, room)) Start(me, room);
}

void ComeToParty(Person& me);

// He may have been called away, or have followed a player.
void GoHome(Person& me) {
    const int home = HomeOf(me.World, me.UserSeq);
    if (DanceHall::PlaceOf(me.World, me.UserSeq).Channel == home) return;
    const bool wasDancing = IsDancing(me);
    me.Send(EnterGameChannelReq{.UserSeq = me.UserSeq, .ChannelId = home});
    if (wasDancing) ComeToParty(me); // as after any dance
}

void Live(Person& me) {
    const auto isWatched = [&] { return IsChannelWatched(me.World, DanceHall::PlaceOf(me.World, me.UserSeq).Channel); };
    if (!isWatched() || (IsWantedAtHome(me.World, me.UserSeq) && !IsDancing(me))) GoHome(me);
    if (!isWatched()) {
        me.Memory<HallHabit>().IsLiving = false;
        return;
    }
    if (const GameRoom* room = RoomOf(me))
        LiveInRoom(me, *room);
    else
        LookForCompany(me);
    me.After(3 + me.Random(4), &Live);
}

// ---- Answering

// From wherever he is; who is called finds a locked room open.
void GoTo(Person& me, const GameRoom& room) {
    const int id = room.Id, channel = room.Channel; // the rooms may change with each request
    const std::string code = room.AccessCode;
    if (RoomOf(me)) me.Send(LeaveGameRoomReq());
    if (DanceHall::PlaceOf(me.World, me.UserSeq).Channel != channel)
        me.Send(EnterGameChannelReq{.UserSeq = me.UserSeq, .ChannelId = channel});
    Enter(me, id, code);
    if (!std::exchange(me.Memory<HallHabit>().IsLiving, true)) me.After(2 + me.Random(5), &Live);
}

// To the party that his partner has opened, from whichever channel. If he dances, he comes afterwards.
void ComeToParty(Person& me) {
    if (IsDancing(me)) return;
    for (const auto& [id, room] : GameRooms::All(me.World))
        if (&room != RoomOf(me) && room.IsParty() && HasPlayer(me.World, room) && room.FreeSlot() &&
            GameRooms::MayDance(me.World, room, me.UserSeq))
            return GoTo(me, room);
}
void HearEnd(Person& me, const PlayEndGameRoomNtf&) { ComeToParty(me); }

// He comes unless he dances. An advert doesn't call him away from another player, nor to where he finds no partner.
void FollowInvitation(Person& me, const ChatMessage& message, bool isAdvert) {
    int64_t sender = 0;
    std::string name, text;
    ChatGameRoomInviteData invitation;
    message.Data.ReadGameRoomInviteChatData(sender, name, invitation, text);
    me.After(2 + me.Random(3), [place = invitation.SessionLocation, isAdvert](Person& me) {
        const GameRoom* room = GameRooms::Find(me.World, place.Value2);
        if (!room || room == RoomOf(me) || IsDancing(me)) return;
        if (!isAdvert || (!IsWithPlayer(me.World, me.UserSeq) && FindsPartner(me, *room))) GoTo(me, *room);
    });
}

bool IsInvitation(const ChatMessage& message) { return message.Data.Type == ChatMessageType::GameRoomInvite; }

} // namespace

static void HearInvitation(Person& me, const ChatMessageReceivedNtf& notice) {
    const bool isAdvert = notice.RoomSeq == ChatRooms::PromotionSeq;
    const bool isForMe = !isAdvert || me.Random(4) == 0; // some like an advert
    if (IsInvitation(notice.Message) && isForMe) FollowInvitation(me, notice.Message, isAdvert);
}
static const Behaviour behaviour(&HearInvitation, &HearEnd);

static void CallPartner(Caller& caller, const GameRoomOpened& news) {
    if (!GameRooms::Find(caller.World, news.RoomId)->IsParty()) return;
    for (int64_t member : caller.Account().Player.CoupleInfo.Members) caller.Prompt(member, 4, &ComeToParty);
}

// ---- The evening

// Who is together when the first player comes. Those who aren't named look around.
struct Company {
    int firstPlace, count, idea;
    bool isDancing;
};
static constexpr Company Companies[] = {
    {5, 2, 0, false}, {7, 3, 1, true}, {10, 2, 2, false}, {12, 2, 4, true}, {17, 2, 3, false},
};

// An invitation may have led some of them away.
static void Gather(Caller& caller, const std::vector<int64_t>& people, const Company& company) {
    std::vector<int64_t> together;
    for (int64_t user : std::span(people).subspan(company.firstPlace, company.count)) {
        const HallPlace& place = DanceHall::PlaceOf(caller.World, user);
        if (place.Channel == ChannelOf(company.firstPlace) && place.Room == 0) together.push_back(user);
    }
    if (together.size() < 2) return;
    Caller host = caller.For(together.front());
    GameRoom& room = GameRooms::Make(host, OptionsOf(Ideas[company.idea]), /*accessCode=*/"");
    for (int64_t user : std::span(together).subspan(1)) {
        Caller guest = caller.For(user);
        GameRooms::Sit(guest, room);
    }
    if (company.isDancing) GameStart::Begin(host, room);
}

static void WakeChannel(Caller& caller, const PlayerInChannel& news) {
    const bool isFirst = caller.World.Common<Evening>().Channels.insert(news.Channel).second;
    const std::vector<int64_t> people = People::All(caller.World);
    for (int place = 0; place < std::ssize(people); ++place) {
        const int64_t user = people[place];
        HallPlace& his = caller.World.Of<HallPlace>(user);
        if (isFirst && his.Channel == 0 && ChannelOf(place) == news.Channel) his.Channel = news.Channel;
        if (his.Channel != news.Channel) continue; // an invitation may have led him away
        if (!std::exchange(caller.World.Of<HallHabit>(user).IsLiving, true))
            caller.Prompt(user, 2 + caller.Random(5), &Live);
    }
    if (!isFirst) return;
    for (const Company& company : Companies)
        if (ChannelOf(company.firstPlace) == news.Channel) Gather(caller, people, company);
}
static const Listeners listeners(&WakeChannel, &CallPartner);
