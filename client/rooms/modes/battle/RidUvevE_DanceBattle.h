#pragma once

#include "client/rooms/modes/battle/RidUvevA_DanceBattle.h"

class ExtremeSection;

// The battle with extreme sections: after a finish comes a row in every bar. There a miss costs no other row.
class RidUvevE_DanceBattle : public RidUvevA_DanceBattle {
    COMPONENT(RidUvevE_DanceBattle, RidUvevA_DanceBattle)
public:
    void Initialize(int musicIndex, GameCategory category, Gamemode gameMode, ::KeyNoteType noteType,
                    KeyNoteDifficulty difficulty, int randomSeed) override;
    void GameStartProcess(float introDelayTime, float playTime) override;
    void RecvRidUvevResult(const RidUvevResultData& resultData, bool isPlayer) override;

protected:
    void GameMusicEnd() override;
    using RidUvevA_DanceBattle::MotionProcess;
    void MotionProcess(int slotIndex, int motionIndex, int noteViewMadi, int skillIndex, Judgement judgement) override;

    SkillPlan GetSkillPlan() const override { return SkillPlan::OfExtremeBattle(Difficulty()); }
    void ShowSkill(int madiIndex, const ArrowSkill& skill) override;
    int GetNextSkillIndex(const DancedSkill& missed) const override;
    void SkillDanced(const DancedSkill& danced) override;
    void ObserveSkill(const ArrowSkill& skill, int noteViewMadi, Judgement judgement) override;
    void PlayFinishAction() override;

private:
    bool IsExtremeAfter(const ArrowSkill& skill) const;
    bool IsSkippingFinish(const ArrowSkill& missed) const; // whose section comes nevertheless
    Task<> ExtremeModeDelay(int madiIndex, ArrowSkill skill);

    Ref<ExtremeSection> _extremeSection;
    TaskHandle _extremeDelayTask;
    bool _useExtreme = false;          // a section follows the finish that is being danced
    int _observerExtremeCheckMadi = 0; // the last bar whose extreme finish or skipped finish an observer has seen
};
