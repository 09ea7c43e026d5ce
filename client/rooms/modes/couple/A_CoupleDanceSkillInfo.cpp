/*
 * Mixes two equal sets of keys into one row at random, with each partner's keys kept in their
 * order.
 */
#include "client/rooms/modes/couple/A_CoupleDanceSkillInfo.h"

A_CoupleDanceSkillInfo::A_CoupleDanceSkillInfo(const ArrowSkillInfo& own,
                                               std::vector<A_CoupleDanceNoteInfo> coupleNoteInfoList)
    : ArrowSkillInfo(own), CoupleNoteInfoList(std::move(coupleNoteInfoList)) {}

CoupleRowDraw::Row CoupleRowDraw::Draw(const ArrowSkillInfo& own) {
    const int count = own.NoteCount();
    std::vector<A_CoupleDanceNoteInfo> row;
    int his = 0, hers = 0; // next keys
    while (his < count || hers < count) {
        const bool isHis = _random.Next(0, 2) == 0;
        int& next = isHis ? his : hers;
        // A draw for a partner with no keys left is used up all the same. With two keys each, 0,
        // 0, 0, 1, 1 gives his, his, nothing, hers, hers. Any extra draw would shift all later
        // rows against the other client's.
        if (next == count) continue;
        const A_DanceBattleNoteInfo& note = own.NoteInfoList[next++];
        row.push_back({note.NoteType, note.Key, isHis == _isMale});
    }
    return std::make_shared<const A_CoupleDanceSkillInfo>(own, std::move(row));
}
