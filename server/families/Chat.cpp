/*
 * Keeps the text chats of the players and answers their requests about them. Private, fam and
 * couple rooms live in the shared Rooms record with their users and latest messages; the world and
 * promotion chats have no entry there, and a line to the world goes out without being kept.
 * Handlers check a request with Require and change a room directly or through the ChatRooms
 * functions. A message gets its number in Stamped, is stored by Keep and reaches the room's users
 * through Say. What a user has read is a count, compared with the room's MessageCount.
 */
#include "protocol/Chat.h"

#include "client/data/tables/ChatTables.h"
#include "engine/core/Text.h"
#include "protocol/Limits.h"
#include "protocol/Player.h"
#include "server/Accounts.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/ChatRooms.h"
#include "server/Contacts.h"
#include "server/Friends.h"
#include "server/Listeners.h"
#include "server/Profile.h"

using namespace Messages;

namespace {

constexpr size_t KeptMessages = 300; // of a room; what is older is lost
constexpr double WorldPause = 9;     // the client waits for 10 seconds

struct RoomUser {
    RECORD(RoomUser)
    int64_t UserSeq = 0;
    bool IsFavorite = false;
    int ReadMessageCount = 0;
};
DESCRIBE(RoomUser, UserSeq, IsFavorite, ReadMessageCount)

struct Room {
    RECORD(Room)
    ChatRoomType Type{};
    std::vector<RoomUser> Users;
    std::vector<ChatMessage> Messages; // the oldest first
    // Rises with each kept message and never falls, while Messages stops at KeptMessages: after
    // 310 messages the count is 310 and messages 11 to 310 remain.
    int MessageCount = 0;              // with those that are lost

