/*
 * Fills the screen with viewers for the audience's moment. Wake makes one image for each position
 * and spreads them over the bobbing groups; PlayCrowdUI then deals out new places and faces and
 * starts the bobbing, and ExitCrowdUI stops and hides it all. The images are kept and used again.
 */
#include "client/stages/broadcast/show/game/StageCrowdUI.h"

#include "client/base/ListExtension.h"
#include "client/stages/broadcast/show/game/ReactionUISprite.h"
#include "client/stages/broadcast/show/game/StageReactionTimeUI.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Image.h"

DESCRIBE(CrowdAniGroup, MoveObject)
DESCRIBE(StageCrowdUI, _reactionUI, _uiGroup, _crowdSpawnObject, _crowdPositionList, _crowdAniGroup,
         _crowdUIMoveMinDistance, _crowdUIMoveMaxDistance, _crowdUIMoveMinDurationTime, _crowdUIMoveMaxDurationTime)

void StageCrowdUI::Wake() {
    Base::Wake();
    _uiGroup->SetActive(false);
    SpawnCrowd();
    ExitCrowdUI();
}

void StageCrowdUI::SpawnCrowd() {
    _crowdSpawnObject->GetObject().SetActive(false);
    const size_t count = _crowdPositionList.size();
    for (size_t i = 0; i < count; ++i) {
        // Splits the viewers into even runs: 7 positions and 3 groups give 0, 0, 0, 1, 1, 2, 2.
        // There must be at least one group.
        SceneObject& group = *_crowdAniGroup[i * _crowdAniGroup.size() / count].MoveObject;
        _crowdList.push_back(Instantiate(_crowdSpawnObject, &group));
    }
}

void StageCrowdUI::SetActiveUI(bool isOn) { _uiGroup->SetActive(isOn); }

void StageCrowdUI::PlayCrowdUI() {
    // Shuffling the places instead of drawing them keeps two viewers from getting the same one.
    ListExtension::Shuffle(_crowdPositionList);
    for (size_t i = 0; i < _crowdList.size(); ++i) {
        _crowdList[i]->SetSprite(_reactionUI->UISprite()->GetRandomProfileSprite());
        _crowdList[i]->GetTransform().SetLocalPosition(_crowdPositionList[i]->LocalPosition());
        _crowdList[i]->GetObject().SetActive(true);
    }
    for (CrowdAniGroup& group : _crowdAniGroup) Bob(group);
}

void StageCrowdUI::Bob(CrowdAniGroup& group) const {
    Transform& crowd = group.MoveObject->GetTransform();
    const float height = Random::Range(_crowdUIMoveMinDistance, _crowdUIMoveMaxDistance);
    const float seconds = Random::Range(_crowdUIMoveMinDurationTime, _crowdUIMoveMaxDurationTime);
    group.MoveTween.Cancel();
    // A cancelled bob can leave the group at some height, so it starts from zero again.
    crowd.SetLocalPosition({});
    group.MoveTween =
        Tween::LocalMove(crowd, TweenAxis::Y, {0, height}, seconds, {.repeats = -1, .loop = TweenEaseType::pingPong});
}

void StageCrowdUI::ExitCrowdUI() {
    for (CrowdAniGroup& group : _crowdAniGroup) group.MoveTween.Cancel();
    for (const Ref<Image>& viewer : _crowdList) viewer->GetObject().SetActive(false);
}
