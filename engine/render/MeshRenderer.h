#pragma once

#include "engine/render/Mesh.h"
#include "engine/render/Renderer.h"

// A 3D model in the world. The first range of its mesh has the first material, and so on.
class MeshRenderer : public Renderer {
    COMPONENT(MeshRenderer, Renderer)
public:
    const Shared<Mesh>& GetMesh() const { return _mesh; }
    void SetMesh(Shared<Mesh> mesh) { _mesh = std::move(mesh); }

    Bounds WorldBounds() const override;
    DrawKind Kind() const override { return DrawKind::Solid; }
    void Draw(GraphicsDevice& device, const Camera& camera) override;

private:
    Shared<Mesh> _mesh;
};
