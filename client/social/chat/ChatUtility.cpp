/*
 * Turns chat messages into objects that can be shown, words and filters them for the lists, and
 * keeps the connection to the chat server. Conversion picks a class by the message's type and
 * drops what can't be read. Connecting runs in one global task that the callers of Connect()
 * share: it tries while somebody waits, and once connected it sends the request to join the chat.
 */
#include "client/social/chat/ChatUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/options/OptionDataManager.h"
#include "client/avatar/CostumeInventoryInfo.h"
#include "client/avatar/MotionUtility.h"
#include "client/base/CommonDebug.h"
#include "client/base/CommonUtility.h"
#include "client/data/CSVDataManager.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/net/ServerWait.h"
#include "client/player/AccountInfoNetData.h"
#include "client/player/PlayerInfo.h"
#include "client/social/chat/ChatNetData.h"
#include "client/social/chat/ChatPacket.h"
#include "client/social/chat/ChatRoomData.h"
#include "client/social/chat/ChatSystemMessageInfo.h"
#include "client/social/chat/ChatUserMessageInfo.h"
#include "client/storage/local/OffLineDataManager.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/core/Text.h"
#include "engine/task/TaskRunner.h"

using namespace Messages;

// The users are passed on only for what players say, since the face is looked up there. Four
// system types share one class, which reads the type again to know which values to unpack.
static ChatMessageInfoPtr Convert(int64_t room, const ChatMessage& message, const std::vector<ChatUser>* users) {
    switch (message.Data.Type) {
    case ChatMessageType::Text: return std::make_shared<ChatMessageInfo_Text>(room, message, users);
    case ChatMessageType::Emoticon: return std::make_shared<ChatMessageInfo_Emoticon>(room, message, users);
    case ChatMessageType::Image: return std::make_shared<ChatMessageInfo_Image>(room, message, users);
    case ChatMessageType::MotionText: return std::make_shared<ChatMessageInfo_MotionText>(room, message, users);
    case ChatMessageType::GameRoomInvite: return std::make_shared<ChatMessageInfo_GameRoomInvite>(room, message, users);
    case ChatMessageType::SystemText: return std::make_shared<ChatMessageInfo_SystemText>(room, message);
    case ChatMessageType::SystemTextKey: return std::make_shared<ChatMessageInfo_SystemTextKey>(room, message);
    case ChatMessageType::SystemLeavePrivateChat:
    case ChatMessageType::SystemTextKeyValue:
    case ChatMessageType::SystemTextKeyValue2:
    case ChatMessageType::SystemTextKeyValueWithUserSeq:
        return std::make_shared<ChatMessageInfo_SystemTextKeyValue>(room, message);
    default: return nullptr; // none, or from a newer server
    }
}

// A ChatFormatError costs only this message, so the rest of a list can still be converted. The
// result is null both then and for an unknown type, so callers must test it.
ChatMessageInfoPtr ChatUtility::ConvertMessageInfo(int64_t chatRoomSeq, const ChatMessage& message,
                                                   const std::vector<ChatUser>* userList) {
    try {
        return Convert(chatRoomSeq, message, userList);
    } catch (const ChatFormatError& error) {
        CommonDebug::LogWarning(std::string("a chat message is left out: ") + error.what());
        return nullptr;
    }
}

static ChatMessage SaidNow(ChatMessageData data) {
    return {.Data = std::move(data), .CreateTime = NetDataManager::ServerTime().ticks}; // the clock of all others
}
ChatMessage ChatUtility::CreateSystemMessage(int colorIndex, const std::string& systemKey) {
    return SaidNow(ChatMessageData::CreateSystemTextKeyData(colorIndex, systemKey));
}
ChatMessage ChatUtility::CreateSystemMessage(int colorIndex, const std::string& systemKey, const std::string& value) {
    return SaidNow(ChatMessageData::CreateSystemTextKeyValueData(colorIndex, systemKey, value));
}

TableRow<ChatMessageSystemTextKeyCSVData> ChatUtility::GetSystemMessageTableData(ChatSystemType type) {
    // The rows are found by the name of the enum value, so renaming a value also changes the key
    // that is looked up.
    return CSVDataManager::CHAT_MESSAGE_SYSTEM_TEXT_KEY.Find(EnumName(type));
}

Color ChatUtility::GetChatColor(int index) {
    TableRow<ChatMessageColorCSVData> row = CSVDataManager::CHAT_MESSAGE_COLOR.Find(index);
    return row ? CommonUtility::StringToColor(row->TextColor) : Color();
}

// The player's own title wins even when nobody else is left. Without it, the names of the others
// are used only if the server has no title: with Ann and Bob the room is "Ann, Bob".
std::string ChatUtility::GetRoomTitle(const UserChatRoomInfo& room) {
    const std::string own = OffLineDataManager::ChatRoomData.GetChatRoomTitle(room.ChatRoomSeq());
    if (!own.empty()) return own;
    std::vector<std::string> names;
    for (const ChatUser& user : room.GetOtherUserList()) names.push_back(user.Data.Name);
    if (names.empty()) return LanguageUtility::GetDescription("mail_unknown");
    return room.ChatRoomTitleName().empty() ? Text::Join(names, ", ") : room.ChatRoomTitleName();
}

