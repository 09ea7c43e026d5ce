#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/ChatTables.h"
#include "client/social/chat/ChatMessageInfo.h"
#include "engine/core/Vector.h"
#include "engine/task/Task.h"

class UserChatRoomInfo;

// The rules of chats.
namespace ChatUtility {

constexpr int64_t GAME_CHAT_ROOM_SEQ = -100;     // the room of a dance, which the chat server doesn't know
constexpr int64_t TEMP_CHAT_ROOM_SEQ = -1;       // a private room that begins with the player's first message
constexpr int CHAT_ALERT_MAX_COUNT = 99;         // unread lines that are counted
constexpr float CHAT_DELAY_TIME = 10;            // seconds from one line to the world to the next
constexpr float CHAT_SERVER_RECONNECT_DELAY = 5; // seconds
constexpr int WORLD_CHAT_LIMIT_COUNT = 2000;     // the newest ones that are listed

// None for a message that can't be understood: it alone is left out.
std::shared_ptr<ChatMessageInfo> ConvertMessageInfo(int64_t chatRoomSeq, const Messages::ChatMessage& message,
                                                    const std::vector<Messages::ChatUser>* userList = nullptr);

// What the client itself says in a chat: the text of a key, with a value if there is one.
Messages::ChatMessage CreateSystemMessage(int colorIndex, const std::string& systemKey);
Messages::ChatMessage CreateSystemMessage(int colorIndex, const std::string& systemKey, const std::string& value);
TableRow<ChatMessageSystemTextKeyCSVData> GetSystemMessageTableData(ChatSystemType type);
Color GetChatColor(int index); // white where the table has none

// What the player calls the room, or the server, or else the names of its other people.
std::string GetRoomTitle(const UserChatRoomInfo& room);
// What a line says in a list. Where the system speaks of the player himself, it says "you".
std::string GetTapMessage(const ChatMessageInfo& message);

// Whether the player has blocked who says it, before he said it.
bool IsBlocked(const ChatMessageInfo& message);
std::vector<std::shared_ptr<ChatMessageInfo>>
CheckBlockUserChat(const std::vector<std::shared_ptr<ChatMessageInfo>>& messages); // without those

// The motion whose command stands in the text, among those that the player owns; -1: none.
int64_t GetCheckMotionCommandByMessage(const std::string& message);
std::string CutMessage(const std::string& originalMsg, int maxLength); // "..." instead of what is too long
std::string CutMessage(const std::string& originalMsg, int maxLength, float textSize); // only where it is too high

// Ends when the player can chat: the chat's server is connected and has told the rooms. It tries again and again, and
// whoever else waits meanwhile waits for the same attempt. False when the server has refused the player.
Task<bool> Connect();
bool IsConnected();

// Whether something can be said or done in a chat now. If not, the player is offered a connection.
bool CheckConnection();
void OfferConnection(Action<void()> onConfirm); // whoever is called then connects

} // namespace ChatUtility
