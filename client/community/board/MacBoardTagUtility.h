#pragma once

#include "client/data/tables/ChatTables.h"

#include <string>
#include <vector>

// What the author of a post says of himself with a word each: his age, his hobby and what he is looking for. A post
// keeps the number of the tag; 0 is none.
namespace MacBoardTagUtility {

std::vector<std::string> GetTagList(MacBoardTagType type); // to choose from; the place is the number
std::string GetTag(MacBoardTagType type, int tagIdx);

} // namespace MacBoardTagUtility
