#pragma once

#include "client/rhythm/touch/TouchGameSystem.h"
#include "client/rhythm/touch/pop/PopStarNoteBase.h"
#include "client/rooms/modes/touch/RoomTouchGame.h"
#include "protocol/Ingame.h"

class JudgeMentRateContoller;
class PopStarField;
class PopStarJudgeMentUI;
class PopStarJudgementRateController;
class PopStarNoteController;
class PopStarNoteSpawner;
class TouchComboUI;

// The dance in which notes pop up on a field. A line sweeps over it, down on one page of the song and up on the next,
// and meets each note at its time. Bars of this game are such pages.
class PopStar_DanceBattle : public RoomTouchGame<TouchGameSystem> {
    COMPONENT(PopStar_DanceBattle, RoomTouchGame<TouchGameSystem>)
public:
    void Initialize(int musicIndex, GameCategory category, Gamemode gameMode, ::KeyNoteType noteType,
                    KeyNoteDifficulty difficulty, int randomSeed) override;
    float GetStartEnableUIDelayTime() const override;

protected:
    void Update() override;
    void SetBPM(float bpm) override;
    void EnableNotes(bool enable) override;
    void SpawnNotes() override;
    void ReportMadi(const TouchMadi& madi) override;
    void ReleaseBundleResource() override;

private:
    PopStarNoteCallbacks GetNoteCallbacks();
    Judgement CheckPopStarGetJudgeMentCallback(int noteIndex, PopStarNoteJudgeMentType judgeMentType, float rate);
    Judgement CheckPopStarJudgeMentCallback(int noteIndex, PopStarNoteJudgeMentType judgeMentType, float rate,
                                            bool judgementOut, Vector2 position);
    Judgement CheckPopStarHoldJudgeMentCallback(int noteIndex, float rate, bool judgementOut, Vector2 position);
    Judgement CheckPopStarTrackingMiddleJudgeMentCallback(int noteIndex, int trackingIndex, float rate,
                                                          bool judgementOut, Vector2 position);
    void CheckPopStarTrackingLongJudgeMentCallback(int noteIndex, int trackingIndex, int count);
    Judgement AddJudgeMent(PopStarNoteJudgeMentType judgeMentType, Judgement judgement, Vector2 position);

    Ref<PopStarField> _popStarField;
    Ref<PopStarNoteController> _popStarNoteController;
    Ref<PopStarNoteSpawner> _popStarNoteSpawner;
    Ref<PopStarJudgeMentUI> _popStarJudgeMentUI;
    Ref<TouchComboUI> _popStarComboUI;
    Ref<PopStarJudgementRateController> _judgeMentDefaultRateContoller, _judgeMentSlideRateContoller;
    Ref<PopStarJudgementRateController> _judgeMentTrackingStartRateContoller, _judgeMentTrackingMiddleRateContoller;
    Ref<JudgeMentRateContoller> _judgeMentHolingRateContoller; // by the part of its time for which a note was held

    std::vector<Messages::RidUvevPopstarMadiNoteNode> _accumulateJudgeMentInfo; // since the last report
};
