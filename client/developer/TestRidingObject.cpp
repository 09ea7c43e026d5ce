/*
 * Seats an avatar on a riding object to try colours and textures. Start colours the mask, borrows
 * the avatar and then instantiates those of the three extra objects that are set, under their
 * parents. SetMaskColors and SetTextures write only to properties that pass a check on the
 * material.
 */
#include "client/developer/TestRidingObject.h"

#include "client/avatar/AvatarController.h"
#include "client/ui/motion/CommonAnimation.h"
#include "engine/render/Renderer.h"

DESCRIBE(TestRidingTextures, main, mask)
DESCRIBE(TestRidingObject, _renderer, _maskRColor, _maskGColor, _maskBColor, _textures, _gender, _avatarParent, _clip,
         _particleObject, _leftObject, _rightObject, _particleParent, _leftParent, _rightParent, SetMaskColors,
         SetTextures)

void TestRidingObject::Start() {
    CommonBehaviour::Start();
    SetMaskColors();
    TakeAvatar();
    for (const auto& [object, parent] : {std::pair(_particleObject, _particleParent),
                                         std::pair(_leftObject, _leftParent), std::pair(_rightObject, _rightParent)})
        if (object) Instantiate(*object, parent.Get());
}

void TestRidingObject::OnDestroyed() {
    CommonBehaviour::OnDestroyed();
    _avatar.Release();
}

void TestRidingObject::TakeAvatar() {
    // The old loan goes back before the next is taken, so this object holds one avatar at most.
    _avatar.Release();
    _avatar = AvatarManager::Instance()->Take(_gender, _avatarParent.Get());
    if (_avatar && _clip) _avatar.Value()->AvatarAnimator()->Play(_clip);
}

void TestRidingObject::SetMaskColors() {
    Material& material = _renderer->GetMaterial();
    auto set = [&](const char* switchName, const char* colorName, Color color) {
        // Only the presence of the switch counts, not its value: a switch that is 0 still gets its
        // colour.
        if (material.Floats().contains(switchName)) material.SetColor(colorName, color);
    };
    set("_USE_MASK_R", "_MaskRColor", _maskRColor);
    set("_USE_MASK_G", "_MaskGColor", _maskGColor);
    set("_USE_MASK_B", "_MaskBColor", _maskBColor);
}

void TestRidingObject::SetTextures(int pair) {
    // With two pairs, 0 and 1 are applied, while -1 and 2 leave the material as it is.
    if (pair < 0 || pair >= std::ssize(_textures)) return;
    Material& material = _renderer->GetMaterial();
    auto set = [&](const char* name, const Shared<Texture>& texture) {
        if (material.Textures().contains(name)) material.SetTexture(name, texture);
    };
    set("_MainTex", _textures[pair].main);
    set("_MaskTex", _textures[pair].mask);
}
