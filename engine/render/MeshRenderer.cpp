#include "engine/render/MeshRenderer.h"

#include "engine/render/GraphicsDevice.h"
#include "engine/scene/SceneObject.h"

DESCRIBE(MeshRenderer, (_mesh, Key("mesh")))

Bounds MeshRenderer::WorldBounds() const { return GetTransform().LocalToWorld().Box(_mesh ? _mesh->bounds : Bounds()); }

void MeshRenderer::Draw(GraphicsDevice& device, const Camera&) {
    if (!_mesh) return;
    for (size_t i = 0; i < _mesh->ranges.size(); ++i) {
        const Mesh::Range& range = _mesh->ranges[i];
        Shared<Material> material = SharedMaterial(static_cast<int>(i));
        device.Draw(_mesh->geometry, range.firstIndex, range.count,
                    {.transform = GetTransform().LocalToWorld(), .material = material.get(), .usesDepth = true});
    }
}
