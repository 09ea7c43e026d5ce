// The texts of chat messages.
#include "engine/core/Text.h"
#include "protocol/Chat.h"
#include "protocol/SpanUtility.h"

using namespace Messages;

namespace {

// Takes the first character of the constant in the header, so a separator of two characters would
// be cut to one here.
constexpr char Separator = *ChatMessageData::Separator;

// The Take overloads read one part each and move place on for the next. They must stand above
// Read: for numbers and strings the template finds only overloads declared before it. This one
// accepts enums of one byte; a wider enum matches no overload and fails to compile instead of
// being cut short.
template <class E>
    requires std::is_enum_v<E> && (sizeof(E) == 1)
void Take(std::string_view text, int& place, E& part) {
    part = static_cast<E>(SpanUtility::ReadByte(text, Separator, place));
}
void Take(std::string_view text, int& place, int& part) { part = SpanUtility::ReadInt(text, Separator, place); }
void Take(std::string_view text, int& place, int64_t& part) { part = SpanUtility::ReadLong(text, Separator, place); }
void Take(std::string_view text, int& place, std::string& part) {
    part = SpanUtility::ReadString(text, Separator, place);
}
// The place arrives as one part, the text that ToString made when the message was written, so that
// text must not hold the separator.
void Take(std::string_view text, int& place, SessionLocation& part) {
    part = SessionLocation::Parse(SpanUtility::ReadString(text, Separator, place));
}

// TakeRest gets place by value, since nothing is read after the last part. An int or a string can
// stand last; another type needs its own overload.
void TakeRest(std::string_view text, int place, int& part) { part = SpanUtility::ReadIntAll(text, place); }
void TakeRest(std::string_view text, int place, std::string& part) { part = SpanUtility::ReadStringAll(text, place); }

// The last part is all that is left, with its separators.
void Read(const std::string& text, auto parts, auto& last) {
    // One position is shared by all the Take calls, each going on where the one before stopped.
    int place = 0;
    try {
        // The fold over the comma runs strictly from left to right, so the order in std::tie is
        // the order in the text. The tuple is passed by value but holds references, so the
        // caller's variables are filled. With (userSeq, name) and then text, "7|Ann|hi|there"
        // gives 7, "Ann" and "hi|there".
        std::apply([&](auto&... part) { (Take(text, place, part), ...); }, parts);
        TakeRest(text, place, last);
    } catch (const std::logic_error& error) { // a part is missing, or is no number
        // The parts read before the bad one have already been written to the caller's variables,
        // so after this error they are a mix of old and new values.
        throw ChatFormatError(std::string(error.what()) + ", in \"" + text + "\"");
    }
}

// Strings go in as they are, with no escaping. Only the last part of a message may therefore hold
// the separator; in an earlier one it would shift all that follows.
void Append(std::string& text, const std::string& part) { text += part; }
void Append(std::string& text, std::integral auto number) { text += std::to_string(number); }
// The cast to int makes an enum travel as its number and not its name. It also keeps a one-byte
// enum from being taken for a character. Renumbering an enum thus changes the meaning of messages,
// while renaming a value does not.
template <class E>
    requires std::is_enum_v<E>
void Append(std::string& text, E value) {
    text += std::to_string(static_cast<int>(value));
}

// Puts the separator before each part but the first, so none is added at the end: 5, "Ann" and
// "hi" give "5|Ann|hi". An empty part still keeps its place: with an empty text the result is
// "5|Ann|".
std::string Joined(const auto& first, const auto&... others) {
    std::string text;
    Append(text, first);
    ((text += Separator, Append(text, others)), ...);
    return text;
}

// Only the type and the text are set; the other fields keep their defaults, and a caller that
// needs them fills them in afterwards.
ChatMessageData Make(ChatMessageType type, const auto&... parts) { return {.Type = type, .Data = Joined(parts...)}; }

// The same for a message on its way out. The functions that use it pass only the content, without
// the number and name of the sender.
SendChatMessageData MakeToSend(ChatMessageType type, const auto&... parts) {
    return {.Type = type, .Data = Joined(parts...)};
}

} // namespace