    bool Has(int64_t user) const { return std::ranges::count(Users, user, &RoomUser::UserSeq) > 0; }
    RoomUser* Find(int64_t user) {
        auto found = std::ranges::find(Users, user, &RoomUser::UserSeq);
        return found == Users.end() ? nullptr : &*found;
    }
};
DESCRIBE(Room, Type, Users, Messages, MessageCount)

struct Rooms {
    RECORD(Rooms)
    std::map<int64_t, Room> All; // without the two where everybody is
    // Both counters are raised before use, so the first room gets 101. Message numbers are shared
    // by all rooms and the world, so within one room they grow but may have gaps.
    int64_t LastRoomSeq = 100, LastMessageSeq = 0;
};
DESCRIBE(Rooms, All, LastRoomSeq, LastMessageSeq)

struct Chatter {
    RECORD(Chatter)
    std::map<int64_t, int64_t> FavoriteEmoticons; // since when
    int64_t WorldTime = 0;                        // when he last wrote to the world, in ticks
};
DESCRIBE(Chatter, FavoriteEmoticons)

Rooms& All(Caller& caller) { return caller.World.Common<Rooms>(); } // to change them: it costs a copy
const Rooms& Look(const World& world) { return world.Common<Rooms>(); }

// A room of the caller; a refusal when he isn't in it.
Room& RoomOf(Caller& caller, int64_t seq, Refusal otherwise) {
    auto found = All(caller).All.find(seq);
    Require(found != All(caller).All.end() && found->second.Has(caller.UserSeq), otherwise);
    return found->second;
}

size_t CountPrivateRooms(const World& world, int64_t user) {
    return std::ranges::count_if(Look(world).All, [=](const auto& room) {
        return room.second.Type == ChatRoomType::UserChat && room.second.Has(user);
    });
}

ChatUserData DataOf(Caller& caller, int64_t user) {
    // Read from the account at each call, so a room stores only the UserSeq and a changed name or
    // level shows up without touching the room.
    const UserSimple simple = caller.World.Account(user).Simple();
    return {.UserSeq = user,
            .Name = simple.UserNick,
            .Gender = simple.AvatarGender,
            .Profile = simple.ProfileInfo,
            .Level = simple.Level};
}

ChatUser Shown(Caller& caller, const RoomUser& user) {
    return {.Data = DataOf(caller, user.UserSeq),
            .Flags = user.IsFavorite ? ChatUserFlags::IsFavorite : ChatUserFlags::None,
            .ReadMessageCount = user.ReadMessageCount};
}

template <class Record> Record RecordOf(Caller& caller, int64_t seq, const Room& room) {
    Record record;
    record.ChatRoomSeq = seq;
    record.Type = room.Type;
    for (const RoomUser& user : room.Users) record.Users.push_back(Shown(caller, user));
    if (!room.Messages.empty()) record.RecentMessage = room.Messages.back();
    record.MessageCount = room.MessageCount;
    return record;
}

ChatMessage Stamped(Caller& caller, ChatMessageData data) {
    // The number is raised before it is taken, so the first message is 1 and 0 stays free for
    // GetMessages, where it means from the last one.
    return {.MessageSeq = ++All(caller).LastMessageSeq, .Data = std::move(data), .CreateTime = caller.Now().ticks};
}

// What the system says, in the words and the colour of the client's table.
ChatMessageData SystemLine(Caller& caller, ChatSystemType type, const std::string& value) {
    for (TableRow<ChatMessageSystemTextKeyCSVData> row : caller.Tables.Rows<ChatMessageSystemTextKeyCSVData>())
        if (row->Chat_Type == EnumName(type))
            return ChatMessageData::CreateSystemTextKeyValueData(row->ChatMessageColorIndex, row->LanguageKey, value);
    return {};
}

// Each call adds one message, so erasing one keeps the limit: the 301st pushes out the first. The
// copy it returns lets Say send the message without a reference into Messages, which the next Keep
// may move.
ChatMessage Keep(Room& room, ChatMessage message) {
    room.Messages.push_back(message);
    if (room.Messages.size() > KeptMessages) room.Messages.erase(room.Messages.begin());
    ++room.MessageCount;
    return message;
}

// The account must exist before the block list and the options are asked about it, and && keeps
// that order. The caller can't invite himself.
bool CanInvite(Caller& caller, int64_t user) {
    return user != caller.UserSeq && caller.World.Accounts().contains(user) &&
           !Friends::HasBlocked(caller.World, user, caller.UserSeq) &&
           Contacts::Accepts(caller.World, user, &PlayerOptions::ChatInvite, caller.UserSeq);
}

// From what a player has written, and what the servers know of him.
template <class Result> ChatMessageData Written(Caller& caller, const SendChatMessageData& message) {
    // Result is the refusal enum of the request, so CreateRoom and Send share these checks. Only
    // text and emoticons pass, and the sender's number and nick come from the account, never from
    // the message.
    std::string text;
    int emoticon = 0;
    if (message.Type == ChatMessageType::Emoticon) {
        Require(message.ReadEmoticonData(emoticon), Result::InvalidData);
        Require(Bag(caller).Count(ObtainType::Costume, emoticon) > 0, Result::EmoticonNotAvailable);
        return ChatMessageData::CreateEmoticonData(caller.UserSeq, caller.Account().Nick(), emoticon);
    }
    Require(message.Type == ChatMessageType::Text && message.ReadTextData(text), Result::InvalidData);
    return ChatMessageData::CreateTextData(caller.UserSeq, caller.Account().Nick(), text);
}

void WriteToWorld(Caller& caller, ChatMessageData data) {
    Chatter& me = caller.Own<Chatter>();
    // The check comes before WorldTime is set, so trying too early doesn't prolong the wait. After
    // a line at 12:00:00 the next passes from 12:00:09 on.
    Require(me.WorldTime == 0 || caller.Now() >= DateTime(me.WorldTime).AddSeconds(WorldPause),
            SendChatMessageResult::TooSoon);
    me.WorldTime = caller.Now().ticks;
    ChatRooms::SayToAll(caller, ChatRooms::WorldSeq, std::move(data));
}

// Tells one user that he is in a room, with the notice that fits its type and the room's last
// message, if it has one. The room must exist, as at() throws otherwise. In a private room the
// caller himself gets the created notice, and anybody else an invitation in the caller's name.
void Welcome(Caller& caller, int64_t seq, int64_t user) {
    const Room& room = All(caller).All.at(seq);
    const std::vector<ChatMessage> messages{room.Messages.end() - std::min<size_t>(room.Messages.size(), 1),
                                            room.Messages.end()};
    if (room.Type == ChatRoomType::FamChat)
        return caller.Notify(
            user, FamChatRoomInvitedNtf{.FamChatRoom = RecordOf<FamChatRoom>(caller, seq, room), .Messages = messages});
    if (room.Type == ChatRoomType::CoupleChat)
        return caller.Notify(user,
                             CoupleChatRoomInvitedNtf{.CoupleChatRoom = RecordOf<CoupleChatRoom>(caller, seq, room),
                                                      .Messages = messages});
    if (user == caller.UserSeq) // he has opened it by calling somebody to his dance
        return caller.Notify(user, UserChatRoomCreatedNtf{.UserChatRoom = RecordOf<UserChatRoom>(caller, seq, room),
                                                          .Messages = messages});
    caller.Notify(user, UserChatRoomInvitedNtf{.UserSeq = caller.UserSeq,
                                               .UserChatRoom = RecordOf<UserChatRoom>(caller, seq, room),
                                               .Messages = messages});
}

} // namespace

