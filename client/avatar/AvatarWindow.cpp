/*
 * Borrows an avatar from AvatarManager for as long as the window is enabled and keeps the outfit
 * across the times when it isn't. Show and OnEnabled lead to Dress, which borrows or reuses an
 * avatar; OnDisabled and Hide give it back. LateUpdate keeps its scale and layers in line with the
 * canvas.
 */
#include "client/avatar/AvatarWindow.h"

#include "client/avatar/AvatarController.h"
#include "engine/ui/Canvas.h"

DESCRIBE(AvatarWindow, _stand, _place, _metres, _changesIdle)

void AvatarWindow::Show(const EquipAvatarInfo& outfit) {
    _outfit = outfit;
    // While disabled the outfit is only noted, and OnEnabled dresses the avatar.
    if (IsActiveAndEnabled()) Dress();
}

void AvatarWindow::Hide() {
    GiveBack();
    _outfit.reset();
    ClearStand();
}

void AvatarWindow::OnEnabled() {
    CommonBehaviour::OnEnabled();
    if (_outfit)
        Dress();
    else
        ClearStand();
}

void AvatarWindow::OnDisabled() {
    CommonBehaviour::OnDisabled();
    // Saved before the avatar goes, because it may have been changed directly since Show.
    if (Avatar()) _outfit = Avatar()->AvatarEquipInfo();
    GiveBack();
}

void AvatarWindow::Dress() {
    _stand->GetObject().SetActive(true);
    if (!Avatar() || Avatar()->Gender() != _outfit->Gender) {
        GiveBack();
        if (const auto& manager = AvatarManager::Instance())
            _avatar = manager->Take(_outfit->Gender, &_place->GetObject());
        if (!Avatar()) return;
        _place->SetLocalRotation({}); // whoever comes shows his face
        Follow();
        Avatar()->SetIsAutoDefaultIdleMotionChange(_changesIdle);
    }
    Avatar()->SetAvatarEquipInfo(*_outfit);
}

void AvatarWindow::GiveBack() {
    _avatar.Release();
    _avatar = nullptr;
    // Forgotten, so that the next avatar gets its layers even when they are equal to the last
    // ones.
    _layers.reset();
}

// Nobody has no shadow. A couple shares one.
void AvatarWindow::ClearStand() {
    if (!_place->GetObject().GetComponentInChildren<AvatarController>(/*withInactive=*/true))
        _stand->GetObject().SetActive(false);
}

// Popups find their sorting order when they open, and layouts their sizes later still.
void AvatarWindow::LateUpdate() {
    CommonBehaviour::LateUpdate();
    if (Avatar()) Follow();
}

void AvatarWindow::Follow() {
    // A rectangle 735 high with the stand at 35 and 1.75 metres gives 400 units per metre.
    const float unitsPerMetre = (GetRect().Size().y - _stand->AnchoredPosition().y) / _metres;
    _stand->SetLocalScale(Vector3(1, 1, 1) * unitsPerMetre);
    Ref<Canvas> canvas = Canvas::Of(GetObject());
    if (!canvas) return;
    const Layers layers{canvas->GetObject().Layer(), canvas->SortingLayerId(), canvas->SortingOrder()};
    if (_layers == layers) return;
    _layers = layers;
    Avatar()->SetAvatarLayer(&canvas->GetObject(), layers.sorting, layers.order);
}
