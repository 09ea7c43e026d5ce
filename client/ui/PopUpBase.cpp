/*
 * Makes popups from templates, opens them and closes them. OpenPop and ClosePop belong in pairs:
 * the popup entry and the packet callbacks that the first one adds are taken back by the second.
 * The object is hidden or destroyed last.
 */
#include "client/ui/PopUpBase.h"

#include "client/app/screen/SortingLayerController.h"
#include "client/net/IPacketCallbackBase.h"
#include "client/storage/packages/ResourceLoad.h"
#include "engine/scene/ObjectTemplate.h"
#include "engine/ui/Afterimage.h"

DESCRIBE(PopUpBase, _staysInScene, OnClickClose)

Ref<PopUpBase> PopUpBase::Create(std::string_view path) {
    Shared<ObjectTemplate> form = ResourceLoad::Load<ObjectTemplate>(path);
    return form ? Instantiate<PopUpBase>(*form) : nullptr;
}

void PopUpBase::OpenPop() {
    GetObject().SetActive(true);
    AddPopUpIInterface();
    if (Ref<SortingLayerController> layer = GetComponent<SortingLayerController>()) layer->SetLayer();
    if (auto* listener = dynamic_cast<IPacketCallbackBase*>(this)) listener->AddPacketBaseCallback();
}

void PopUpBase::ClosePop() {
    RemovePopUpIInterface();
    if (auto* listener = dynamic_cast<IPacketCallbackBase*>(this)) listener->RemovePacketBaseCallback();
    // Takes the object, so it comes before that is hidden or destroyed.
    Afterimage::Leave(GetObject());
    // A destroyed object takes this popup with it, so nothing may use a member after this step.
    if (_staysInScene)
        GetObject().SetActive(false);
    else
        DestroyNow(GetObject());
}
