/*
 * Draws a mesh range by range in two passes: Draw takes the solid materials and DrawSeeThrough the
 * blended ones. Both end in DrawRanges, which has StateFor gather the transform, tint and light
 * maps for each range.
 */
#include "engine/render/MeshRenderer.h"

#include "engine/render/Camera.h"
#include "engine/render/GraphicsDevice.h"
#include "engine/render/Light.h"
#include "engine/render/LightMaps.h"
#include "engine/render/SceneryShader.h"
#include "engine/scene/SceneObject.h"

DESCRIBE(MeshRenderer, (_mesh, Key("mesh")), (_color, Key("color")))

Bounds MeshRenderer::WorldBounds() const { return GetTransform().LocalToWorld().Box(_mesh ? _mesh->bounds : Bounds()); }

// In a view with depth it counts from its far end: a sky lies behind all that it surrounds.
float MeshRenderer::Distance(const Camera& camera) const {
    return Base::Distance(camera) + (camera.IsOrthographic() ? 0 : Reach());
}

Shared<Material> MeshRenderer::GivenMaterial(int index) const {
    // Without a mesh the count is 0, so _mesh isn't touched.
    return index < GivenMaterialCount() ? _mesh->ranges[index].material : nullptr;
}

void MeshRenderer::Draw(GraphicsDevice& device, const Camera&) { DrawRanges(device, Pass::Solid); }
void MeshRenderer::DrawSeeThrough(GraphicsDevice& device, const Camera&) { DrawRanges(device, Pass::SeeThrough); }

DrawState MeshRenderer::StateFor(const Material* material) const {
    DrawState state{
        .transform = GetTransform().LocalToWorld(), .material = material, .tint = _color, .usesDepth = true};
    bool isScenery = material && material->Shader() == SceneryShader::Name;
    // Scenery is lit when "_Bright" is 0, which is also what an unset value gives.
    bool isLit = isScenery ? material->GetFloat("_Bright") == 0 : material && material->Shader() == "Lit";
    if (isLit) state.tint = state.tint * Lighting::On(GetObject().Layer());
    if (!isScenery) return state;
    state.textureFit = {TextureScale().x, TextureScale().y, TextureOffset().x, TextureOffset().y};
    // An index outside the list leaves the map null.
    if (const LightMap* map = LightMaps::At(GetLightMap().index)) state.lightMap = map->color.get();
    state.mapFit = GetLightMap().scaleAndOffset;
    return state;
}

void MeshRenderer::DrawRanges(GraphicsDevice& device, Pass pass) {
    for (int i = 0; i < GivenMaterialCount(); ++i) {
        const Mesh::Range& range = _mesh->ranges[i];
        Shared<Material> material = SharedMaterial(i);
        // A range without a material counts as solid. Each range passes this test in just one of
        // the two passes, so none is drawn twice.
        if ((material && material->IsBlended()) != (pass == Pass::SeeThrough)) continue;
        device.Draw(_mesh->geometry, range.firstIndex, range.count, StateFor(material.get()));
    }
}
