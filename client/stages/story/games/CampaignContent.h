#pragma once

#include "client/rhythm/ArrowGameSystem.h"
#include "client/rhythm/touch/MaxBeatGameSystem.h"
#include "client/stages/story/games/PveContent.h"

class CampaignMissionUI;
struct CampaignMadi;
struct TeamMadiResult;

// What both campaigns show over a dance: the scores of two teams, and what the player shall achieve meanwhile. Their
// servers play the other team. A row that the player sits out is reported nevertheless, so that the others dance it.
class CampaignContent : public PveContent {
    COMPONENT(CampaignContent, PveContent)
public:
    void SetController() override;
    void SetStartEnableUI() override;

    virtual void ReportSkill(const DancedSkill& danced, bool isNpcOnly, bool isLast) = 0;
    virtual void ReportNotes(const TouchMadi& madi, const std::vector<MaxBeatJudgeMentInfo>& notes, bool isLast) = 0;
    virtual void CountJudgement(Judgement judgement, bool isRun) {} // of the player, a row or a note

    void RecvMadi(const CampaignMadi& madi); // a team that has missed keeps its score

protected:
    virtual std::vector<std::string> GetMissions() const = 0; // three texts
    virtual void UpdateScore(TeamColor team, const TeamMadiResult& result) = 0;
    virtual void RecvFever(LordOfStarFeverState playerFever) {}

    // The same in the records of both campaigns.
    template <class Madi> static Madi ReportOf(const DancedSkill& danced, bool isNpcOnly, bool isLast) {
        Madi madi;
        danced.FillReport(madi);
        madi.TotalNoteCount = static_cast<uint8_t>(danced.Skill->NoteCount());
        madi.IsNpcJudgementOnly = isNpcOnly;
        madi.IsLastMadi = isLast;
        return madi;
    }

private:
    Ref<CampaignMissionUI> _missionUI;
};
