#pragma once

#include "client/stages/story/academy/StarAcademyUtility.h"
#include "engine/ui/EventSystem.h"

class ObjectTemplate;
class RectTransform;
class StarAcademy_RoundObject;
class StarAcademy_StageAvatar;
class StarAcademy_StageUI_SelectGameModeUI;

// The path of a stage: a marker for each round on the stage's own ground, and the player's avatar, which walks from one
// to the next. A finger moves the view along it.
class StarAcademy_StageMap : public CommonBehaviour, public IDragHandler {
    COMPONENT(StarAcademy_StageMap, CommonBehaviour)
public:
    struct StageData {
        RECORD(StageData)
        StarAcademyStageType StageType{};
        std::string StagePrefab; // a piece of ground for five rounds, in the package of the stages
    };
    struct RoundData {
        RECORD(RoundData)
        StarAcademyRoundType RoundType{};
        Shared<ObjectTemplate> RoundPrefab;
    };

    void SetRound(const StarAcademyStageCSVData& stageTableData); // as far as the player has come
    void SetArriveObject();                                       // over the round that comes next
    void MoveAvatar(StarAcademy_RoundObject& round);              // and then begins it
    bool IsUpdateMoveAvatar() const { return _walk.IsRunning(); }
    const Ref<StarAcademy_StageUI_SelectGameModeUI>& SelectGameModeUI() const { return _selectGameModeUI; }

    void OnDrag(PointerEventData& data) override;

private:
    void LoadRounds(int stageIndex);
    void LoadStage(StarAcademyStageType stageType);
    void LoadAvatar();
    void LookAt(float place);
    Task<> Walk(Ref<StarAcademy_RoundObject> round);
    const Ref<StarAcademy_RoundObject>& RoundAt(int index) const; // the first or the last one where there is none

    Ref<Transform> _cameraMoveTrans; // all that is on the path; the camera rests
    Ref<RectTransform> _touchArea;   // stands where the markers are, in their lengths
    Ref<Transform> _stageParentTrans, _roundParentTrans, _arriveObject;
    std::vector<StageData> _stageDataList;
    std::vector<RoundData> _roundDataList;
    Ref<StarAcademy_StageAvatar> _avatar;
    Ref<StarAcademy_StageUI_SelectGameModeUI> _selectGameModeUI;

    std::vector<Ref<SceneObject>> _stageObjectList;
    std::vector<Ref<StarAcademy_RoundObject>> _roundObjectList; // in their order
    float _lookedAt = 0;                                        // the place in the middle of the view
    TaskHandle _walk;
};
