#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/tween/TweenHandle.h"

class Image;
class StageReactionTimeUI;

// Viewers who bob up and down together.
struct CrowdAniGroup {
    RECORD(CrowdAniGroup)
    Ref<SceneObject> MoveObject;
    TweenHandle MoveTween;
};

// The crowd of viewers that shows while the audience has its moment: each time in other places, with other faces.
class StageCrowdUI : public CommonBehaviour {
    COMPONENT(StageCrowdUI, CommonBehaviour)
public:
    void SetActiveUI(bool isOn);
    void PlayCrowdUI();
    void ExitCrowdUI();

protected:
    void Wake() override;

private:
    void SpawnCrowd();
    void Bob(CrowdAniGroup& group) const;

    Ref<StageReactionTimeUI> _reactionUI;
    Ref<SceneObject> _uiGroup;
    Ref<Image> _crowdSpawnObject;                   // the template of a viewer
    std::vector<Ref<Transform>> _crowdPositionList; // each of them has one
    std::vector<CrowdAniGroup> _crowdAniGroup;
    float _crowdUIMoveMinDistance = 5, _crowdUIMoveMaxDistance = 10;
    float _crowdUIMoveMinDurationTime = 0.1f, _crowdUIMoveMaxDurationTime = 0.2f; // seconds up, and as many down

    std::vector<Ref<Image>> _crowdList;
};