// The order of the parts here must stay the same as in ReadTextData; each Create function with a
// reader below is bound to it in this way. The text stands last because a player may type the
// separator in it.
ChatMessageData ChatMessageData::CreateTextData(int64_t userSeq, const std::string& name, const std::string& text) {
    return Make(ChatMessageType::Text, userSeq, name, text);
}
ChatMessageData ChatMessageData::CreateEmoticonData(int64_t userSeq, const std::string& name, int emoticonId) {
    return Make(ChatMessageType::Emoticon, userSeq, name, emoticonId);
}
// The motion is written as a 64-bit number, but ReadMotionTextData takes it back through an int,
// so it must fit one.
ChatMessageData ChatMessageData::CreateMotionTextData(int64_t userSeq, const std::string& name, int64_t motionIndex,
                                                      const std::string& text) {
    return Make(ChatMessageType::MotionText, userSeq, name, motionIndex, text);
}
// Nine parts, with the free message last. The location is written by ToString and read back by
// SessionLocation::Parse, and the enums go as numbers.
ChatMessageData ChatMessageData::CreateGameRoomInviteChatData(int64_t userSeq, const std::string& name,
                                                              const ChatGameRoomInviteData& invite,
                                                              const std::string& message) {
    return Make(ChatMessageType::GameRoomInvite, userSeq, name, invite.SessionLocation.ToString(), invite.Category,
                invite.GameMode, invite.TeamSetting, invite.MusicIndex, invite.BpmType, message);
}
// Keeps the type and the text of an ordinary invitation, so ReadGameRoomInviteChatData reads it as
// well. The profile, gender and level of the sender travel beside the text in fields of their own.
ChatMessageData ChatMessageData::CreateGameRoomPromotionChatData(const ChatUserData& sender,
                                                                 const ChatGameRoomInviteData& invite,
                                                                 const std::string& message) {
    ChatMessageData data = CreateGameRoomInviteChatData(sender.UserSeq, sender.Name, invite, message);
    data.IsIncludeProfile = true;
    data.Profile = sender.Profile;
    data.Gender = sender.Gender;
    data.Level = sender.Level;
    return data;
}
// Eleven parts, in the order in which ReadSystemLeavePrivateChatData takes them. The user is
// packed into the text itself, so the name, hash key and address of the picture must be free of
// separators.
ChatMessageData ChatMessageData::CreateSystemLeavePrivateChatData(int colorIndex, const std::string& key,
                                                                  const std::string& value, const ChatUserData& user) {
    ChatMessageData data = Make(ChatMessageType::SystemLeavePrivateChat, colorIndex, key, value, user.UserSeq,
                                user.Name, user.Gender, user.Profile.ImageIndex, user.Profile.HashKey,
                                user.Profile.ProfileUrl, user.Profile.FrameIndex, user.Level);
    // The level stands twice, in the text and in its field; the rest of the user is in the text
    // alone.
    data.Level = user.Level;
    return data;
}
ChatMessageData ChatMessageData::CreateSystemTextKeyData(int colorIndex, const std::string& key) {
    return Make(ChatMessageType::SystemTextKey, colorIndex, key);
}
ChatMessageData ChatMessageData::CreateSystemTextKeyValueData(int colorIndex, const std::string& key,
                                                              const std::string& value) {
    return Make(ChatMessageType::SystemTextKeyValue, colorIndex, key, value);
}

// Like the other readers of ChatMessageData, it reports a damaged text by throwing ChatFormatError
// and has no result to check. The caller must pick the reader by Type, as nothing here compares
// it.
void ChatMessageData::ReadTextData(int64_t& userSeq, std::string& name, std::string& text) const {
    Read(Data, std::tie(userSeq, name), text);
}

void ChatMessageData::ReadEmoticonData(int64_t& userSeq, std::string& name, int& emoticonId) const {
    Read(Data, std::tie(userSeq, name), emoticonId);
}

// The address comes last, so it is kept whole even with a separator in it; the hash key before it
// is cut at the first one.
void ChatMessageData::ReadImageData(int64_t& userSeq, std::string& name, std::string& hashKey, std::string& url) const {
    Read(Data, std::tie(userSeq, name, hashKey), url);
}

void ChatMessageData::ReadMotionTextData(int64_t& userSeq, std::string& name, int64_t& motionIndex,
                                         std::string& text) const {
    int motion = 0; // motions have short numbers; a longer one is damaged
    Read(Data, std::tie(userSeq, name, motion), text);
    // Reached only when the whole text was read; after an error motionIndex keeps its old value,
    // though the number and name of the user may have changed.
    motionIndex = motion;
}

void ChatMessageData::ReadGameRoomInviteChatData(int64_t& userSeq, std::string& name, ChatGameRoomInviteData& invite,
                                                 std::string& message) const {
    Read(Data,
         std::tie(userSeq, name, invite.SessionLocation, invite.Category, invite.GameMode, invite.TeamSetting,
                  invite.MusicIndex, invite.BpmType),
         message);
}

