#pragma once

#include "client/base/SeededRandom.h"
#include "client/rhythm/notes/SkillInfo.h"

// A key of the row that two partners see together.
struct A_CoupleDanceNoteInfo {
    ::NoteType NoteType{};
    NoteKey Key{};
    bool IsMyNote = false; // the player enters it; his partner all others
};

// The player's own keys, and the row in which they stand among his partner's. Both enter the same ones.
struct A_CoupleDanceSkillInfo : ArrowSkillInfo {
    A_CoupleDanceSkillInfo(const ArrowSkillInfo& own, std::vector<A_CoupleDanceNoteInfo> coupleNoteInfoList);
    std::vector<A_CoupleDanceNoteInfo> CoupleNoteInfoList;
};

// Mixes the keys of both into one row. From the same seed every client gets the same rows, in the order in which it
// asks for them; only whose keys they are depends on the player.
class CoupleRowDraw {
public:
    using Row = std::shared_ptr<const A_CoupleDanceSkillInfo>;

    CoupleRowDraw(int randomSeed, bool isMale) : _random(randomSeed), _isMale(isMale) {}
    Row Draw(const ArrowSkillInfo& own);

private:
    SeededRandom _random;
    bool _isMale; // the player
};
