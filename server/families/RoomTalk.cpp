// What is said in a room, and what calls others there.
#include "protocol/GameRoom.h"

#include "engine/core/Text.h"
#include "protocol/Limits.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/ChatRooms.h"
#include "server/Contacts.h"
#include "server/Friends.h"
#include "server/GameRooms.h"

using namespace Messages;

namespace {

// One second less than the client's own wait, so that a request which arrives a little early by
// the server's clock still passes.
constexpr double PromotionPause = 9; // seconds; the client waits for 10

struct Promoter {
    RECORD(Promoter)
    DateTime Time; // of his last promotion
};
DESCRIBE(Promoter)

const GameRoom& RoomOf(const Caller& caller, Refusal otherwise) {
    // The room is the one where the caller is now and doesn't come from the request, so nobody can
    // speak in another room by naming it.
    const GameRoom* room = GameRooms::Find(caller.World, DanceHall::PlaceOf(caller.World, caller.UserSeq).Room);
    Require(room, otherwise);
    return *room;
}

// Builds the message anew from the parts that it can read, under the caller's own number and nick,
// so that no sender named in the request reaches the others.
ChatMessageData Written(Caller& caller, const SendChatMessageData& message) {
    using enum GameRoomChatResult;
    const std::string& nick = caller.Account().Nick();
    std::string text;
    int emoticon = 0;
    int64_t motion = 0;
    // Motions and emoticons are both looked up in the bag as costumes.
    auto owns = [&](int64_t costume) { return Bag(caller).Count(ObtainType::Costume, costume) > 0; };
    switch (message.Type) {
    case ChatMessageType::Text:
        Require(message.ReadTextData(text), ResultCode::InvalidParameter);
        Require(Text::Length(text) <= Limits::ChatLine, TooLong);
        return ChatMessageData::CreateTextData(caller.UserSeq, nick, text);
    case ChatMessageType::MotionText:
        Require(message.ReadMotionTextData(motion, text), ResultCode::InvalidParameter);
        Require(Text::Length(text) <= Limits::ChatLine, TooLong);
        // The text can stand alone, so a missing motion is dropped. A missing emoticon would leave
        // nothing to send and is refused below.
        if (!owns(motion)) return ChatMessageData::CreateTextData(caller.UserSeq, nick, text); // no longer
        return ChatMessageData::CreateMotionTextData(caller.UserSeq, nick, motion, text);
    case ChatMessageType::Emoticon:
        Require(message.ReadEmoticonData(emoticon), ResultCode::InvalidParameter);
        Require(owns(emoticon), EmoticonNotAvailable);
        return ChatMessageData::CreateEmoticonData(caller.UserSeq, nick, emoticon);
    // What a client sends through Say is limited to the three types above.
    default: throw Refusal(ResultCode::InvalidParameter);
    }
}

void Say(Caller& caller, const GameRoomSendChatMessageReq& request, GameRoomSendChatMessageRes&) {
    const GameRoom& room = RoomOf(caller, GameRoomChatResult::NoRoom);
    const ChatMessage message{.Data = Written(caller, request.MessageData), .CreateTime = caller.Now().ticks};
    GameRooms::Notify(caller, room, GameRoomChatMessageReceivedNtf{.Message = message});
}

// Only the master calls others, in words of his own.
template <class Result> ChatMessageData Invitation(Caller& caller, const std::string& message) {
    // Result is the enum of the request at hand. It has to offer NoRoom, NotMaster and
    // WrongMessage, so that Promote and Invite share these checks but answer with their own codes.
    const GameRoom& room = RoomOf(caller, Result::NoRoom);
    Require(room.IsMaster(caller.UserSeq), Result::NotMaster);
    Require(!message.empty() && Text::Length(message) <= Limits::ChatLine, Result::WrongMessage);
    return ChatMessageData::CreateGameRoomInviteChatData(
        caller.UserSeq, caller.Account().Nick(),
        {.SessionLocation = DanceHall::LocationOf(caller.World, caller.UserSeq),
         .Category = room.Options.Category,
         .GameMode = room.Options.GameMode,
         .TeamSetting = room.Options.TeamSetting,
         .MusicIndex = room.Options.MusicIndex,
         .BpmType = room.Options.BpmType},
        message);
}

void Promote(Caller& caller, const SendGameRoomPromotionReq& request, SendGameRoomPromotionRes&) {
    const ChatMessageData message = Invitation<GameRoomPromotionResult>(caller, request.Message);
    Promoter& me = caller.Own<Promoter>();
    // After a promotion at 12:00:00 the next one passes from 12:00:09 on. A refused try doesn't
    // touch Time and so doesn't lengthen the wait.
    Require(caller.Now() >= me.Time.AddSeconds(PromotionPause), GameRoomPromotionResult::TooSoon);
    me.Time = caller.Now();
    ChatRooms::SayToAll(caller, ChatRooms::PromotionSeq, message);
}

void Invite(Caller& caller, const SendGameRoomInviteReq& request, SendGameRoomInviteRes&) {
    using enum GameRoomInviteResult;
    const int64_t me = caller.UserSeq, other = request.UserSeq;
    const ChatMessageData message = Invitation<GameRoomInviteResult>(caller, request.Message);
    Require(other != me && caller.World.Accounts().contains(other), UserNotFound);
    // A block counts even if the two already share a chat, whereas the ChatInvite option below
    // matters only when a new one has to be opened.
    Require(!Friends::HasBlocked(caller.World, other, me), Blocked);
    int64_t chat = ChatRooms::FindPrivate(caller.World, me, other);
    // 0 means that they have no private chat yet. The option and the places of both players are
    // checked before Open, so a refusal leaves no empty chat behind.
    if (chat == 0) {
        Require(Contacts::Accepts(caller.World, other, &PlayerOptions::ChatInvite, me), Blocked);
        Require(ChatRooms::HasPlaceForPrivate(caller.World, me), TooManyRooms);
        Require(ChatRooms::HasPlaceForPrivate(caller.World, other), UserHasTooManyRooms);
        chat = ChatRooms::Open(caller, ChatRoomType::UserChat, {other, me});
    }
    ChatRooms::Say(caller, chat, message);
}

} // namespace

static const Answers answers(&Say, &Promote, &Invite);
