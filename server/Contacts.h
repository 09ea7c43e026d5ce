#pragma once

#include "server/Caller.h"

// Whom a player may write to, or give something: his partner, his friends, his fam and who came last.
namespace Contacts {

Messages::UserContactInfo Of(Caller& caller);
void Remember(Caller& caller, const std::vector<int64_t>& users); // whom he has just written to, or given something

} // namespace Contacts
