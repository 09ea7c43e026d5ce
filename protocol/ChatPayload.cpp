// The texts of chat messages.
#include "engine/core/Text.h"
#include "protocol/Chat.h"

using namespace Messages;

namespace {

template <class T> bool ParseNumber(std::string_view text, T& value) {
    std::string digits = Text::Trim(text);
    if (digits.starts_with('+') && digits.size() > 1 && digits[1] != '-') digits.erase(0, 1);
    return ParseText(TypeOf<T>(), digits, &value);
}

// Takes the parts of a text one after the other.
class PayloadReader {
public:
    explicit PayloadReader(std::string_view text) : _text(text) {}

    // Up to the next "|". After the last one the same part is read again, as older clients do.
    void Read(std::string& part) {
        if (_place >= _text.size()) {
            part.clear();
            _place = _text.size() + 1;
            return;
        }
        size_t end = _text.find(ChatMessageData::Separator, _place);
        part = _text.substr(_place, end - _place);
        if (end != std::string_view::npos) _place = end + 1;
    }
    template <class T>
    requires std::integral<T>
    void Read(T& number) {
        std::string part;
        Read(part);
        ToNumber(part, number);
    }
    void ReadRest(std::string& part) {
        if (_place > _text.size()) throw ChatFormatError("a part is missing in \"" + std::string(_text) + "\"");
        part = _text.substr(_place);
    }
    template <class T>
    requires std::integral<T>
    void ReadRest(T& number) {
        std::string part;
        ReadRest(part);
        ToNumber(part, number);
    }

private:
    template <class T> void ToNumber(const std::string& part, T& number) const {
        if (!ParseNumber(part, number))
            throw ChatFormatError("\"" + part + "\" is no number, in \"" + std::string(_text) + "\"");
    }

    std::string_view _text;
    size_t _place = 0;
};

void Append(std::string& text, const std::string& part) { text += part; }
void Append(std::string& text, std::integral auto number) { text += std::to_string(number); }

std::string Joined(const auto& first, const auto&... others) {
    std::string text;
    Append(text, first);
    ((text += ChatMessageData::Separator, Append(text, others)), ...);
    return text;
}

ChatMessageData Make(ChatMessageType type, const auto&... parts) {
    return {.Type = static_cast<uint8_t>(type), .Data = Joined(parts...)};
}

SendChatMessageData MakeToSend(ChatMessageType type, const auto&... parts) {
    return {.Type = static_cast<uint8_t>(type), .Data = Joined(parts...)};
}

} // namespace

ChatMessageData ChatMessageData::CreateTextData(int64_t userSeq, const std::string& name, const std::string& text) {
    return Make(ChatMessageType::Text, userSeq, name, text);
}
ChatMessageData ChatMessageData::CreateEmoticonData(int64_t userSeq, const std::string& name, int emoticonId) {
    return Make(ChatMessageType::Emoticon, userSeq, name, emoticonId);
}
ChatMessageData ChatMessageData::CreateImageData(int64_t userSeq, const std::string& name, const std::string& hashKey,
                                                 const std::string& url) {
    return Make(ChatMessageType::Image, userSeq, name, hashKey, url);
}
ChatMessageData ChatMessageData::CreateMotionTextData(int64_t userSeq, const std::string& name, int64_t motionIndex,
                                                      const std::string& text) {
    return Make(ChatMessageType::MotionText, userSeq, name, motionIndex, text);
}
ChatMessageData ChatMessageData::CreateGameRoomInviteChatData(int64_t userSeq, const std::string& name,
                                                              const ChatGameRoomInviteData& invite,
                                                              const std::string& message) {
    return Make(ChatMessageType::GameRoomInvite, userSeq, name, invite.SessionLocation.ToString(), invite.Category,
                invite.GameMode, invite.TeamSetting, invite.MusicIndex, invite.BpmType, message);
}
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
ChatMessageData ChatMessageData::CreateSystemLeavePrivateChatData(int colorIndex, const std::string& key,
                                                                  const std::string& value, const ChatUserData& user) {
    ChatMessageData data = Make(ChatMessageType::SystemLeavePrivateChat, colorIndex, key, value, user.UserSeq,
                                user.Name, user.Gender, user.Profile.ImageIndex, user.Profile.HashKey,
                                user.Profile.ProfileUrl, user.Profile.FrameIndex, user.Level);
    data.Level = user.Level;
    return data;
}
ChatMessageData ChatMessageData::CreateSystemTextData(int colorIndex, const std::string& text) {
    return Make(ChatMessageType::SystemText, colorIndex, text);
}
ChatMessageData ChatMessageData::CreateSystemTextKeyData(int colorIndex, const std::string& key) {
    return Make(ChatMessageType::SystemTextKey, colorIndex, key);
}
ChatMessageData ChatMessageData::CreateSystemTextKeyValueData(int colorIndex, const std::string& key,
                                                              const std::string& value) {
    return Make(ChatMessageType::SystemTextKeyValue, colorIndex, key, value);
}
ChatMessageData ChatMessageData::CreateSystemTextKeyValue2Data(int colorIndex, const std::string& key,
                                                               const std::string& value, const std::string& value2) {
    return Make(ChatMessageType::SystemTextKeyValue2, colorIndex, key, value, value2);
}
ChatMessageData ChatMessageData::CreateSystemTextKeyValueWithUserSeqData(int64_t userSeq, int colorIndex,
                                                                         const std::string& key,
                                                                         const std::string& value) {
    return Make(ChatMessageType::SystemTextKeyValueWithUserSeq, userSeq, colorIndex, key, value);
}

