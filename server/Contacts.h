#pragma once

#include "server/Caller.h"

// Whom a player may write to, or give something: his partner, his friends, his fam and who came last.
namespace Contacts {

Messages::UserContactInfo Of(Caller& caller);
void Remember(Caller& caller, const std::vector<int64_t>& users); // whom he has just written to, or given something
bool IsFamOrFriend(const World& world, int64_t userSeq, int64_t other); // as settings mean it: his partner, too
// Whether a user's settings let the other one reach him: with letters (Mail), or into new chats (ChatInvite).
bool Accepts(const World& world, int64_t userSeq,
             SharedDefine_Option::GameReceiveOptionType Messages::PlayerOptions::* setting, int64_t other);

} // namespace Contacts