// Sends to every account and stores nothing, so GetMessages can't fetch the line later. Profile,
// gender and level travel inside the message, since there is no room entry with users to take them
// from.
void ChatRooms::SayToAll(Caller& caller, int64_t room, ChatMessageData message) {
    const ChatUserData sender = DataOf(caller, caller.UserSeq);
    message.IsIncludeProfile = true;
    message.Profile = sender.Profile;
    message.Gender = sender.Gender;
    message.Level = sender.Level;
    const ChatMessageReceivedNtf notice{.RoomSeq = room, .Message = Stamped(caller, std::move(message))};
    for (const auto& [user, account] : caller.World.Accounts()) caller.Notify(user, notice);
}

// Only rooms of exactly two count, so a group with both people in it isn't taken for their private
// chat. Of several such rooms the one with the lowest number wins, as the map is in order; 0 means
// none.
int64_t ChatRooms::FindPrivate(const World& world, int64_t user, int64_t other) {
    for (const auto& [seq, room] : Look(world).All)
        if (room.Type == ChatRoomType::UserChat && room.Users.size() == 2 && room.Has(user) && room.Has(other))
            return seq;
    return 0;
}
bool ChatRooms::HasPlaceForPrivate(const World& world, int64_t user) {
    return CountPrivateRooms(world, user) < Limits::ChatRooms;
}
std::vector<int64_t> ChatRooms::Deserted(const World& world, int64_t person) {
    std::vector<int64_t> rooms;
    auto isPlayer = [&](const RoomUser& user) { return world.Account(user.UserSeq).IsPlayer(); };
    for (const auto& [seq, room] : Look(world).All)
        if (room.Type == ChatRoomType::UserChat && room.Has(person) && std::ranges::none_of(room.Users, isPlayer))
            rooms.push_back(seq);
    return rooms;
}

int ChatRooms::CountUsers(const World& world, int64_t room) {
    // A room without an entry, such as the world, gives 0, and WantsToAnswer relies on that.
    auto found = Look(world).All.find(room);
    return found == Look(world).All.end() ? 0 : static_cast<int>(found->second.Users.size());
}

// Stores a message as said at another time and notifies nobody. Its number still comes from the
// common counter, so lines must be added in the order they were said: the number, not the time,
// decides their place.
void ChatRooms::Remember(Caller& caller, int64_t room, ChatMessageData message, DateTime time) {
    ChatMessage said = Stamped(caller, std::move(message));
    said.CreateTime = time.ticks;
    Keep(All(caller).All.at(room), std::move(said));
}

