#pragma once

#include "client/rhythm/GameSystemBase.h"
#include "client/rhythm/touch/TouchMotions.h"

class InputManager;

// What is told of every two bars, besides the judgements themselves.
struct TouchMadi {
    int JudgementMadi = 0; // the bar that begins now
    int MotionIndex = -1;  // what the player dances next; -1: he goes on with what he does
    bool HasFinishNote = false;
    bool IsMissJudge = false; // something was judged, and all of it was missed
};

// A dance whose notes are touched where and when they arrive, with other players or alone. The player's own client
// judges them; every second bar it tells what he has touched since the last time. What a mode has to add:
//
//     Update -> SpawnNotes -> (a note is touched) -> AddJudgement -> (two bars have passed) -> ReportMadi
//
// In Initialize it draws the moves once it knows how many bars are told (DrawMotions).
class TouchGameSystem : public GameSystemBase {
    COMPONENT(TouchGameSystem, GameSystemBase)
public:
    float GetReadyStartUITime() const override { return GetStartEnableUIDelayTime(); }
    void SetStartEnableUI() override;

protected:
    void Start() override;
    void Update() override;
    void ChangeMadi(int currentMadi) override;
    void GameMusicEnd() override;

    virtual bool IsDancing() const { return true; } // false for who only watches: he has no notes
    virtual void EnableNotes(bool enable) {}        // all that only dancers see
    virtual void SpawnNotes() {}                    // those that are due, in every frame of the song
    virtual void ReportMadi(const TouchMadi& madi) {}
    virtual int TakeMotion(int currentMadi, bool isFinish); // for the report

    void DrawMotions(int normalCount, int finishCount, int randomSeed);
    void DanceMotion(int slotIndex, bool isMiss, int motionIndex); // what a report has named, also -1

    int AddJudgement(Judgement judgement, bool isFinishNote = false); // returns the run of Great and Perfect
    int ComboCount() const { return _comboCount; }

private:
    Ref<InputManager> _inputManager;

    TouchMotions _motions;
    int _comboCount = 0;
    int _judgeMentValidCount = 0, _judgeMentCount = 0; // since the last report: above Miss, and all
    bool _insideFinishNote = false;                    // likewise
};