void ChatMessageData::ReadSystemLeavePrivateChatData(int& colorIndex, std::string& key, std::string& value,
                                                     ChatUserData& user) const {
    // Read into a local first and handed over at the end, so FrameIndex stays untouched when Read
    // throws.
    int frame = 0;
    std::string others; // of newer clients
    // With others as the last part, the level is read as one part of its own, and whatever follows
    // it is taken in and dropped.
    Read(Data,
         std::tie(colorIndex, key, value, user.UserSeq, user.Name, user.Gender, user.Profile.ImageIndex,
                  user.Profile.HashKey, user.Profile.ProfileUrl, frame, user.Level),
         others);
    user.Profile.FrameIndex = frame;
}

void ChatMessageData::ReadSystemTextData(int& colorIndex, std::string& text) const {
    Read(Data, std::tie(colorIndex), text);
}

// A key has the same layout as a plain system text, a colour and then the rest, so one reader
// serves both.
void ChatMessageData::ReadSystemTextKeyData(int& colorIndex, std::string& key) const {
    ReadSystemTextData(colorIndex, key);
}

// The value takes all that is left. From "3|k|a|b" this gives the value "a|b", where
// ReadSystemTextKeyValue2Data gives "a" and "b"; the two are not interchangeable.
void ChatMessageData::ReadSystemTextKeyValueData(int& colorIndex, std::string& key, std::string& value) const {
    Read(Data, std::tie(colorIndex, key), value);
}

void ChatMessageData::ReadSystemTextKeyValue2Data(int& colorIndex, std::string& key, std::string& value,
                                                  std::string& value2) const {
    Read(Data, std::tie(colorIndex, key, value), value2);
}

// Here the number of the user comes before the colour, unlike in the other system texts. Reading
// it with ReadSystemTextKeyValueData would take that number for the colour and the colour for the
// key.
void ChatMessageData::ReadSystemTextKeyValueWithUserSeqData(int64_t& userSeq, int& colorIndex, std::string& key,
                                                            std::string& value) const {
    Read(Data, std::tie(userSeq, colorIndex, key), value);
}

SendChatMessageData SendChatMessageData::CreateTextData(const std::string& text) {
    return MakeToSend(ChatMessageType::Text, text);
}
SendChatMessageData SendChatMessageData::CreateEmoticonData(int emoticonId) {
    return MakeToSend(ChatMessageType::Emoticon, emoticonId);
}
SendChatMessageData SendChatMessageData::CreateMotionTextData(int64_t motionIndex, const std::string& text) {
    return MakeToSend(ChatMessageType::MotionText, motionIndex, text);
}

// The text before the first "|" and the one after it.
static bool Divide(const std::string& data, std::string& first, std::string& rest) {
    // Splits at the first separator only: "12|hi|you" becomes "12" and "hi|you".
    size_t place = data.find(Separator);
    // Leaves both results as they were, which is why the callers clear theirs beforehand.
    if (place == std::string::npos) return false;
    first = data.substr(0, place);
    // When the separator is the last character, place + 1 equals the length; substr allows that
    // and gives an empty rest.
    rest = data.substr(place + 1);
    return true;
}

// The whole text is the message, separators included. The readers of SendChatMessageData answer
// with false where those of ChatMessageData throw; here an empty text is refused.
bool SendChatMessageData::ReadTextData(std::string& text) const {
    text = Data;
    return !text.empty();
}
bool SendChatMessageData::ReadEmoticonData(int& emoticonId) const {
    // Cleared first, so that no old number of the caller is left to be taken for the answer.
    emoticonId = 0;
    return ParseText(TypeOf<int>(), Text::Trim(Data), &emoticonId);
}
// False only when there is no separator; both results are then empty. An empty hash key or address
// beside a separator still counts as read.
bool SendChatMessageData::ReadImageData(std::string& hashKey, std::string& url) const {
    hashKey.clear();
    url.clear();
    return Divide(Data, hashKey, url);
}
bool SendChatMessageData::ReadMotionTextData(int64_t& motionIndex, std::string& text) const {
    motionIndex = 0;
    text.clear();
    std::string motion;
    if (!Divide(Data, motion, text)) return false;
    // The result of the parsing is not looked at: true means only that a separator was found, and
    // the text is delivered even if the part before it is no number.
    ParseText(TypeOf<int64_t>(), Text::Trim(motion), &motionIndex);
    return true;
}
