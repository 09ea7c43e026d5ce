/*
 * Fits a mesh to the tags of the moment, bends its vertices into the camera's space and draws them
 * by material. Draw works in a fixed order: Fit, Bend, KeepFacing, then the solid ranges and the
 * outline's geometry. DrawSeeThrough has to follow it for the same camera, since it reads the
 * ranges, surface and outline that Draw left behind. Fit keeps its result until the tags or the
 * mesh change; the bent places and kept triangles hold for one Draw.
 */
#include "engine/figure/SkinnedMeshRenderer.h"

#include "engine/figure/Bones.h"
#include "engine/figure/Rig.h"
#include "engine/figure/Strokes.h"
#include "engine/render/GraphicsDevice.h"
#include "engine/render/Light.h"
#include "engine/render/Matrices.h"
#include "engine/render/Quality.h"

DESCRIBE(SkinnedMeshRenderer, (_mesh, Key("mesh")), (_bones, Key("bones")), (_covers, Key("covers")))

static std::vector<const SkinnedMeshRenderer*> enabled;

void SkinnedMeshRenderer::OnEnabled() {
    Base::OnEnabled();
    enabled.push_back(this);
}

void SkinnedMeshRenderer::OnDisabled() {
    Base::OnDisabled();
    // The list holds plain pointers that GatherTags follows, so an entry must leave before its
    // renderer is gone.
    std::erase(enabled, this);
}

Shared<Material> SkinnedMeshRenderer::GivenMaterial(int index) const {
    // Expects an index from 0 up. Without a mesh the count is 0, so the mesh isn't touched then.
    return index < GivenMaterialCount() ? _mesh->materials[index] : nullptr;
}

void SkinnedMeshRenderer::BindByName(const SceneObject& root) {
    _bones.clear();
    if (!_mesh) return;
    std::vector<SceneObject*> objects = Bones::Below(root);
    for (const std::string& name : _mesh->boneNames) {
        auto bone = std::ranges::find(objects, name, &SceneObject::Name);
        // A name that isn't found still takes a place, as null: vertices know their bones by
        // number, and skipping one would shift all that follow. Of two objects with the same name,
        // the first wins.
        _bones.emplace_back(bone == objects.end() ? nullptr : &(*bone)->GetTransform());
    }
}

const Transform& SkinnedMeshRenderer::RootBone() const {
    return !_bones.empty() && _bones.front() ? *_bones.front() : GetTransform();
}

Bounds SkinnedMeshRenderer::WorldBounds() const {
    const Matrix4& toWorld = RootBone().LocalToWorld();
    // The side of a cube around the root bone: a reach of 1 at a scale of 1.5 gives 3, and Reach()
    // halves that to 1.5 again.
    float size = _mesh ? 2 * _mesh->reach * LargestScale(toWorld) : 0;
    return {Translation(toWorld), {size, size, size}};
}

void SkinnedMeshRenderer::GatherTags(const Camera& camera, std::string& tags) const {
    // Screens show a figure or two, and large. A processor has no time for a whole stage of fine ones.
    bool hasTime = camera.IsOrthographic() || !GraphicsDevice::Instance().IsProcessor();
    // Assigned rather than appended, because Fit hands in the same string each time.
    tags = Quality::HasFineDetail() && hasTime ? "Fine " : "";
    if (!_rig) return;
    tags += _rig->OwnTags();
    // Tags are added in the order in which the parts were enabled. Fit compares the whole string,
    // so another order alone makes it fit anew.
    for (const SkinnedMeshRenderer* other : enabled)
        if (other != this && !other->_covers.empty() && other->GetObject().IsChildOf(_rig->GetObject()))
            tags.append(" ").append(other->_covers);
}

const FittedMesh& SkinnedMeshRenderer::Fit(const Camera& camera) {
    static std::string tags; // kept, so that a frame needs no memory
    // The rig is looked up again once this object no longer lies below the one it knows.
    if (!_rig || !GetObject().IsChildOf(_rig->GetObject())) _rig = GetComponentInParent<Rig>();
    GatherTags(camera, tags);
    if (tags == _fittedTags && _mesh == _fittedMesh) return _fitted;
    _fittedTags = tags;
    _fittedMesh = _mesh;
    _fitted = _mesh ? FittedMesh(*_mesh, Tags(tags)) : FittedMesh();
    // The surface runs parallel to the fitted vertices, one entry each. Colours, UVs and toon
    // values stay until the next fit; places and normals are those at rest until Bend overwrites
    // them.
    _surface.Clear();
    for (const SkinVertex& vertex : _fitted.vertices) {
        _surface.vertices.push_back({vertex.position, vertex.uv, vertex.color});
        _surface.normals.push_back(vertex.normal);
        _surface.toon.push_back(vertex.toon);
    }
    return _fitted;
}

// In the space of the root bone, where no screen's scale disturbs the blending of turns.
void SkinnedMeshRenderer::Bend(const Matrix4& rootToView) {
    Matrix4 toRoot = RootBone().WorldToLocal();
    _skinning.Begin(rootToView);
    for (size_t i = 0; i < _fitted.toBones.size(); ++i) {
        bool hasBone = i < _bones.size() && _bones[i];
        // Each entry needs its AddBone, found or not, to keep the numbers right. For the first
        // bone the two leading factors cancel each other out, so its bare matrix makes a vertex
        // without a bone move along with it.
        _skinning.AddBone(hasBone ? toRoot * _bones[i]->LocalToWorld() * _fitted.toBones[i] : _fitted.toBones.front());
    }
    _skinning.Bend(_fitted.vertices, _surface);
}

