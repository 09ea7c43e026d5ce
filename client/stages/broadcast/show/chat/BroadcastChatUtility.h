#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/BroadcastTables.h"

// What viewers write at a moment of a broadcast, or beside a puzzle, about a dancer of that grade.
namespace BroadcastChatUtility {

using ChatLine = TableRow<BroadcastChatLine>;

std::vector<ChatLine> GetChatData_Grade(ShowDancerChatType chatType, int grade);
std::vector<ChatLine> GetChatData_Grade(ShowPuzzleChatType chatType, int grade);

// One of them; none when nobody writes anything.
template <class ChatType> ChatLine GetRandomGrade(ChatType chatType, int grade);

} // namespace BroadcastChatUtility
