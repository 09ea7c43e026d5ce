/*
 * Declares how the star episodes fill in the hooks of CampaignContent: reports, missions, scores
 * and the end of a dance. The class keeps no points itself but forwards them to the score display.
 * CountJudgement is not overridden and keeps its empty default.
 */
#pragma once

#include "client/stages/story/games/CampaignContent.h"

class LordOfStarFeverUI;
class LordOfStarScoreUI;

// A stage of the star episodes.
class LordOfStarContent : public CampaignContent {
    COMPONENT(LordOfStarContent, CampaignContent)
public:
    void Initialize(GameSystemBase& game) override;
    void SetController() override;
    void SetStartEnableUI() override;
    void GameMusicEnd() override;

    void ReportSkill(const DancedSkill& danced, bool isNpcOnly, bool isLast) override;
    void ReportNotes(const TouchMadi& madi, const std::vector<MaxBeatJudgeMentInfo>& notes, bool isLast) override;
    PendingRequest RequestResult() override;
    bool IsClear() const override;
    void ShowResult() override;

protected:
    std::vector<std::string> GetMissions() const override;
    void UpdateScore(TeamColor team, const TeamMadiResult& result) override;
    // The base does nothing here; the override is what brings up the title of a fever.
    void RecvFever(LordOfStarFeverState playerFever) override;

private:
    Ref<LordOfStarScoreUI> _lordOfStarScoreUI;
    Ref<LordOfStarFeverUI> _feverUI;
    bool _keepsScores = false; // on the screen, after the song
};
