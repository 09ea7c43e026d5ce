#include "client/ui/PopUpBase.h"

#include "client/login/ResourceLoad.h"
#include "client/net/IPacketCallbackBase.h"
#include "engine/scene/ObjectTemplate.h"

DESCRIBE(PopUpBase, OnClickClose)

Ref<PopUpBase> PopUpBase::Create(std::string_view path) {
    Shared<ObjectTemplate> form = ResourceLoad::Load<ObjectTemplate>(path);
    return form ? Instantiate<PopUpBase>(*form) : nullptr;
}

void PopUpBase::OpenPop() {
    AddPopUpIInterface();
    if (auto* listener = dynamic_cast<IPacketCallbackBase*>(this)) listener->AddPacketBaseCallback();
}

void PopUpBase::ClosePop() {
    RemovePopUpIInterface();
    if (auto* listener = dynamic_cast<IPacketCallbackBase*>(this)) listener->RemovePacketBaseCallback();
    DestroyNow(Ref<SceneObject>(GetObject()));
}
