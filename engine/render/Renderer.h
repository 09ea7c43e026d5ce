#pragma once

#include "engine/render/Drawable.h"
#include "engine/render/Material.h"
#include "engine/scene/Component.h"
#include "engine/scene/Layers.h"

// What sprites, meshes and particles have in common: a place among the sorting layers, and materials.
class Renderer : public Component, public IDrawable {
    COMPONENT(Renderer, Component)
public:
    int SortingLayerId() const override { return _sortingLayer.id; }
    void SetSortingLayerId(int id) { _sortingLayer.id = id; }
    int SortingOrder() const override { return _sortingOrder; }
    void SetSortingOrder(int order) { _sortingOrder = order; }

    // A mesh can have several materials; everything else has one. Reading one by GetMaterial makes it this renderer's
    // own: the first call copies the shared one.
    int MaterialCount() const { return std::max({static_cast<int>(_materials.size()), GivenMaterialCount(), 1}); }
    Material& GetMaterial(int index = 0);
    Shared<Material> SharedMaterial(int index = 0) const; // none: plain
    void SetSharedMaterial(Shared<Material> material, int index = 0);

    // How the texture lies on it; lines and scenery follow that.
    Vector2 TextureScale() const { return _textureScale; }
    Vector2 TextureOffset() const { return _textureOffset; }
    void SetTextureOffset(Vector2 offset) { _textureOffset = offset; }

    // Its place among the LightMaps of the scene.
    struct LightMapPlace {
        int index = -1;
        Vector4 scaleAndOffset{1, 1, 0, 0};
    };
    const LightMapPlace& GetLightMap() const { return _lightMap; }
    void SetLightMap(const LightMapPlace& place) { _lightMap = place; }

    virtual Bounds WorldBounds() const = 0;
    bool IsSeenBy(const Camera& camera) const override;
    float Distance(const Camera& camera) const override;

protected:
    // Those that come with what it draws; they count where it has none itself.
    virtual Shared<Material> GivenMaterial(int index) const { return nullptr; }
    virtual int GivenMaterialCount() const { return 0; }

    void OnEnabled() override;
    void OnDisabled() override;
    void OnFieldsSet() override;

private:
    SortingLayer _sortingLayer;
    int _sortingOrder = 0;
    std::vector<Shared<Material>> _materials;
    Vector2 _textureScale{1, 1}, _textureOffset;
    LightMapPlace _lightMap;
};