void ChatRooms::SetRead(Caller& caller, int64_t room, int unread) {
    Room& read = All(caller).All.at(room);
    // Turns unread into read: of 152 messages with 2 unread, 150 are read. More unread than there
    // are messages gives 0, and a caller who isn't in the room changes nothing.
    if (RoomUser* me = read.Find(caller.UserSeq)) me->ReadMessageCount = std::max(0, read.MessageCount - unread);
}

void ChatRooms::Say(Caller& caller, int64_t room, ChatMessageData message) {
    Room& said = All(caller).All.at(room);
    const ChatMessageReceivedNtf notice{.RoomSeq = room, .Message = Keep(said, Stamped(caller, std::move(message)))};
    for (const RoomUser& user : said.Users) caller.Notify(user.UserSeq, notice);
}

int64_t ChatRooms::Open(Caller& caller, ChatRoomType type, const std::vector<int64_t>& users) {
    const int64_t seq = ++All(caller).LastRoomSeq;
    Room& room = All(caller).All[seq];
    room.Type = type;
    for (int64_t user : users) room.Users.push_back({.UserSeq = user});
    for (int64_t user : users) Welcome(caller, seq, user);
    return seq;
}

// The old users are copied first, so that only they get the entered notice, while the new ones are
// welcomed with the whole room. Users already inside are skipped, which also drops a number given
// twice. The system lines come last and go to old and new alike.
void ChatRooms::Enter(Caller& caller, int64_t room, const std::vector<int64_t>& users) {
    Room& entered = All(caller).All.at(room);
    const std::vector<RoomUser> before = entered.Users;
    UserChatRoomEnteredNtf notice{.RoomSeq = room};
    for (int64_t user : users) {
        if (entered.Has(user)) continue;
        // Earlier messages count as read: whoever enters a room with 40 messages starts at 40, and
        // the first unread one is a line about those who have just entered.
        entered.Users.push_back({.UserSeq = user, .ReadMessageCount = entered.MessageCount});
        notice.ChatUsers.push_back({.Data = DataOf(caller, user)});
    }
    for (const RoomUser& user : before) caller.Notify(user.UserSeq, notice);
    for (const ChatUser& user : notice.ChatUsers) Welcome(caller, room, user.Data.UserSeq);
    for (const ChatUser& user : notice.ChatUsers)
        Say(caller, room, SystemLine(caller, ChatSystemType::invite_chat, user.Data.Name));
}

// The next who writes to somebody who has left him alone invites him back, so only rooms of two say who it was.
void ChatRooms::Leave(Caller& caller, int64_t room, int64_t user) {
    // The user is taken out first, so neither the notice nor the line goes to him. After the last
    // one the room is erased, and the function must return there, as left would refer to a room
    // that is gone.
    Room& left = All(caller).All.at(room);
    std::erase_if(left.Users, [=](const RoomUser& one) { return one.UserSeq == user; });
    if (left.Users.empty()) {
        All(caller).All.erase(room);
        return;
    }
    for (const RoomUser& other : left.Users)
        caller.Notify(other.UserSeq, ChatRoomLeavedNtf{.RoomSeq = room, .UserSeq = user});
    const ChatUserData data = DataOf(caller, user);
    ChatMessageData line = SystemLine(caller, ChatSystemType::exit_chat, data.Name);
    // With one user left, the line takes another form that also carries the data of the one who
    // left; colour, key and value are read back from the line just built. When three users leave
    // one by one, only the second gets this: after the first, two remain, and after the third
    // there is no room.
    if (left.Users.size() == 1 && left.Type == ChatRoomType::UserChat) {
        int color = 0;
        std::string key, value;
        line.ReadSystemTextKeyValueData(color, key, value);
        line = ChatMessageData::CreateSystemLeavePrivateChatData(color, key, value, data);
    }
    Say(caller, room, std::move(line));
}

// Finds rooms by their people instead of by number: equal size, and everybody in users present.
// Each match is erased without a notice. users must name nobody twice, or {5, 5} would match a
// room of 5 and 6.
void ChatRooms::Close(Caller& caller, ChatRoomType type, const std::vector<int64_t>& users) {
    std::erase_if(All(caller).All, [&](const auto& room) {
        return room.second.Type == type && room.second.Users.size() == users.size() &&
               std::ranges::all_of(users, [&](int64_t user) { return room.second.Has(user); });
    });
}

