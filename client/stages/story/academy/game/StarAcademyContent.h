/*
 * The academy's version of a campaign round: it replaces the reports, the result and the missions,
 * and extends the setup of the controller and the start of the UI, where the base class still does
 * its part.
 */
#pragma once

#include "client/stages/story/games/CampaignContent.h"
#include "protocol/Ingame.h"

class StarAcademyScoreUI;

// A round of the academy.
class StarAcademyContent : public CampaignContent {
    COMPONENT(StarAcademyContent, CampaignContent)
public:
    void SetController() override;
    void SetStartEnableUI() override;
    void GameMusicEnd() override;

    void ReportSkill(const DancedSkill& danced, bool isNpcOnly, bool isLast) override;
    void ReportNotes(const TouchMadi& madi, const std::vector<MaxBeatJudgeMentInfo>& notes, bool isLast) override;
    void CountJudgement(Judgement judgement, bool isRun) override;
    PendingRequest RequestResult() override;
    bool IsClear() const override;
    void ShowResult() override;

protected:
    std::vector<std::string> GetMissions() const override;
    void UpdateScore(TeamColor team, const TeamMadiResult& result) override;

private:
    Ref<StarAcademyScoreUI> _scoreUI;
    // Grows with each CountJudgement and goes to whichever popup ShowResult opens.
    Messages::Judgements _judgements; // of the player
};
