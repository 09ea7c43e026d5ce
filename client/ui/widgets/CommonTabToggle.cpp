/*
 * Keeps a set of objects active exactly while the toggle is on, from waking onwards.
 */
#include "client/ui/widgets/CommonTabToggle.h"

#include "engine/scene/SceneObject.h"

DESCRIBE(CommonTabToggle, _frames)

void CommonTabToggle::Wake() {
    Base::Wake();
    Refresh(IsOn());
}

void CommonTabToggle::OnTurned(bool isOn) {
    // Before the base, so listeners find the frames already switched.
    Refresh(isOn);
    Base::OnTurned(isOn);
}

void CommonTabToggle::OnEnabled() {
    Base::OnEnabled();
    SettleInGroup();
}

void CommonTabToggle::Refresh(bool) {
    for (const Ref<SceneObject>& frame : _frames)
        if (frame) frame->SetActive(IsOn());
}