// Rewords one key only, and only if its user is the player. The room is looked up for that case
// alone; if it isn't known or is of another type, the message's usual text is returned.
std::string ChatUtility::GetTapMessage(const ChatMessageInfo& message) {
    auto* said = dynamic_cast<const ChatMessageInfo_SystemTextKeyValue*>(&message);
    const bool isAboutMe = said && said->SystemTextKey() == "chat_talk_msg_system12" &&
                           said->UserSeq() == NetDataManager::PlayerData().UserSeq;
    ChatRoomInfoPtr room = isAboutMe ? NetDataManager::ChatNetData().GetChatRoomInfo(message.ChatRoomSeq()) : nullptr;
    if (room && room->ChatRoomType() == ChatRoomType::FamChat)
        return LanguageUtility::GetDescription("chat_talk_msg_system10");
    if (room && room->ChatRoomType() == ChatRoomType::CoupleChat)
        return LanguageUtility::GetDescription("chat_talk_msg_system9");
    return message.TapMessage();
}

bool ChatUtility::IsBlocked(const ChatMessageInfo& message) {
    return NetDataManager::PlayerData().CheckBlockUserMessage(message.UserSeq(), message.CreateTime());
}

// Works on a copy, so the caller's list stays whole. The entries must not be null, as each is
// dereferenced.
std::vector<ChatMessageInfoPtr> ChatUtility::CheckBlockUserChat(const std::vector<ChatMessageInfoPtr>& messages) {
    std::vector<ChatMessageInfoPtr> shown = messages;
    std::erase_if(shown, [](const ChatMessageInfoPtr& message) { return IsBlocked(*message); });
    return shown;
}

// The first match in the order of the inventory wins, so of two owned motions whose commands both
// stand in the text, the later one is ignored.
int64_t ChatUtility::GetCheckMotionCommandByMessage(const std::string& message) {
    for (const Shared<OwnCostumeInfo>& owned : NetDataManager::PlayerData().CostumeInventoryInfo().CostumeList()) {
        TableRow<MotionCSVData> motion = MotionUtility::GetMotionTableData(owned->itemId);
        if (motion && motion->UseMotionCommand && motion->IsContainsMotioncommand(message))
            return motion->CostumeIndex();
    }
    return -1;
}

// The dots come on top of the limit: with maxLength 5, "hello world" becomes "hello...", while
// "hello" is returned unchanged.
std::string ChatUtility::CutMessage(const std::string& originalMsg, int maxLength) {
    return Text::Length(originalMsg) <= maxLength ? originalMsg : Text::Substring(originalMsg, 0, maxLength) + "...";
}
std::string ChatUtility::CutMessage(const std::string& originalMsg, int maxLength, float textSize) {
    constexpr float twoLines = 108;
    return textSize > twoLines ? CutMessage(originalMsg, maxLength) : originalMsg;
}

// One connection for all who want to chat. It is made in a task of its own: whoever waits for it may give up at any
// time, and an answer to a request that was sent must still be read.
namespace {

int waiting = 0;
TaskHandle connecting;

// Counts by its lifetime, so that the number also falls when a waiting coroutine is destroyed. A
// copy would count down without having counted up, so copying is ruled out.
struct Waiter {
    Waiter() { ++waiting; }
    ~Waiter() { --waiting; }
    Waiter(const Waiter&) = delete;
    Waiter& operator=(const Waiter&) = delete;
};

Task<bool> ConnectChatServer() {
    // Looked at only between attempts. If the last waiter leaves 2 seconds into the pause of 5,
    // the task waits out the pause and then stops, but whoever comes in second 4 keeps it going.
    while (waiting > 0) {
        // Later rounds find the service that the first one added and only connect it again.
        if (!NetworkUtility::GetService(NetServiceType::Chatting, ProtocolType::Tcp)) {
            const ChatNetData& chat = NetDataManager::ChatNetData();
            NetworkUtility::AddService(NetServiceType::Chatting, ProtocolType::Tcp, chat.Host, chat.Port,
                                       NetDataManager::AccountInfoNetData().TCPDefaultEncryptKey);
        }
        if ((co_await NetworkUtility::Connect(NetServiceType::Chatting)).IsConnected) co_return true;
        co_await Wait::Seconds(ChatUtility::CHAT_SERVER_RECONNECT_DELAY);
    }
    co_return false;
}

Task<> ConnectChat() {
    if (!co_await ConnectChatServer()) co_return;
    RequestResult result = co_await PacketManager::GetPacketProc<ChatPacket>().RequestChatConnect(
        NetDataManager::PlayerData().UserSeq, OptionDataManager::Instance().LanguageType());
    result.ShowLoss();
}

} // namespace

// While the next connection is made, the answer to the last one says nothing.
bool ChatUtility::IsConnected() {
    return !connecting.IsRunning() && NetworkUtility::IsConnectedService(NetServiceType::Chatting, ProtocolType::Tcp) &&
           PacketManager::GetPacketProc<ChatPacket>().IsChatConnected();
}

// The first caller starts the task and later ones just wait for its end. As that end doesn't prove
// success, the state is asked for afresh.
Task<bool> ChatUtility::Connect() {
    if (IsConnected()) co_return true;
    const ServerWait wait;
    // Must exist before the task starts, which could otherwise find nobody waiting and give up at
    // once.
    const Waiter waiter;
    if (!connecting.IsRunning()) connecting = StartGlobalTask(ConnectChat());
    co_await Wait::Until([] { return !connecting.IsRunning(); });
    wait.StopIfLedAway(IsConnected());
    co_return IsConnected();
}

void ChatUtility::OfferConnection(Action<void()> onConfirm) {
    MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription("chat_error_chatsever_login"),
                                         std::move(onConfirm));
}

static Task<> Reconnect() { co_await ChatUtility::Connect(); }

// Returns false at once, without waiting for the player's choice. Confirming only connects; it
// doesn't repeat what was being attempted.
bool ChatUtility::CheckConnection() {
    if (IsConnected()) return true;
    OfferConnection([] { StartGlobalTask(Reconnect()); });
    return false;
}
