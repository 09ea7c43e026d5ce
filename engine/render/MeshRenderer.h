#pragma once

#include "engine/render/Mesh.h"
#include "engine/render/Renderer.h"

struct DrawState;

// A 3D model in the world. The first range of its mesh has the first material, and so on.
class MeshRenderer : public Renderer {
    COMPONENT(MeshRenderer, Renderer)
public:
    const Shared<Mesh>& GetMesh() const { return _mesh; }
    void SetMesh(Shared<Mesh> mesh) { _mesh = std::move(mesh); }

    Bounds WorldBounds() const override;
    DrawKind Kind() const override { return DrawKind::Solid; }
    float Reach() const override { return WorldBounds().size.Length() / 2; }
    float Distance(const Camera& camera) const override;
    void Draw(GraphicsDevice& device, const Camera& camera) override;
    void DrawSeeThrough(GraphicsDevice& device, const Camera& camera) override;

protected:
    Shared<Material> GivenMaterial(int index) const override;
    int GivenMaterialCount() const override { return _mesh ? static_cast<int>(_mesh->ranges.size()) : 0; }

private:
    enum class Pass { Solid, SeeThrough };
    void DrawRanges(GraphicsDevice& device, Pass pass);

    DrawState StateFor(const Material* material) const;

    Shared<Mesh> _mesh;
    Color _color; // tints all its materials
};
