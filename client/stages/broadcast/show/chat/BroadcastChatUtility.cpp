/*
 * Picks chat lines out of two tables by moment and grade. One template does the filtering for
 * both, and GetRandomGrade draws a single line from the result.
 */
#include "client/stages/broadcast/show/chat/BroadcastChatUtility.h"

#include "client/data/CSVDataManager.h"
#include "engine/core/Random.h"

namespace BroadcastChatUtility {

template <class Row, class ChatType>
static std::vector<ChatLine> Find(const CSVList<Row>& table, ChatType chatType, int grade) {
    // Both must match exactly: a grade without rows of its own gets an empty list, not the lines
    // of a neighbouring grade.
    auto rows = table.Where([=](const Row& row) { return row.ChatType == chatType && row.UserGrade == grade; });
    return {rows.begin(), rows.end()};
}

std::vector<ChatLine> GetChatData_Grade(ShowDancerChatType chatType, int grade) {
    return Find(CSVDataManager::SHOWDANCER_CHAT, chatType, grade);
}
std::vector<ChatLine> GetChatData_Grade(ShowPuzzleChatType chatType, int grade) {
    return Find(CSVDataManager::SHOWPUZZLE_CHAT, chatType, grade);
}

template <class ChatType> ChatLine GetRandomGrade(ChatType chatType, int grade) {
    std::vector<ChatLine> lines = GetChatData_Grade(chatType, grade);
    // The empty row tests false, so callers must check it before they read a message.
    return lines.empty() ? ChatLine() : Random::Pick(lines);
}
// Instantiated for this chat type only; another one needs a line here.
template ChatLine GetRandomGrade(ShowDancerChatType chatType, int grade);

} // namespace BroadcastChatUtility
