#pragma once

#include "engine/figure/FittedMesh.h"
#include "engine/figure/Skinning.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Transform.h"

class Lens;
class Rig;

// Draws a skinned mesh where its bones are; its own place counts only for a mesh without bones. "_Color" of its first
// material is the colour of the skin, and "_EyeTex" there is what its eyes show unless the rig has a mood.
class SkinnedMeshRenderer : public Renderer {
    COMPONENT(SkinnedMeshRenderer, Renderer)
public:
    const Shared<SkinnedMesh>& GetMesh() const { return _mesh; }
    void SetMesh(Shared<SkinnedMesh> mesh) { _mesh = std::move(mesh); }
    // In the order of the mesh's names. What lacks a bone moves with the first one.
    const std::vector<Ref<Transform>>& GetBones() const { return _bones; }
    void SetBones(std::vector<Ref<Transform>> bones) { _bones = std::move(bones); }
    void BindByName(const SceneObject& root); // to the bones below that object

    // What is seen of the mesh, beside the other parts of its rig.
    const FittedMesh& Fit(const Camera& camera);

    Bounds WorldBounds() const override;
    DrawKind Kind() const override { return DrawKind::Solid; }
    float Reach() const override { return WorldBounds().size.x / 2; }
    void Draw(GraphicsDevice& device, const Camera& camera) override;
    void DrawSeeThrough(GraphicsDevice& device, const Camera& camera) override;

protected:
    Shared<Material> GivenMaterial(int index) const override;
    int GivenMaterialCount() const override { return _mesh ? static_cast<int>(_mesh->materials.size()) : 0; }
    void OnEnabled() override;
    void OnDisabled() override;

private:
    struct Range {
        int material;
        uint32_t firstIndex, count;
    };

    const Transform& RootBone() const;
    void GatherTags(const Camera& camera, std::string& tags) const;
    void Bend(const Matrix4& rootToView);
    void KeepFacing(const Lens& lens, bool isMirrored);
    Shared<Texture> TextureOf(const Material& material) const;
    void DrawRange(GraphicsDevice& device, const Range& range, const Material& material);

    Shared<SkinnedMesh> _mesh;
    std::vector<Ref<Transform>> _bones;
    std::string _covers; // tags for the other parts

    Ref<Rig> _rig;
    Shared<SkinnedMesh> _fittedMesh;
    std::string _fittedTags;
    FittedMesh _fitted;

    // Of the camera that is drawing.
    Skinning _skinning;
    Matrix4 _viewToWorld;
    Geometry _surface, _outline;
    std::vector<uint8_t> _facing;
    std::vector<Range> _ranges;
};
