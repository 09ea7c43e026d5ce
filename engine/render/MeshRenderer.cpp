#include "engine/render/MeshRenderer.h"

#include "engine/render/GraphicsDevice.h"
#include "engine/scene/SceneObject.h"

DESCRIBE(MeshRenderer, (_mesh, Key("mesh")))

Bounds MeshRenderer::WorldBounds() const { return GetTransform().LocalToWorld().Box(_mesh ? _mesh->bounds : Bounds()); }

Shared<Material> MeshRenderer::GivenMaterial(int index) const {
    return index < GivenMaterialCount() ? _mesh->ranges[index].material : nullptr;
}

void MeshRenderer::Draw(GraphicsDevice& device, const Camera&) { DrawRanges(device, Pass::Solid); }
void MeshRenderer::DrawSeeThrough(GraphicsDevice& device, const Camera&) { DrawRanges(device, Pass::SeeThrough); }

void MeshRenderer::DrawRanges(GraphicsDevice& device, Pass pass) {
    for (int i = 0; i < GivenMaterialCount(); ++i) {
        const Mesh::Range& range = _mesh->ranges[i];
        Shared<Material> material = SharedMaterial(i);
        if ((material && material->IsBlended()) != (pass == Pass::SeeThrough)) continue;
        device.Draw(_mesh->geometry, range.firstIndex, range.count,
                    {.transform = GetTransform().LocalToWorld(), .material = material.get(), .usesDepth = true});
    }
}