// The outline has to know which triangles face the camera, and a processor that draws is spared the others.
void SkinnedMeshRenderer::KeepFacing(const Lens& lens, bool isMirrored) {
    _facing.resize(_fitted.triangles.size());
    // Room for every triangle; what isn't kept is cut off at the end.
    _surface.indices.resize(3 * _fitted.triangles.size());
    uint32_t kept = 0;
    for (const FittedMesh::Run& run : _fitted.runs) {
        uint32_t first = kept;
        bool isDoubleSided = SharedMaterial(run.material)->IsDoubleSided();
        for (size_t i = run.first; i < run.end; ++i) {
            const FittedMesh::Triangle& corners = _fitted.triangles[i];
            Vector3 a = _surface.vertices[corners[0]].position, b = _surface.vertices[corners[1]].position,
                    c = _surface.vertices[corners[2]].position;
            // A negative product means that the triangle's front is towards the camera. Mirroring
            // reverses the winding and so the sign: -0.5 counts as facing in a plain view, but as
            // turned away in a mirrored one.
            _facing[i] = (Dot(Cross(b - a, c - a), lens.SightTo(a)) < 0) != isMirrored;
            // Written first and kept afterwards: a triangle that is dropped is overwritten by the
            // next. With the second of three dropped, they are written at 0, 3 and 3, and `kept`
            // ends at 6.
            std::ranges::copy(corners, &_surface.indices[kept]);
            kept += _facing[i] || isDoubleSided ? 3 : 0;
        }
        _ranges.push_back({run.material, first, kept - first});
    }
    _surface.indices.resize(kept);
    _surface.MarkChanged();
}

void SkinnedMeshRenderer::Draw(GraphicsDevice& device, const Camera& camera) {
    // Cleared before the early returns, so that DrawSeeThrough finds nothing of an earlier camera
    // when this one sees nothing.
    _ranges.clear();
    _outline.Clear();
    Lens lens(camera);
    Matrix4 rootToView = lens.FromWorld() * RootBone().LocalToWorld();
    // A flattened matrix has no inverse, and Skinning::Bend divides by this determinant.
    if (Determinant(rootToView) == 0 || !lens.Sees(Translation(rootToView), Reach())) return;
    if (Fit(camera).triangles.empty()) return;

    static const Rig* lastRig = nullptr; // only compared
    // Parts of one rig that are drawn in a row share one filling. This must come after Fit, which
    // finds the rig.
    if (std::exchange(lastRig, _rig.Get()) != _rig.Get()) device.BeginFilling();
    _viewToWorld = lens.ToWorld();
    Bend(rootToView);
    // Reads the places that Bend has just written, so the two can't change places.
    KeepFacing(lens, IsMirroring(rootToView));
    for (const Range& range : _ranges)
        if (Shared<Material> material = SharedMaterial(range.material); !material->IsBlended())
            DrawRange(device, range, *material);
    if (!Quality::HasOutlines()) return;
    // `metre` is the mean scale of the three axes, from the volume: a determinant of 8 gives 2,
    // and one flattened to 0.125 gives 0.5.
    Strokes strokes{.mesh = _fitted,
                    .bent = _surface.vertices,
                    .facing = _facing,
                    .lens = lens,
                    .metre = std::cbrt(std::abs(Determinant(rootToView))),
                    .depth = Translation(rootToView).z,
                    .isMirrored = IsMirroring(rootToView),
                    .skin = SharedMaterial()->GetColor()};
    strokes.AddTo(_outline);
    _outline.MarkChanged();
}

void SkinnedMeshRenderer::DrawSeeThrough(GraphicsDevice& device, const Camera&) {
    for (const Range& range : _ranges)
        if (Shared<Material> material = SharedMaterial(range.material); material->IsBlended())
            DrawRange(device, range, *material);
    static const Material stroke("Stroke");
    // The strokes come after the blended ranges and leave the depth as it is. Without outlines the
    // geometry is still empty from Draw, and the count is 0.
    device.Draw(_outline, 0, static_cast<uint32_t>(_outline.indices.size()),
                {.transform = _viewToWorld,
                 .material = &stroke,
                 .tint = Lighting::On(GetObject().Layer()),
                 .usesDepth = true,
                 .writesDepth = false});
}

Shared<Texture> SkinnedMeshRenderer::TextureOf(const Material& material) const {
    Shared<Texture> eyes = material.GetTexture("_EyeTex");
    if (!eyes) return material.GetTexture();
    // A mood for which the material has no texture falls back to the plain eyes.
    Shared<Texture> mood = _rig ? material.GetTexture(_rig->Mood()) : nullptr;
    return mood ? mood : eyes;
}

void SkinnedMeshRenderer::DrawRange(GraphicsDevice& device, const Range& range, const Material& material) {
    static const Material toon("Toon"), plain("Plain");
    // Held here until the draw call is done, since the state has only a bare pointer to it.
    Shared<Texture> texture = TextureOf(material);
    DrawState state{.transform = _viewToWorld,
                    .texture = texture.get(),
                    .material = &material,
                    .usesDepth = true,
                    .writesDepth = !material.IsBlended()};
    if (material.Shader() == "Toon") { // its colour is that of the skin, unless there is no other paint
        // Toon materials are drawn with one of two shared ones, so whatever they need of their own
        // has to go into the state. Other shaders get their material as it is.
        state.material = material.IsBlended() ? &plain : &toon;
        state.tint = Lighting::On(GetObject().Layer()) * (texture ? Color() : material.GetColor());
        state.skin = SharedMaterial()->GetColor();
    }
    device.Draw(_surface, range.firstIndex, range.count, state);
}
