#include "client/ui/PopUpBase.h"

#include "client/login/ResourceLoad.h"
#include "engine/scene/ObjectTemplate.h"

DESCRIBE(PopUpBase, OnClickClose)

Ref<PopUpBase> PopUpBase::Create(std::string_view path) {
    Shared<ObjectTemplate> form = ResourceLoad::Load<ObjectTemplate>(path);
    return form ? Instantiate<PopUpBase>(*form) : nullptr;
}

void PopUpBase::OpenPop() { AddPopUpIInterface(); }

void PopUpBase::ClosePop() {
    RemovePopUpIInterface();
    DestroyNow(Ref<SceneObject>(GetObject()));
}
