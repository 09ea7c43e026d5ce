#pragma once

#include "client/stages/story/games/PveGame.h"

class ShowDancerContent;
struct ShowDancerMadi;

// The dance battle on air.
class ShowDancerA_DanceBattle : public PveArrowGame {
    COMPONENT(ShowDancerA_DanceBattle, PveArrowGame)
public:
    void Initialize(int musicIndex, GameCategory category, Gamemode gameMode, ::KeyNoteType noteType,
                    KeyNoteDifficulty difficulty, int randomSeed) override;
    void RecvShowDancerJudgementPacketData(const ShowDancerMadi& madi);

protected:
    void Update() override;
    void ShowSkill(int madiIndex, const ArrowSkill& skill) override;
    void SkillDanced(const DancedSkill& danced) override;
    void ReportSkill(const DancedSkill& danced) override;

private:
    ShowDancerContent& Show() const;
    void OnReactionTime(bool isReactionTime);
    void ReturnBoard();

    Ref<SceneObject> _keyHint, _judgeHint; // hands for a new player's first show

    bool _isTutorial = false;
    int _currentJudgeMentMadi = 0;   // the bar of the last row that was danced
    int _reactionSkipCheckMadi = -1; // up to that bar the audience has its moment; -1: it hasn't
};

// The same with one hand.
class ShowDancerO_DanceBattle : public ShowDancerA_DanceBattle {
    COMPONENT(ShowDancerO_DanceBattle, ShowDancerA_DanceBattle)
protected:
    SkillPlan GetSkillPlan() const override;
};
