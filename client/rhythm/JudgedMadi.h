#pragma once

#include "protocol/Enums.h"

// What the servers tell of a bar that somebody has danced. A mode that is told more derives a record of its own.
struct JudgedMadi {
    int SlotIndex = 0; // of the dancer, in a room
    int64_t UserSeq = 0;
    int Madi = 0; // which showed the row; of notes that are touched, that of the report
    int SkillIndex = 0, MotionIndex = 0;
    ::Judgement Judgement{}; // Miss or anything else, where a bar has no grade
    int XPerfect = 0;        // how often Perfect followed on Perfect
    int64_t TotalScore = 0;
    bool HasFinishNote = false; // where the game itself doesn't know

    bool IsMiss() const { return Judgement == ::Judgement::Miss; }
    void Take(const auto& told); // the record of any mode
};

void JudgedMadi::Take(const auto& told) {
    if constexpr (requires { told.SlotIndex; }) {
        SlotIndex = told.SlotIndex;
        UserSeq = told.UserSeq;
    }
    MotionIndex = told.MotionIndex;
    TotalScore = told.TotalScore;
    if constexpr (requires { told.JudgementMadi; }) {
        Madi = told.JudgementMadi;
        HasFinishNote = told.HasFinishNote;
        Judgement = told.IsMissJudge ? ::Judgement::Miss : ::Judgement::Perfect;
    } else {
        Madi = told.NoteViewMadi;
        SkillIndex = told.SkillIndex;
        Judgement = static_cast<::Judgement>(told.Judgement);
        XPerfect = told.XPerfectCount;
    }
}
