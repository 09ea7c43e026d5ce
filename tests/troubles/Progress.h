#pragma once

#include <map>
#include <string>

// What the client believes of the player besides his possessions: how far he has come, his fam, couple and friends.
// After the next login it must still be the same, or he has gone on behind the servers.
namespace Progress {

using Facts = std::map<std::string, std::string>;

Facts OfClient();
std::string ListDifferences(const Facts& believed, const Facts& known);

} // namespace Progress
