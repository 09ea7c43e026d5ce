#pragma once

#include "client/app/sound/FXSound.h"
#include "client/rhythm/notes/BaseNoteController.h"
#include "client/rhythm/notes/BeatTrack.h"
#include "client/rhythm/notes/SkillInfo.h"

class AppearDisappearMoveObject;
class ArrowKeyInputController;
class CanvasGroup;
class JudgeMentInputController;
class JudgeMentRateContoller;
class Sprite;

// A pad with so many keys.
struct NoteTypeUI {
    RECORD(NoteTypeUI)
    KeyNoteType Type{};
    Ref<SceneObject> UIGroup;
};
struct NormalLevelSprite {
    RECORD(NormalLevelSprite)
    NoteLevel Level{};
    Shared<Sprite> LevelSprite;
};
// It pulses with every beat, from the least value to the greatest and back.
struct ScaleAniObject {
    RECORD(ScaleAniObject)
    Ref<Transform> ScaleObject;
    float MinScale = 1, MaxScale = 1.2f;
};

// What every mode with arrows has on the screen: the pad, the judge key, the cursor that runs over the bar, and what
// pulses with the beat. Only while a bar is open it is lit and takes touches. What a bar is, deriving classes say.
class ArrowNoteController : public BaseNoteController {
    COMPONENT(ArrowNoteController, BaseNoteController)
public:
    virtual void Initialize(KeyNoteType noteType); // with the pad for a song
    virtual void SetEnableUI(bool enable);         // everything; it slides in
    void SetEnableNoteUI(bool enable);             // the row of keys
    float AppearTime() const { return _appearTime; }
    bool IsIng() const { return _isIng; } // whether a bar is open

    // Every frame of the song: how far the bar and the beat are, 0 to below 1. The cursor is at the perfect mark
    // between two bars.
    virtual void UpdateBeat(float beat, float quarterBeat);

protected:
    void Wake() override;
    void SetActiveUI(bool active) { _uiGroup->SetActive(active); }
    void SetIng(bool isIng);
    void SetArrowKeysValid(bool valid);
    virtual void EnableNoteUI(bool enable);  // lights everything for a bar, or dims it
    virtual void ShowLevel(NoteLevel level); // any finish looks the same
    void HideLevel();
    Judgement GetCurrentJudgement() const; // of a press now

    // One of eleven sounds that follow each other; the last one for all keys beyond.
    static FXSound KeySoundOf(FXSound first, int noteCount);

private:
    Ref<SceneObject> _uiGroup, _noteUIGroup;
    Ref<SceneObject> _touchUIObject; // shows while a bar is open; may be none
    std::vector<NoteTypeUI> _noteTypeUIList;

    Ref<JudgeMentRateContoller> _judgeMentRateContollert;
    Ref<Transform> _judgeMentMoveObjectTransform; // the cursor
    Ref<Transform> _judgeMentObjectStartTransform, _judgeMentObjectEndTransform, _judgeMentObjectPerfectTransform;

    Ref<SceneObject> _finishLevelGroup, _normalLevelGroup;
    Ref<Image> _normalLevelImage;
    std::vector<NormalLevelSprite> _normalLevelSprite;

    std::vector<Ref<ArrowKeyInputController>> _arrowKeyInputController;
    Ref<JudgeMentInputController> _judgementInputController;

    std::vector<AlphaAniImage> _quarterBeatSinAlphaAniImageList;
    std::vector<ScaleAniObject> _quarterBeatSinScaleObjectList;
    std::vector<Ref<CanvasGroup>> _noteIngAlphaCanvasGroup; // dim while no bar is open
    float _noteEnableAlphaValue = 1, _noteDisableAlphaValue = 0.5f;

    std::vector<Ref<AppearDisappearMoveObject>> _appearDisappearObjectList;
    float _appearTime = 0; // seconds

    BeatTrack _track;
    float _currentBeat = 0;
    bool _isIng = false;
};