void ChatMessageData::ReadTextData(int64_t& userSeq, std::string& name, std::string& text) const {
    PayloadReader reader(Data);
    reader.Read(userSeq);
    reader.Read(name);
    reader.ReadRest(text);
}
void ChatMessageData::ReadEmoticonData(int64_t& userSeq, std::string& name, int& emoticonId) const {
    PayloadReader reader(Data);
    reader.Read(userSeq);
    reader.Read(name);
    reader.ReadRest(emoticonId);
}
void ChatMessageData::ReadImageData(int64_t& userSeq, std::string& name, std::string& hashKey, std::string& url) const {
    PayloadReader reader(Data);
    reader.Read(userSeq);
    reader.Read(name);
    reader.Read(hashKey);
    reader.ReadRest(url);
}
void ChatMessageData::ReadMotionTextData(int64_t& userSeq, std::string& name, int64_t& motionIndex,
                                         std::string& text) const {
    PayloadReader reader(Data);
    reader.Read(userSeq);
    reader.Read(name);
    int motion = 0; // motions have short numbers; a longer one is damaged
    reader.Read(motion);
    motionIndex = motion;
    reader.ReadRest(text);
}
void ChatMessageData::ReadGameRoomInviteChatData(int64_t& userSeq, std::string& name, ChatGameRoomInviteData& invite,
                                                 std::string& message) const {
    PayloadReader reader(Data);
    reader.Read(userSeq);
    reader.Read(name);
    std::string location;
    reader.Read(location);
    try {
        invite.SessionLocation = SessionLocation::Parse(location);
    } catch (const std::invalid_argument& error) {
        throw ChatFormatError(error.what());
    }
    reader.Read(invite.Category);
    reader.Read(invite.GameMode);
    reader.Read(invite.TeamSetting);
    reader.Read(invite.MusicIndex);
    reader.Read(invite.BpmType);
    reader.ReadRest(message);
}
void ChatMessageData::ReadSystemLeavePrivateChatData(int& colorIndex, std::string& key, std::string& value,
                                                     ChatUserData& user) const {
    PayloadReader reader(Data);
    reader.Read(colorIndex);
    reader.Read(key);
    reader.Read(value);
    reader.Read(user.UserSeq);
    reader.Read(user.Name);
    reader.Read(user.Gender);
    reader.Read(user.Profile.ImageIndex);
    reader.Read(user.Profile.HashKey);
    reader.Read(user.Profile.ProfileUrl);
    int frame = 0;
    reader.Read(frame);
    user.Profile.FrameIndex = frame;
    reader.Read(user.Level);
}
void ChatMessageData::ReadSystemTextData(int& colorIndex, std::string& text) const {
    PayloadReader reader(Data);
    reader.Read(colorIndex);
    reader.ReadRest(text);
}
void ChatMessageData::ReadSystemTextKeyData(int& colorIndex, std::string& key) const {
    ReadSystemTextData(colorIndex, key);
}
void ChatMessageData::ReadSystemTextKeyValueData(int& colorIndex, std::string& key, std::string& value) const {
    PayloadReader reader(Data);
    reader.Read(colorIndex);
    reader.Read(key);
    reader.ReadRest(value);
}
void ChatMessageData::ReadSystemTextKeyValue2Data(int& colorIndex, std::string& key, std::string& value,
                                                  std::string& value2) const {
    PayloadReader reader(Data);
    reader.Read(colorIndex);
    reader.Read(key);
    reader.Read(value);
    reader.ReadRest(value2);
}
void ChatMessageData::ReadSystemTextKeyValueWithUserSeqData(int64_t& userSeq, int& colorIndex, std::string& key,
                                                            std::string& value) const {
    PayloadReader reader(Data);
    reader.Read(userSeq);
    reader.Read(colorIndex);
    reader.Read(key);
    reader.ReadRest(value);
}

SendChatMessageData SendChatMessageData::CreateTextData(const std::string& text) {
    return MakeToSend(ChatMessageType::Text, text);
}
SendChatMessageData SendChatMessageData::CreateEmoticonData(int emoticonId) {
    return MakeToSend(ChatMessageType::Emoticon, emoticonId);
}
SendChatMessageData SendChatMessageData::CreateImageData(const std::string& base64ImageBytes) {
    return MakeToSend(ChatMessageType::Image, base64ImageBytes);
}
SendChatMessageData SendChatMessageData::CreateMotionTextData(int64_t motionIndex, const std::string& text) {
    return MakeToSend(ChatMessageType::MotionText, motionIndex, text);
}

// The text before the first "|" and the one after it.
static bool Divide(const std::string& data, std::string& first, std::string& rest) {
    size_t place = data.find(ChatMessageData::Separator);
    if (place == std::string::npos) return false;
    first = data.substr(0, place);
    rest = data.substr(place + 1);
    return true;
}

bool SendChatMessageData::ReadTextData(std::string& text) const {
    text = Data;
    return !text.empty();
}
bool SendChatMessageData::ReadEmoticonData(int& emoticonId) const {
    emoticonId = 0;
    return ParseNumber(Data, emoticonId);
}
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
    if (!ParseNumber(motion, motionIndex)) motionIndex = 0;
    return true;
}
