/*
 * Enters a popup in the current scene's stack or removes it; without a scene, nothing happens.
 */
#include "client/app/scenes/IPopUp.h"

#include "client/app/scenes/SceneBase.h"

void IPopUp::AddPopUpIInterface() {
    if (Ref<SceneBase> scene = SceneBase::Current()) scene->AddPopUp(this);
}

void IPopUp::RemovePopUpIInterface() {
    if (Ref<SceneBase> scene = SceneBase::Current()) scene->RemovePopUp(this);
}
