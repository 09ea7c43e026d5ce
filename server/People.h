#pragma once

#include "server/Caller.h"

// The other people: accounts like any other, but played by the servers (see Person.h). In a new world they have the
// first user numbers, and Mina the very first.
//
//     for (int64_t person : People::All(caller.World)) …
namespace People {

std::vector<int64_t> All(const World& world);
void MakeMissing(Caller& caller);

} // namespace People
