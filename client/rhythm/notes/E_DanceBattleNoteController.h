#pragma once

#include "client/rhythm/notes/A_DanceBattleNoteController.h"

class RectTransform;

struct RotateAniObject {
    RECORD(RotateAniObject)
    Ref<Transform> RotateObject;
    float RotateSpeed = 0; // degrees in a frame
};

// The board of a dance with extreme sections, in which every bar has a row, and a longer one. It dresses up for them.
class E_DanceBattleNoteController : public A_DanceBattleNoteController {
    COMPONENT(E_DanceBattleNoteController, A_DanceBattleNoteController)
public:
    void SetNoteInfo(int madiIndex, std::shared_ptr<const ArrowSkillInfo> skillInfo, bool isCompareNoteAll,
                     float onceBeatTime, float judgeMentEndTime) override;
    void SetNoteInfo(int madiIndex, std::shared_ptr<const ArrowSkillInfo> skillInfo, bool isCompareNoteAll,
                     float onceBeatTime, float judgeMentEndTime, bool isExtreme);
    void UpdateBeat(float beat, float quarterBeat) override;

protected:
    void EnableNoteUI(bool enable) override;
    void ShowNotes() override;
    void ShowNote(A_DanceBattleNote& note, const A_DanceBattleNoteInfo& info) override;
    void ShowLevel(NoteLevel level) override;
    FXSound KeySound(int noteCount) const override;

private:
    void Dress();

    Ref<SceneObject> _extremeFinishLevelGroup;
    std::vector<RotateAniObject> _quarterBeatSinRotateObjectList; // show in extreme bars
    Ref<Image> _noteUIBgImage;
    Ref<RectTransform> _noteFrameImageRectTransform; // shows in extreme bars
    std::vector<Shared<Sprite>> _noteBGSprites;      // of a usual bar and of an extreme one
    std::vector<Ref<SceneObject>> _keynoteFrames;    // show in extreme bars

    // For up to 9 keys, 10 keys, and more.
    Vector2 _minSize{624, 104}, _middleSize{684, 104}, _maxSize{744, 104};
    Vector2 _frameMinSize{654, 124}, _frameMiddleSize{714, 124}, _frameMiaxSize{774, 124};

    bool _isExtreme = false;
};
