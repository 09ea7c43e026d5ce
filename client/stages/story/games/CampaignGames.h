#pragma once

#include "client/rhythm/ExtremeGame.h"
#include "client/stages/story/games/PveGame.h"

class CampaignContent;
struct CampaignMadi;

// The dances of both campaigns: the player's team, which is red, against a blue one of the computer's. Which campaign
// it is, their CampaignContent knows.
class CampaignArrowGame : public PveArrowGame {
    COMPONENT(CampaignArrowGame, PveArrowGame)
public:
    void RecvCampaignMadi(const CampaignMadi& madi);

protected:
    void SkipSkill(int madiIndex, const ArrowSkill& skill) override;
    void ReportSkill(const DancedSkill& danced) override;
    virtual void FinishAnswered(const ArrowSkill& finish) { PlayFinishAction(); }
};

class CampaignExtremeGame : public ExtremeGame<CampaignArrowGame> {
    COMPONENT(CampaignExtremeGame, ExtremeGame<CampaignArrowGame>)
protected:
    void FinishAnswered(const ArrowSkill& finish) override;
};

class CampaignTouchGame : public PveTouchGame {
    COMPONENT(CampaignTouchGame, PveTouchGame)
public:
    void RecvCampaignMaxBeatMadi(const CampaignMadi& madi);

protected:
    void NoteJudged(const MaxBeatJudgeMentInfo& judged) override;
    void ReportNotes(const TouchMadi& madi, const std::vector<MaxBeatJudgeMentInfo>& notes) override;
};
