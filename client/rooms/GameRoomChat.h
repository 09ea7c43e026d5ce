#pragma once

#include "protocol/Chat.h"

enum class ChatSystemType : uint8_t;

// The talk in the dance room where the player is.
namespace GameRoomChat {

void SetUsers(); // to all who are in the room
void AddUser(const Messages::UserSimple& user);
void RemoveUser(int64_t userSeq);
void ChangeUser(const Messages::UserSimple& user); // beside what he has said, too

void Hear(const Messages::ChatMessage& message); // nothing of who isn't in the room
// What the game itself says there: who has come, and who has gone.
void SaySystemLine(ChatSystemType type, const std::string& value);
// What is only true now, such as a countdown. The next screen doesn't repeat it.
void SayForNow(ChatSystemType type, const std::string& value = "");
void Clear(); // the player leaves

} // namespace GameRoomChat