static void Connect(Caller& caller, const ConnectChatReq& request, ConnectChatRes& answer) {
    answer.EncryptKey = caller.Connect(request.UserSeq);
    answer.WorldChatRoom = {.ChatRoomSeq = ChatRooms::WorldSeq, .Type = ChatRoomType::World};
    answer.PromotionChatRoom = {.ChatRoomSeq = ChatRooms::PromotionSeq, .Type = ChatRoomType::Promotion};
    for (const auto& [seq, room] : Look(caller.World).All) {
        if (!room.Has(request.UserSeq)) continue;
        if (room.Type == ChatRoomType::FamChat)
            answer.FamChatRoom = RecordOf<FamChatRoom>(caller, seq, room);
        else if (room.Type == ChatRoomType::CoupleChat)
            answer.CoupleChatRoom = RecordOf<CoupleChatRoom>(caller, seq, room);
        else
            answer.UserChatRooms.push_back(RecordOf<UserChatRoom>(caller, seq, room));
    }
    // Emoticons that are no longer favourites are sent too, with time 0, because
    // SetFavoriteEmoticon keeps their entry.
    for (auto [emoticon, time] : caller.World.Of<Chatter>(request.UserSeq).FavoriteEmoticons)
        answer.ChatSettings.EmoticonSettings.push_back(
            {.EmoticonId = static_cast<int>(emoticon), .FavoriteTime = time});
}

static void CreateRoom(Caller& caller, const CreateUserChatRoomReq& request, CreateUserChatRoomRes& answer) {
    using enum CreateUserChatRoomResult;
    const std::set<int64_t> invited(request.InviteUsers.begin(), request.InviteUsers.end());
    Require(!invited.empty() && invited.size() == request.InviteUsers.size(), InvalidData);
    Require(Text::Length(request.MessageData.Data) <= Limits::ChatLine, InvalidData);
    Require(std::ranges::all_of(request.InviteUsers, [&](int64_t user) { return CanInvite(caller, user); }),
            UserNotAvailable);
    // Strictly less, because the caller takes a place too: with a limit of 10, at most 9 can be
    // invited. Invite uses <= instead, since its caller is already counted in room.Users.
    Require(request.InviteUsers.size() < Limits::ChatRoomUsers, TooManyUsers);
    Require(CountPrivateRooms(caller.World, caller.UserSeq) < Limits::ChatRooms, TooManyRooms);
    for (int64_t user : request.InviteUsers)
        Require(CountPrivateRooms(caller.World, user) < Limits::ChatRooms, UserHasTooManyRooms);

    const int64_t seq = ++All(caller).LastRoomSeq;
    Room& room = All(caller).All[seq];
    room.Type = ChatRoomType::UserChat;
    for (int64_t user : request.InviteUsers) room.Users.push_back({.UserSeq = user});
    // He has read his own first message; the invited start at 0 and find it unread.
    room.Users.push_back({.UserSeq = caller.UserSeq, .ReadMessageCount = 1});
    Keep(room, Stamped(caller, Written<CreateUserChatRoomResult>(caller, request.MessageData)));
    answer.CreatedChatRoom = RecordOf<UserChatRoom>(caller, seq, room);
    answer.Messages = room.Messages;
    // The caller gets the room in the answer, so only the invited are welcomed. The first message
    // reaches them inside that notice, as Keep sends nothing.
    for (int64_t user : request.InviteUsers) Welcome(caller, seq, user);
}

