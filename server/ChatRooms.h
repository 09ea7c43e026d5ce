#pragma once

#include "protocol/Chat.h"
#include "server/Caller.h"

// The rooms in which people chat, for the families whose people have one of their own:
//
//     int64_t room = ChatRooms::Open(caller, ChatRoomType::FamChat, members);
//     ChatRooms::Say(caller, room, ChatMessageData::CreateSystemTextKeyData(color, "fam_level_up"));
namespace ChatRooms {

constexpr int64_t WorldSeq = 1, PromotionSeq = 2;

int64_t Open(Caller& caller, ChatRoomType type, const std::vector<int64_t>& users); // they learn of it
void Enter(Caller& caller, int64_t room, const std::vector<int64_t>& users);
void Leave(Caller& caller, int64_t room, int64_t user);                           // the last one closes it
void Close(Caller& caller, ChatRoomType type, const std::vector<int64_t>& users); // of just these, without a word
void Say(Caller& caller, int64_t room, Messages::ChatMessageData message);
void SayToAll(Caller& caller, int64_t room, Messages::ChatMessageData message); // in one of the two rooms of everybody
int CountUsers(const World& world, int64_t room);                               // 0 for the rooms of everybody
int64_t FindPrivate(const World& world, int64_t user, int64_t other); // where just these two talk; 0: nowhere yet
bool HasPlaceForPrivate(const World& world, int64_t user);            // he may get another one
std::vector<int64_t> Deserted(const World& world, int64_t person);    // his private ones that no player is in any more

// For accounts that have been here for long.
void Remember(Caller& caller, int64_t room, Messages::ChatMessageData message, DateTime time);
void SetRead(Caller& caller, int64_t room, int unread);

} // namespace ChatRooms
