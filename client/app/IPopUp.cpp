/*
 * Adds a pop-up to the current scene or removes it; without a scene nothing happens.
 */
#include "client/app/IPopUp.h"

#include "client/app/SceneBase.h"

void IPopUp::AddPopUpIInterface() {
    if (Ref<SceneBase> scene = SceneBase::Current()) scene->AddPopUp(this);
}

void IPopUp::RemovePopUpIInterface() {
    if (Ref<SceneBase> scene = SceneBase::Current()) scene->RemovePopUp(this);
}
