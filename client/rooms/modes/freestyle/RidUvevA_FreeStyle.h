#pragma once

#include "client/rhythm/GameSystemBase.h"
#include "client/rooms/modes/freestyle/FreeStyleGauge.h"

class A_FreeStyleNoteController;
class AnimationClip;
class FreeStyleGaugeUI;
class FreeStyleTitleUI;
class JudgeMentRateContoller;
class JudgementManager;
class RidUvevScoreUI;
struct EnteredPattern;

// The freestyle dance of a room. A dancer enters any pattern of his level that comes to his mind. What he dances well
// fills his gauge, and a full one leads to longer patterns and at last to three finishes; a miss leads back. Everybody
// has patterns of his own.
class RidUvevA_FreeStyle : public GameSystemBase {
    COMPONENT(RidUvevA_FreeStyle, GameSystemBase)
public:
    void Initialize(int musicIndex, GameCategory category, Gamemode gameMode, ::KeyNoteType noteType,
                    KeyNoteDifficulty difficulty, int randomSeed) override;
    void GameStartProcess(float introDelayTime, float playTime) override;
    float GetReadyStartUITime() const override;
    float GetStartEnableUIDelayTime() const override;
    void SetStartEnableUI() override;
    void RecvRidUvevResult(const RidUvevResultData& resultData, bool isPlayer) override;

protected:
    void Update() override;
    void ChangeMadi(int currentMadi) override;
    void GameMusicEnd() override;
    void ScoreAndSlotUpdate(const JudgedMadi& madi, const Messages::RoomUserDancer& dancer) override;
    void MotionProcess(const JudgedMadi& madi) override;

private:
    void LoadDanceMotions();
    void CheckAndSetNoteInfo(int currentMadi);
    void CheckJudgeMentCallback(const EnteredPattern& entered);
    void Report(int noteViewMadi, const A_FreeStyleSkillInfo* skill, NoteLevel noteLevel, Judgement judgement,
                int validInputNoteCount);
    int GetJudgeMentMadi() const; // the bar for whose beginning the judge key was meant
    void ChangeLevel(NoteLevel danced, Judgement judgement, bool isFailed);
    void PlayFinishEffects(NoteLevel finish, bool isSuccess);
    void ShowGauge();

    Ref<A_FreeStyleNoteController> _freeStyleNoteController;
    Ref<JudgeMentRateContoller> _judgeMentRateController;
    Ref<JudgementManager> _judgeMentUI;
    Ref<RidUvevScoreUI> _ridUvevScoreUI;
    Ref<FreeStyleGaugeUI> _freeStyleGaugeUI;
    Ref<FreeStyleTitleUI> _freeStyleNextLevelUI, _freeStyleFinishUI, _freeStyleDoubleFinishReadyUI,
        _freeStyleDoubleFinishUI, _freeStyleTripleFinishReadyUI, _freeStyleTripleFinishUI;
    Ref<FreeStyleTitleUI> _freeStyleFinishReadyUI; // never shown: the first finish comes without a warning
    FreeStyleGauge _gauge;

    FreeStylePatterns _patterns;
    std::map<int, Shared<AnimationClip>> _danceClips; // by the rows of the table
    float _judgeMentEndTime = 0;
    int _nextNoteMadi = 0; // the next board opens then; none while one waits to be judged
    Judgement _preJudgement = Judgement::Invalid;
    int _xPerfectCount = 0;
};
