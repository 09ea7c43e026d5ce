// What the other people say, and what the veteran has heard.
#include "server/Accounts.h"
#include "server/ChatRooms.h"
#include "server/People.h"
#include "server/Person.h"

using namespace Messages;

namespace {

using Lines = Person::Lines;

// There are 12 lines here and 8 in Thai. Both lists must stay longer than the six lines that
// Remember keeps, or SomethingNew could search for an unheard one without end.
constexpr const char* WorldLines[] = {
    "Anyone up for First Step on hard?",
    "Finally got a full combo!!",
    "Which hat goes with the neon jacket?",
    "Good evening, dancers",
    "My fam has two free places",
    "That last finish move... my thumbs hurt",
    "Who else is here instead of sleeping?",
    "brb, changing shoes. Again.",
    "Looking for a partner for slow songs",
    "160 BPM and not one miss. Just saying",
    "Is the judge key space? Asking for a friend",
    "Happy birthday Luna!",
};
constexpr const char* WorldLinesThai[] = {
    "สวัสดีตอนเย็นจ้า",     "ใครว่างมาเต้นกัน",       "เพิ่งได้ฟูลคอมโบครั้งแรก!!",   "ชุดนี้เข้ากับหมวกไหมนะ",
    "หาเพื่อนเข้าแฟมอยู่นะ", "เพลงเร็วไป มือพันกันหมด", "พรุ่งนี้สองทุ่มเจอกันเหมือนเดิม", "ขอเพลงช้าๆ หน่อยได้ไหม",
};
constexpr const char* Replies[] = {
    "Ha, same here",       "One more song?", "Nice!! Show me later", "Give me five minutes",   "You always say that :)",
    "Sounds like a plan.", "Love it",        "Meet you in the hall", "I need new shoes first",
};
constexpr const char* RepliesThai[] = {"555 เหมือนกันเลย", "อีกเพลงไหม", "ได้เลย!", "เดี๋ยวตามไปนะ", "ดีมากเลย", "รอแป๊บนึงนะ"};
constexpr const char* AnswersToQuestions[] = {"Sure!", "Hmm, maybe later", "I think so", "Always!",
                                              "Ask me again after this song"};
constexpr const char* AnswersToQuestionsThai[] = {"ได้สิ!", "น่าจะได้นะ", "ขอคิดดูก่อน", "ไว้หลังเพลงนี้นะ"};

const char* AnswerTo(Person& me, const std::string& text) {
    const bool isQuestion = text.find('?') != std::string::npos;
    if (Person::IsThai(text)) return me.OneOf(isQuestion ? Lines(AnswersToQuestionsThai) : Lines(RepliesThai));
    return me.OneOf(isQuestion ? Lines(AnswersToQuestions) : Lines(Replies));
}

void Write(Person& me, int64_t room, const char* text) {
    me.Send(SendChatMessageReq{.RoomSeq = room, .MessageData = SendChatMessageData::CreateTextData(text)});
}

struct Heard {
    RECORD(Heard)
    std::vector<std::string> Lines; // in the world, by anybody; the last one at the end
};
DESCRIBE(Heard)

void Remember(Person& me, const std::string& line) {
    constexpr size_t Most = 6;
    std::vector<std::string>& lines = me.Memory<Heard>().Lines;
    lines.push_back(line);
    if (lines.size() > Most) lines.erase(lines.begin());
}

// Nobody says what has just been said.
const char* SomethingNew(Person& me, Lines lines) {
    // Starts at a random line and steps on, going round at the end, until one isn't among the last
    // heard. With 8 lines and a start at 7, which was just said, it tries 0 next.
    size_t line = me.Random(static_cast<int>(lines.size()));
    while (std::ranges::count(me.Memory<Heard>().Lines, lines[line])) line = (line + 1) % lines.size();
    return lines[line];
}

void TalkToTheWorld(Person& me) {
    const bool isThai = Person::IsThai(me.Account().Player.userInfo.Comment);
    Write(me, ChatRooms::WorldSeq, SomethingNew(me, isThai ? Lines(WorldLinesThai) : Lines(WorldLines)));
    // Books itself again, so one call from WakeUp keeps the person talking; the random part keeps
    // the people from speaking in step.
    me.After(240 + me.Random(480), &TalkToTheWorld);
}

// In the world one of them may answer, in a group some, and a friend always does.
bool WantsToAnswer(Person& me, int64_t room, int64_t messageSeq) {
    // The world has no entry and so counts 0 users. There the message's number picks who answers:
    // for message 47, the people with UserSeq 13, 33 and so on, one in twenty of consecutive
    // numbers. In a group of five, Random(4) gives 0 to 3, so each person answers half of the
    // time; in a group of three, each always does.
    const int users = ChatRooms::CountUsers(me.World, room);
    if (users == 0) return (messageSeq + me.UserSeq) % 20 == 0;
    return users == 2 || me.Random(users - 1) < 2;
}

void AnswerLater(Person& me, int64_t room, const ChatMessage& message) {
    if (message.Data.Type != ChatMessageType::Text) return;
    int64_t sender = 0;
    std::string name, text;
    message.Data.ReadTextData(sender, name, text);
    // Remembered before the checks below, so lines by the other people, and his own, count as said
    // too.
    if (room == ChatRooms::WorldSeq) Remember(me, text);
    // A line by one of the people is never answered, or their answers would set off answers
    // without end.
    if (me.World.Account(sender).IsPerson() || !WantsToAnswer(me, room, message.MessageSeq)) return;
    // Room and text are copied into the lambda, since message belongs to the notice and may be
    // gone when it runs.
    me.After(3 + me.Random(5), [room, text](Person& me) { Write(me, room, AnswerTo(me, text)); });
}

} // namespace

