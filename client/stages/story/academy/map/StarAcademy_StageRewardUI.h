#pragma once

#include "client/stages/story/academy/StarAcademyUtility.h"
#include "engine/task/Task.h"

class BaseItemSlotUI_Mini;
class Image;
class TextLabel;

// What a stage gives for so many stars: out of reach, there to be taken, or taken.
class StarAcademy_StageRewardUI : public CommonBehaviour {
    COMPONENT(StarAcademy_StageRewardUI, CommonBehaviour)
public:
    void Initialize(const TableRow<StarAcademyStarMissionCSVData>& starMissionTable, int index);
    void SetReward(bool active); // whether there are enough stars

private:
    void OnClickObtainReward();
    Task<> ObtainReward();
    void OnClickAlreadyObtainReward();
    void OnClickImpossibleReward();

    Ref<BaseItemSlotUI_Mini> _rewardSlot;
    Ref<SceneObject> _rewardImpossibleObject, _rewardCheckObject, _rewardObtainObject;
    Ref<Image> _dotImage; // its place on the bar
    Shared<Sprite> _dotOnImage, _dotOffImage;
    Ref<TextLabel> _starCountText;

    TableRow<StarAcademyStarMissionCSVData> _starMissionTable;
    int _index = 0; // among the missions of the stage
    TaskHandle _obtaining;
};
