#pragma once

#include "client/rhythm/ArrowGameSystem.h"

class RidUvevScoreUI;

// The battle of a room, against each other or in teams. All clients draw the same rows from the room's seed. Everybody
// judges his own and reports them; scores, places and what the others dance follow what the server tells of every slot.
// The other battles of rooms derive from it.
class RidUvevA_DanceBattle : public ArrowGameSystem {
    COMPONENT(RidUvevA_DanceBattle, ArrowGameSystem)
public:
    void Initialize(int musicIndex, GameCategory category, Gamemode gameMode, ::KeyNoteType noteType,
                    KeyNoteDifficulty difficulty, int randomSeed) override;
    void GameStartProcess(float introDelayTime, float playTime) override;
    void SetStartEnableUI() override;
    void RecvJudgementPacketData(const JudgedMadi& madi) override;
    void RecvRidUvevResult(const RidUvevResultData& resultData, bool isPlayer) override;

protected:
    void GameMusicEnd() override;
    bool IsDancing() const override; // observers don't
    void ShowSkill(int madiIndex, const ArrowSkill& skill) override;
    void SkillDanced(const DancedSkill& danced) override;
    void ReportSkill(const DancedSkill& danced) override;
    void ScoreAndSlotUpdate(const JudgedMadi& madi, const Messages::RoomUserDancer& dancer) override;
    void MotionProcess(const JudgedMadi& madi) override;

    // What modes with another scoreboard, finish or result change.
    virtual void InitializeScores();
    virtual void EnableScoreUI(bool enable);
    virtual void ShowLateScores(); // to an observer who comes during the dance
    virtual void ObserveSkill(const ArrowSkill& skill, int noteViewMadi, Judgement judgement); // instead of dancing it
    virtual void OpenResult(const RidUvevResultData& resultData);

    const Ref<RidUvevScoreUI>& ScoreUI() const { return _ridUvevScoreUI; }
    void AddReverseNotes(ArrowSkillInfo& skill) const { skill.SetRandomChance(_reverseLevel); }
    void OpenEmoticons(int delayMadiCount); // for three bars, in place of the rows

private:
    Ref<RidUvevScoreUI> _ridUvevScoreUI; // none in modes with another one

    int _reverseLevel = 0;            // so many keys of each row are turned around
    int _observerFinishCheckMadi = 0; // the last finish that an observer has seen
};
