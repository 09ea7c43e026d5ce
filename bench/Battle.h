/*
 * Lets one simulated player dance through a battle while answering for all dancers at once. Play
 * enters a row's keys once and presses the judge key near its end. When a skill has been danced,
 * ReportSkill feeds a result for each slot back in as if it had been received. MeasureBattle hands
 * the class over by its registered name.
 */
#pragma once

// A battle of six: everybody has a grade for every row, the leader steps forward, and the finishes come with all that
// they have.
#include "bench/MeasuredGame.h"
#include "client/rhythm/notes/A_DanceBattleNoteController.h"
#include "client/rooms/modes/battle/RidUvevA_DanceBattle.h"

class MeasuredBattle : public MeasuredGame<RidUvevA_DanceBattle> {
    COMPONENT(MeasuredBattle, MeasuredGame<RidUvevA_DanceBattle>)
protected:
    void Prepare() override {
        constexpr int StarRush = 4;
        Initialize(StarRush, GameCategory::DanceBattle, Gamemode::A_dancebattle_4key_hard, KeyNoteType::Key_4,
                   KeyNoteDifficulty::Hard, 1);
    }

    void ReportSkill(const DancedSkill& danced) override {
        for (int slot = 1; slot <= DancerCount; ++slot) {
            // Slot 1 keeps the grade that was really danced, the others rotate through the values
            // 0 to 4. With SkillIndex 7, slot 2 gets (7 + 2) % 5 = 4 and slot 3 gets 0.
            auto grade = slot == 1 ? danced.Judgement : static_cast<Judgement>((danced.Skill->SkillIndex + slot) % 5);
            RecvJudgementPacketData({.SlotIndex = slot,
                                     .UserSeq = slot,
                                     .Madi = danced.NoteViewMadi,
                                     .SkillIndex = danced.Skill->SkillIndex,
                                     .MotionIndex = danced.Skill->DanceIndex,
                                     .Judgement = grade,
                                     .XPerfect = grade == Judgement::Perfect ? 5 : 0,
                                     .TotalScore = AddScore(slot, 100 * static_cast<int>(grade))});
        }
    }

    void Play() override {
        if (!NoteController()->IsIng()) return;
        ArrowSkill skill = Skills().Find(CurrentMadi());
        if (skill && _enteredMadi != CurrentMadi()) {
            _enteredMadi = CurrentMadi();
            for (const A_DanceBattleNoteInfo& note : skill->NoteInfoList) NoteController()->InputNote(note.Key);
        }
        // For a row entered at madi 12 this holds from 12.98 on, until another row is entered and
        // moves the threshold.
        if (CurrentMadi() + CurrentBeat() > _enteredMadi + 0.98f) NoteController()->InputJudgeMent();
    }

private:
    int _enteredMadi = -1;
};
DESCRIBE(MeasuredBattle)

inline void MeasureBattle() {
    MeasureMode("DanceBattle/RidUvevA_DanceBattle", "RidUvevA_DanceBattle", "MeasuredBattle", "a battle of six");
}
