/*
 * Declares the falling-note game for a live show, which adds a reaction time to PveTouchGame: one
 * time mark decides whether rows are skipped and the stage and motions are held back.
 */
#pragma once

#include "client/stages/story/games/PveGame.h"

class ShowDancerContent;
struct ShowDancerMadi;

// The falling notes on air.
class ShowDancer_MaxBeat : public PveTouchGame {
    COMPONENT(ShowDancer_MaxBeat, PveTouchGame)
public:
    void Initialize(int musicIndex, GameCategory category, Gamemode gameMode, ::KeyNoteType noteType,
                    KeyNoteDifficulty difficulty, int randomSeed) override;
    void RecvShowDancerMaxBeatJudgementPacketData(const ShowDancerMadi& madi);

protected:
    bool IsSkipped(const MaxBeatNoteCSVData& row) const override { return IsReactionTime(); }
    void DarkenStage() override;
    int TakeMotion(int currentMadi, bool isFinish) override;
    void ReportNotes(const TouchMadi& madi, const std::vector<MaxBeatJudgeMentInfo>& notes) override;

private:
    ShowDancerContent& Show() const;
    void OnReactionTime(bool isReactionTime);
    // Compares with the music's clock on each call, so it also turns false by itself once the mark
    // is reached.
    bool IsReactionTime() const { return CurrentTime() < _reactionSkipCheckTime; }

    float _reactionSkipCheckTime = 0; // until then the audience has its moment
};
