#pragma once

#include "engine/render/Drawable.h"
#include "engine/render/Material.h"
#include "engine/scene/Component.h"

// What sprites, meshes and particles have in common: a place among the sorting layers, and a material.
class Renderer : public Component, public IDrawable {
    COMPONENT(Renderer, Component)
public:
    int SortingLayerId() const override { return _sortingLayer; }
    void SetSortingLayerId(int id) { _sortingLayer = id; }
    int SortingOrder() const override { return _sortingOrder; }
    void SetSortingOrder(int order) { _sortingOrder = order; }

    // A material of this renderer's own: the first call copies the shared one.
    Material& GetMaterial();
    const Shared<Material>& SharedMaterial() const { return _material; }
    void SetSharedMaterial(Shared<Material> material) { _material = std::move(material), _ownsMaterial = false; }

    virtual Bounds WorldBounds() const = 0;
    bool IsSeenBy(const Camera& camera) const override;
    float Distance(const Camera& camera) const override;

protected:
    void OnEnabled() override;
    void OnDisabled() override;
    void OnFieldsSet() override; // a sorting layer is given by name

private:
    std::string _sortingLayerName;
    int _sortingLayer = 0, _sortingOrder = 0;
    Shared<Material> _material;
    bool _ownsMaterial = false;
};