static void Invite(Caller& caller, const InviteUserChatRoomReq& request, InviteUserChatRoomRes&) {
    using enum InviteUserChatRoomResult;
    Room& room = RoomOf(caller, request.RoomSeq, NoRoom);
    Require(room.Type == ChatRoomType::UserChat, NoRoom);
    Require(std::ranges::all_of(request.InviteUsers, [&](int64_t user) { return CanInvite(caller, user); }),
            UserNotAvailable);
    Require(room.Users.size() + request.InviteUsers.size() <= Limits::ChatRoomUsers, TooManyUsers);
    for (int64_t user : request.InviteUsers)
        Require(CountPrivateRooms(caller.World, user) < Limits::ChatRooms, UserHasTooManyRooms);
    ChatRooms::Enter(caller, request.RoomSeq, request.InviteUsers);
}

// People of the fams who are never here leave no chat by themselves, and each takes one of their places.
static void CloseDeserted(Caller& caller) {
    // Goes through the rooms of the whole world, not only the caller's. One player or one IsPerson
    // account is enough to keep a room; the latter leave by themselves through LeaveDeserted.
    std::erase_if(All(caller).All, [&](const auto& room) {
        return room.second.Type == ChatRoomType::UserChat &&
               std::ranges::none_of(room.second.Users, [&](const RoomUser& user) {
                   const UserAccount& account = std::as_const(caller.World).Account(user.UserSeq);
                   return account.IsPlayer() || account.IsPerson();
               });
    });
}

static void Leave(Caller& caller, const LeaveChatRoomReq& request, LeaveChatRoomRes& answer) {
    Require(RoomOf(caller, request.RoomSeq, ChatRoomResult::NoRoom).Type == ChatRoomType::UserChat,
            ChatRoomResult::NoRoom);
    ChatRooms::Leave(caller, request.RoomSeq, caller.UserSeq);
    CloseDeserted(caller);
    answer.RoomSeq = request.RoomSeq;
}

// The newest first, from the one before LastMessageSeq on; 0: from the last one.
static void GetMessages(Caller& caller, const GetChatMessagesReq& request, GetChatMessagesRes& answer) {
    const auto& rooms = Look(caller.World).All;
    const auto room = rooms.find(request.RoomSeq);
    Require(room != rooms.end() && room->second.Has(caller.UserSeq), ChatRoomResult::NoRoom);
    const std::vector<ChatMessage>& messages = room->second.Messages;
    // Messages is sorted by MessageSeq, which the binary search needs. end stands just after the
    // newest message to send: with 5, 8 and 9 in the room, a LastMessageSeq of 9 and a Count of 1,
    // it points at 9, the answer holds 8, and IsAvailableNext is true because 5 is left. A number
    // older than all kept messages gives an empty page.
    auto end = request.LastMessageSeq == 0
                   ? messages.end()
                   : std::ranges::lower_bound(messages, request.LastMessageSeq, {}, &ChatMessage::MessageSeq);
    // A Count of 0 or below is raised to 1 and a large one cut to ChatPage; the outer min keeps
    // end - count from passing the first message.
    const auto count = std::min<ptrdiff_t>(std::clamp(request.Count, 1, Limits::ChatPage), end - messages.begin());
    answer.RoomSeq = request.RoomSeq;
    answer.Messages.assign(std::reverse_iterator(end), std::reverse_iterator(end - count));
    answer.IsAvailableNext = end - count != messages.begin();
}

static void SetFavorite(Caller& caller, const SetFavoriteChatRoomReq& request, SetFavoriteChatRoomRes& answer) {
    using enum SetFavoriteChatRoomResult;
    Room& room = RoomOf(caller, request.RoomSeq, NoRoom);
    Require(room.Type == ChatRoomType::UserChat, InvalidRoom);
    room.Find(caller.UserSeq)->IsFavorite = request.IsFavorite;
    answer.RoomSeq = request.RoomSeq;
    answer.IsFavorite = request.IsFavorite;
}

