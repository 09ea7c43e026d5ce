/*
 * Passes each direction on to two lists of objects, after playing the sounds that belong to it.
 * The tempo goes only to the second list, as the objects of the first have no speed to set. Empty
 * entries are passed over in all lists.
 */
#include "client/rhythm/stage/StageBase.h"

#include "client/app/sound/SoundManager.h"
#include "client/rhythm/stage/ChangeActiveObject.h"
#include "client/rhythm/stage/StageObjectDirectionBase.h"

DESCRIBE(StageBase, _stageIndex, _hiddenObjects, _stageObjectGroup, _changeActiveObjects, _stageDirectionBase)

static void PlaySounds(StageDirectionPlayType playType) {
    if (playType == StageDirectionPlayType::Finish) SoundManager::Instance().Play(FXSound::Ingame_Finish);
    if (playType != StageDirectionPlayType::Reaction) return;
    // A reaction starts two sounds at once, the single one and the loop; nothing here ends the
    // loop.
    SoundManager::Instance().Play(FXSound::Showdancer_React_once);
    SoundManager::Instance().Play(FXSound::Showdancer_React_loop);
}

void StageBase::Initialize() {
    for (const Ref<SceneObject>& object : _hiddenObjects)
        if (object) object->SetActive(false);
}

void StageBase::EnableStageObject(bool enable) {
    // The group is optional; without one the call does nothing.
    if (_stageObjectGroup) _stageObjectGroup->SetActive(enable);
}

void StageBase::SetStageObjectDirection(StageDirectionPlayType playType) {
    PlaySounds(playType);
    for (const Ref<ChangeActiveObject>& object : _changeActiveObjects)
        if (object) object->ObjectAction(playType);
    for (const Ref<StageObjectDirectionBase>& object : _stageDirectionBase)
        if (object) object->ObjectAction(playType);
}

void StageBase::OnChangeBPMSpeed(float speed) {
    for (const Ref<StageObjectDirectionBase>& object : _stageDirectionBase)
        if (object) object->SetBPMSpeed(speed);
}
