#include "client/app/IPopUp.h"

#include "client/app/GameManager.h"
#include "client/app/SceneBase.h"

void IPopUp::AddPopUpIInterface() {
    if (Ref<SceneBase> scene = GameManager::SceneCtr().GetScene()) scene->AddPopUp(this);
}

void IPopUp::RemovePopUpIInterface() {
    if (Ref<SceneBase> scene = GameManager::SceneCtr().GetScene()) scene->RemovePopUp(this);
}