// Each private chat takes one of their few places.
static void LeaveDeserted(Person& me) {
    for (int64_t room : ChatRooms::Deserted(me.World, me.UserSeq)) me.Send(LeaveChatRoomReq{.RoomSeq = room});
}

static void WakeUp(Person& me, const Woke&) {
    LeaveDeserted(me);
    me.After(5 + me.Random(480), &TalkToTheWorld);
}
// The people stay a while after somebody leaves and look only then; while a player is still in the
// room, Deserted doesn't list it.
static void HearOfLeaving(Person& me, const ChatRoomLeavedNtf&) { me.After(60, &LeaveDeserted); }
static void Hear(Person& me, const ChatMessageReceivedNtf& notice) { AnswerLater(me, notice.RoomSeq, notice.Message); }
static void BeInvited(Person& me, const UserChatRoomInvitedNtf& notice) {
    // The first message of a new chat comes only inside the invitation, so it is answered from
    // here; Hear gets the later ones.
    for (const ChatMessage& message : notice.Messages) AnswerLater(me, notice.UserChatRoom.ChatRoomSeq, message);
}
static const Behaviour behaviour(&WakeUp, &HearOfLeaving, &Hear, &BeInvited);

// The veteran's rooms

namespace {

struct Said {
    int who; // of the room's people; the last one is the veteran
    const char* text;
};

// An evening's talk, which ends so many hours ago.
void Tell(Caller& caller, int64_t room, const std::vector<int64_t>& users, std::span<const Said> talk,
          double hoursAgo) {
    // Starts one step of 3 minutes too early, because the loop steps before each line: with 12
    // lines the first is said 33 minutes before the end, and the last exactly hoursAgo hours
    // before now.
    DateTime time = caller.Now().AddHours(-hoursAgo).AddMinutes(-3.0 * static_cast<double>(talk.size()));
    for (const Said& line : talk) {
        const UserAccount& who = caller.World.Account(users.at(line.who));
        time = time.AddMinutes(3);
        ChatRooms::Remember(caller, room, ChatMessageData::CreateTextData(who.UserSeq(), who.Nick(), line.text), time);
    }
}

constexpr Said OldTalk[] = {
    {0, "Are you there?"},
    {1, "Always"},
    {0, "Same song as yesterday?"},
    {1, "Only if I may choose the stage"},
    {0, "Fine. But not the rooftop again"},
    {1, "The rooftop it is!"},
    {0, ":("},
    {1, "Good game! That finish..."},
    {0, "Told you. Thumbs of steel"},
    {1, "Tomorrow again?"},
    {0, "Tomorrow again."},
    {1, "Night!"},
};
constexpr Said MinaTalk[] = {
    {1, "I dreamt of arrows last night"},
    {0, "Haha. Left, left, up?"},
    {1, "Exactly those. And I missed the up."},
    {0, "One more song, then bed. Promise."},
    {1, "You said that an hour ago"},
    {0, "It was a long song"},
    {0, "Look what I found in the mall today: the jacket with the lights!"},
    {0, "Shall I keep a place for you?"},
};
constexpr Said FridayTalk[] = {
    {0, "Friday, nine o'clock. Who is in?"},
    {1, "Me"},
    {2, "me too, but I have to leave at ten"},
    {4, "In!"},
    {3, "Can we please start with something slower than last week? My hands haven't forgiven me"},
    {0, "No promises"},
    {1, "Ha"},
    {4, "I bring the playlist"},
    {2, "oh no"},
    {3, "OH NO"},
};
constexpr Said ThaiTalk[] = {
    {0, "วันนี้เต้นกันกี่โมงดี"},
    {2, "สองทุ่มเหมือนเดิมไหม"},
    {1, "ได้เลย เจอกันที่ห้องเดิมนะ"},
    {0, "ใครมาสายเลี้ยงน้ำ"},
    {1, "เมื่อวานใครมาสายนะ ใช่คนที่บอกว่ารถติดทั้งที่อยู่บ้านหรือเปล่า"},
    {0, "ไม่ใช่เราแน่นอน"},
};

// users is a copy because the caller is added at its end, where Said expects the veteran; the
// order of the others must fit the numbers in the talk. SetRead comes after Tell, as it counts
// back from the messages told.
int64_t OpenRoom(Caller& caller, ChatRoomType type, std::vector<int64_t> users, std::span<const Said> talk,
                 double hoursAgo, int unread) {
    users.push_back(caller.UserSeq);
    const int64_t room = ChatRooms::Open(caller, type, users);
    Tell(caller, room, users, talk, hoursAgo);
    ChatRooms::SetRead(caller, room, unread);
    return room;
}

void AddRooms(Caller& caller) {
    // People are taken by index without a check, up to people[17], so there must be at least 18 of
    // them.
    const std::vector<int64_t> people = People::All(caller.World);
    const std::vector<int64_t> mina = {people[0], caller.UserSeq};
    const int64_t withMina = ChatRooms::Open(caller, ChatRoomType::UserChat, mina);
    // From the oldest evening to the latest, since message numbers must follow time. 12 evenings
    // of 12 lines and the 8 of MinaTalk make 152 messages, under the 300 a room keeps; with 2
    // unread, 150 are read.
    for (int evening = 12; evening > 0; --evening) Tell(caller, withMina, mina, OldTalk, 24 * evening);
    Tell(caller, withMina, mina, MinaTalk, 0.5);
    ChatRooms::SetRead(caller, withMina, /*unread=*/2);

    OpenRoom(caller, ChatRoomType::UserChat, {people[1], people[4], people[8], people[5]}, FridayTalk, 3, /*unread=*/3);
    OpenRoom(caller, ChatRoomType::UserChat, {people[2], people[10]}, ThaiTalk, 20, /*unread=*/0);
    const int64_t withRemy = OpenRoom(caller, ChatRoomType::UserChat, {people[17]}, std::span(OldTalk).first(4), 50, 0);
    // The veteran stays alone in this room. He has read its 4 lines, and the line about the
    // leaving is a fifth, unread one.
    ChatRooms::Leave(caller, withRemy, people[17]);
}
const Given veteran("Veteran", &AddRooms);

// Somebody with a room of every kind.
void AddGroups(Caller& caller) {
    // The veteran's private rooms come first; the fam and couple chats are added to them.
    Given::Apply(caller, "Veteran");
    const std::vector<int64_t> people = People::All(caller.World);
    OpenRoom(caller, ChatRoomType::FamChat, {people[1], people[4], people[8], people[5]}, FridayTalk, 1, /*unread=*/4);
    OpenRoom(caller, ChatRoomType::CoupleChat, {people[13]}, MinaTalk, 2, /*unread=*/0);
}
const Given chatter("Chatter", &AddGroups);

} // namespace
