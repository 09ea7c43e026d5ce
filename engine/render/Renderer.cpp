/*
 * Enters a renderer for drawing while it is enabled and hands out its materials, either shared or
 * as a copy of its own. The mark of ownership is the material's _owner: GetMaterial copies
 * whenever that isn't this renderer, and OnFieldsSet relies on it to part a duplicate from its
 * original.
 */
#include "engine/render/Renderer.h"

#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"

DESCRIBE(Renderer, (_sortingLayer, Key("sortingLayer")), (_sortingOrder, Key("sortingOrder")),
         (_materials, Key("materials")), (_textureScale, Key("textureScale")), (_textureOffset, Key("textureOffset")))

void Renderer::OnEnabled() {
    Base::OnEnabled();
    Drawing::Add(*this);
}

void Renderer::OnDisabled() {
    Base::OnDisabled();
    Drawing::Remove(*this);
}

// A copy of a renderer would otherwise follow the colours of the original.
void Renderer::OnFieldsSet() {
    Base::OnFieldsSet();
    for (int i = 0; i < static_cast<int>(_materials.size()); ++i)
        if (_materials[i] && _materials[i]->_owner) GetMaterial(i);
}

Material& Renderer::GetMaterial(int index) {
    Shared<Material> material = SharedMaterial(index);
    // The copy goes into the slot, so the next call finds this renderer as owner and returns the
    // same material.
    if (!material || material->_owner.Get() != this) {
        material = material ? std::make_shared<Material>(*material) : std::make_shared<Material>();
        material->_owner = this;
        SetSharedMaterial(material, index);
    }
    return *material;
}

Shared<Material> Renderer::SharedMaterial(int index) const {
    return index < static_cast<int>(_materials.size()) && _materials[index] ? _materials[index] : GivenMaterial(index);
}

void Renderer::SetSharedMaterial(Shared<Material> material, int index) {
    // Setting index 2 with one slot present makes three; slot 1 stays empty and still falls back
    // to GivenMaterial.
    if (index >= static_cast<int>(_materials.size())) _materials.resize(index + 1);
    _materials[index] = std::move(material);
}

bool Renderer::IsSeenBy(const Camera& camera) const { return camera.SeesLayer(GetObject().Layer()); }
float Renderer::Distance(const Camera& camera) const { return camera.Distance(WorldBounds().center); }
