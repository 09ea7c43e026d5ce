#pragma once

#include "client/rhythm/GameSystemBase.h"
#include "client/rhythm/notes/SkillTable.h"

class A_DanceBattleNoteController;
class JudgeMentRateContoller;
class JudgementManager;
class RidUvevFinish;
struct EnteredRow;

// How the player has danced a row.
struct DancedSkill {
    int NoteViewMadi = 0; // the bar in which it was shown
    SkillTable::Skill Skill;
    ::Judgement Judgement{}; // Miss also without a right key, and with the classic rule unless all of them are right
    int ValidNoteCount = 0, ValidReverseNoteCount = 0; // right keys, and those of them that were chances
    int XPerfectCount = 0;                             // how often Perfect followed on Perfect

    bool IsMiss() const { return Judgement == Judgement::Miss; }
    template <class Madi> void FillReport(Madi& madi) const; // what every report of a row tells, wherever it goes
};

// A dance with a row of arrows in every second bar, with other players or alone. All rows are drawn before the song;
// who misses one sits the next one out. What a row is worth, and what happens on the stage, deriving classes say:
//
//     ChangeMadi -> ShowSkill, or SkipSkill -> (the player dances) -> JudgeSkill -> SkillDanced -> ReportSkill
class ArrowGameSystem : public GameSystemBase {
    COMPONENT(ArrowGameSystem, GameSystemBase)
public:
    using ArrowSkill = SkillTable::Skill;

    void Initialize(int musicIndex, GameCategory category, Gamemode gameMode, ::KeyNoteType noteType,
                    KeyNoteDifficulty difficulty, int randomSeed) override;
    float GetReadyStartUITime() const override;
    float GetStartEnableUIDelayTime() const override;
    void SetStartEnableUI() override;
    void SetClassicRule(bool isClassic) override { _isCompareNoteAll = isClassic; }

protected:
    void Update() override;
    void ChangeMadi(int currentMadi) override;
    void GameMusicEnd() override;
    bool IsFinish(const JudgedMadi& madi) const override;

    // What the song is made of.
    virtual SkillPlan GetSkillPlan() const { return SkillPlan::OfBattle(Difficulty()); }
    virtual const KeyNoteTables& GetKeyNoteTables() const { return KeyNoteUtility; }

    virtual void SkillsDrawn(KeyNoteDraw& notes) {} // more rows can be drawn, after those of the song

    virtual bool IsDancing() const { return true; } // false for who only watches: he is shown no rows
    virtual void ShowSkill(int madiIndex, const ArrowSkill& skill) { OpenRow(madiIndex, skill); }
    virtual void OpenRow(int madiIndex, const ArrowSkill& skill);                               // on the board
    virtual void SkipSkill(int madiIndex, const ArrowSkill& skill) {}                           // it is sat out
    virtual int GetShownNoteCount(const ArrowSkill& skill) const { return skill->NoteCount(); } // when it is judged
    virtual void JudgeSkill(DancedSkill& danced) {}      // further rules that may spoil it
    virtual void SkillDanced(const DancedSkill& danced); // also after the end of the song
    virtual void PlayFinishAction();                     // the great moment: cameras and stage
    virtual void ReportSkill(const DancedSkill& danced) {}

    // A dancer's answer to a row; without one he only stumbles.
    virtual void DanceSkill(int slotIndex, const ArrowSkill& skill, bool isMiss, int motionIndex);

    // The first row that may be shown again after a miss: by default the one after the next.
    virtual int GetNextSkillIndex(const DancedSkill& missed) const { return missed.Skill->SkillIndex + 2; }

    void EnableNotes(bool enable); // the whole board
    ArrowSkill NextSkill(const ArrowSkill& skill) const { return _skills.FindByIndex(skill->SkillIndex + 1); }
    bool IsFinishNext(const ArrowSkill& skill) const;
    const SkillTable& Skills() const { return _skills; }
    bool IsCompareNoteAll() const { return _isCompareNoteAll; }
    float JudgeMentEndTime() const { return _judgeMentEndTime; }
    const Ref<A_DanceBattleNoteController>& NoteController() const { return _danceBattleNoteController; }
    const Ref<RidUvevFinish>& Finish() const { return _ridUvevFinish; }

private:
    void CheckAndSetNoteInfo(int currentMadi);
    void CheckJudgeMentCallback(const EnteredRow& row);

    Ref<A_DanceBattleNoteController> _danceBattleNoteController;
    Ref<JudgeMentRateContoller> _judgeMentRateController;
    Ref<JudgementManager> _judgeMentUI;
    Ref<RidUvevFinish> _ridUvevFinish;

    SkillTable _skills;
    bool _isCompareNoteAll = false; // the classic rule
    int _checkSkillIndex = 0;       // no earlier row is shown any more
    float _judgeMentEndTime = 0;    // seconds for which a row waits for the judge key
    Judgement _preJudgement = Judgement::Invalid;
    int _xPerfectCount = 0;
};

template <class Madi> void DancedSkill::FillReport(Madi& madi) const {
    if (const A_DanceBattleNoteInfo* note = Skill->GetNoteInfo(0)) madi.TableIndex = note->TableIndex;
    madi.IsFinish = Skill->IsFinish || Skill->IsExtremeFinish;
    madi.MotionIndex = Skill->DanceIndex;
    madi.NoteViewMadi = NoteViewMadi;
    madi.SkillIndex = Skill->SkillIndex;
    madi.NoteLevel = static_cast<uint8_t>(Skill->NoteLevel());
    madi.SuccessNoteCount = static_cast<uint8_t>(ValidNoteCount);
    madi.Judgement = static_cast<uint8_t>(Judgement);
}