static void Send(Caller& caller, const SendChatMessageReq& request, SendChatMessageRes&) {
    using enum SendChatMessageResult;
    Require(request.RoomSeq != ChatRooms::PromotionSeq, InvalidData);
    Require(Text::Length(request.MessageData.Data) <= Limits::ChatLine, TooLong);
    ChatMessageData message = Written<SendChatMessageResult>(caller, request.MessageData);
    if (request.RoomSeq == ChatRooms::WorldSeq) return WriteToWorld(caller, std::move(message));
    const Room& room = RoomOf(caller, request.RoomSeq, NoRoom);
    Require(room.Type != ChatRoomType::UserChat || room.Users.size() > 1, EmptyRoom);
    ChatRooms::Say(caller, request.RoomSeq, std::move(message));
}

static void SetReadInfo(Caller& caller, const SetChatRoomReadInfoReq& request, SetChatRoomReadInfoRes& answer) {
    using enum ChatRoomReadResult;
    std::set<int64_t> seen;
    for (const ChatRoomReadInfo& read : request.ReadInfos) {
        auto found = All(caller).All.find(read.RoomSeq);
        RoomUser* me = found == All(caller).All.end() ? nullptr : found->second.Find(caller.UserSeq);
        ChatRoomReadResult result = Success;
        // !me is tested first, since found may be the end. With 10 messages and 4 read, an entry
        // of 7 sets the count to 7, a second valid one for that room is Overlap, 11 is InvalidData
        // even when repeated, and a lone 4 is AlreadyRead. So the count only rises here and can't
        // pass MessageCount. A failed entry doesn't stop the others.
        if (!me || read.ReadCount > found->second.MessageCount)
            result = InvalidData;
        else if (!seen.insert(read.RoomSeq).second)
            result = Overlap;
        else if (read.ReadCount <= me->ReadMessageCount)
            result = AlreadyRead;
        else
            me->ReadMessageCount = read.ReadCount;
        if (result != Success) answer.FailedResults.push_back({.RoomSeq = read.RoomSeq, .Result = result});
    }
}

static void SetFavoriteEmoticon(Caller& caller, const SetFavoriteChatEmoticonReq& request,
                                SetFavoriteChatEmoticonRes& answer) {
    Require(Bag(caller).Count(ObtainType::Costume, request.EmoticonId) > 0,
            SetFavoriteChatEmoticonResult::EmoticonNotAvailable);
    // The entry is made when it is missing. Dropping a favourite sets its time to 0 and keeps the
    // entry.
    int64_t& time = caller.Own<Chatter>().FavoriteEmoticons[request.EmoticonId];
    time = request.IsFavorite ? caller.Now().ticks : 0;
    answer.EmoticonSetting = {.EmoticonId = request.EmoticonId, .FavoriteTime = time};
}

static void ShowNewFace(Caller& caller, const FaceChanged&) {
    for (const auto& [seq, room] : Look(caller.World).All) {
        const auto me = std::ranges::find(room.Users, caller.UserSeq, &RoomUser::UserSeq);
        if (me == room.Users.end()) continue;
        // One notice for each of his rooms, because it carries the room's number, and his flags
        // and read count differ from room to room. He gets it himself as well.
        const ChatUserChangedNtf notice{.RoomSeq = seq, .ChatUser = Shown(caller, *me)};
        for (const RoomUser& user : room.Users) caller.Notify(user.UserSeq, notice);
    }
}

// The chats of his fam and of his couple end with these.
static void LeaveForGood(Caller& caller, const AccountForgotten&) {
    // The numbers are gathered first, because Leave may erase a room from the very map that the
    // loop walks through.
    std::vector<int64_t> left;
    for (const auto& [seq, room] : Look(caller.World).All)
        if (room.Type == ChatRoomType::UserChat && room.Has(caller.UserSeq)) left.push_back(seq);
    for (int64_t room : left) ChatRooms::Leave(caller, room, caller.UserSeq);
    CloseDeserted(caller);
}

static void Begin(Caller& caller, const ServersStarted&) { CloseDeserted(caller); } // older worlds kept them
static const Listeners listeners(&ShowNewFace, &LeaveForGood, &Begin);

static const Answers answers(&Connect, &CreateRoom, &Invite, &Leave, &GetMessages, &SetFavorite, &Send, &SetReadInfo,
                             &SetFavoriteEmoticon);
