#pragma once

#include "engine/render/Geometry.h"
#include "engine/render/Renderer.h"

// Soft dark spots on the floor of its object, below some of its bones, so that a figure is seen to stand and to jump.
// Flat cameras see no floor, and so none of this.
class FloorShadow : public Renderer {
    COMPONENT(FloorShadow, Renderer)
public:
    bool IsSeenBy(const Camera& camera) const override;
    Bounds WorldBounds() const override;
    float Distance(const Camera& camera) const override;
    DrawKind Kind() const override { return DrawKind::Solid; }
    void Draw(GraphicsDevice& device, const Camera& camera) override {}
    void DrawSeeThrough(GraphicsDevice& device, const Camera& camera) override;

private:
    void AddSpot(Vector3 bone, float radius, float darkness);

    Ref<Transform> _body;
    std::vector<Ref<Transform>> _feet;
    Geometry _geometry;
};
