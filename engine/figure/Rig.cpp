/*
 * Dresses a figure. Wear copies a part, binds its renderers to the figure's bones, moves what
 * hangs on the part's copies of these bones, and destroys the copies. The list of worn things
 * links the steps: OwnBones uses it to tell the figure's bones from those of parts, and TakeOff to
 * find what was moved away. Skin colour and sorting are kept in fields, so Join can give them to
 * later parts.
 */
#include "engine/figure/Rig.h"

#include "engine/figure/Bones.h"
#include "engine/figure/SkinnedMeshRenderer.h"
#include "engine/figure/SpringManager.h"

DESCRIBE(Rig, (_tags, Key("tags")), (_mood, Key("mood")), (_parts, Key("parts")), (_skinColor, Key("skinColor")))

static constexpr bool WithInactive = true, KeepWorld = true;

// Objects with a renderer and whatever came with a part are left out. When a name occurs twice,
// emplace keeps the first, which is the highest. The keys view the objects' own names, so the map
// is good only while these objects live.
Rig::BonesByName Rig::OwnBones() const {
    auto isWorn = [&](const SceneObject& object) {
        auto holds = [&](const Ref<SceneObject>& root) { return root && object.IsChildOf(*root); };
        return std::ranges::any_of(
            _worn, [&](auto& worn) { return holds(worn.part) || std::ranges::any_of(worn.moved, holds); });
    };
    BonesByName bones;
    for (SceneObject* object : Bones::Below(GetObject()))
        if (!object->GetComponent<Renderer>() && !isWorn(*object)) bones.emplace(object->Name(), object);
    return bones;
}

// Walks down the part. An object counts as a copy if it has a bone's name, no renderer, and isn't
// the part's root. If a part has "Head" with "Ribbon" below it, Ribbon goes to the figure's Head
// and the part's Head is listed as a copy.
void Rig::MoveOver(SceneObject& object, const BonesByName& bones, Worn& worn, std::vector<SceneObject*>& copies) {
    auto boneFor = [&](const SceneObject& copy) {
        auto bone = bones.find(copy.Name());
        return bone == bones.end() || &copy == worn.part.Get() || copy.GetComponent<Renderer>() ? nullptr
                                                                                                : bone->second;
    };
    SceneObject* bone = boneFor(object);
    // Walks over a copy of the list, since SetParent takes children out of the real one.
    for (SceneObject* child : std::vector(object.Children())) {
        if (bone && !boneFor(*child)) {
            // Keeps the local placement, so the child sits on the figure's bone as it sat on the
            // copy.
            child->SetParent(bone, !KeepWorld);
            worn.moved.emplace_back(child);
        } else {
            MoveOver(*child, bones, worn, copies);
        }
    }
    // Added after its children, so the deepest copies are destroyed first.
    if (bone) copies.push_back(&object);
}

SceneObject& Rig::Wear(const ObjectTemplate& part) {
    // Gathered before the part exists below the figure; otherwise its copies could be taken for
    // the figure's bones.
    BonesByName bones = OwnBones();
    SceneObject& object = Instantiate(part, _parts ? _parts.Get() : &GetObject());
    // Its own bones stay its own, even where another part has some of the same names.
    for (const Ref<SkinnedMeshRenderer>& renderer : object.GetComponentsInChildren<SkinnedMeshRenderer>(WithInactive)) {
        if (renderer->GetBones().empty()) renderer->BindByName(GetObject());
        std::vector<Ref<Transform>> bound = renderer->GetBones();
        // Must be done before the copies are destroyed, or renderers would stay bound to them.
        // Bones whose names the figure lacks are kept.
        for (Ref<Transform>& bone : bound)
            if (auto own = bone ? bones.find(bone->Name()) : bones.end(); own != bones.end())
                bone = &own->second->GetTransform();
        renderer->SetBones(std::move(bound));
    }
    Worn worn{&object};
    std::vector<SceneObject*> copies;
    MoveOver(object, bones, worn, copies);
    for (SceneObject* copy : copies) DestroyNow(Ref<SceneObject>(copy));
    Join(object);
    // These no longer lie below the part, so joining the part didn't reach them.
    for (const Ref<SceneObject>& moved : worn.moved) Join(*moved);
    _worn.push_back(std::move(worn));
    return object;
}

void Rig::Join(SceneObject& object) {
    Tint(object);
    Sort(object);
    if (Ref<SpringManager> springs = GetComponentInChildren<SpringManager>(WithInactive)) springs->AddAllBelow(object);
}

void Rig::TakeOff(SceneObject& part) {
    auto worn = std::ranges::find_if(_worn, [&](const Worn& other) { return other.part.Get() == &part; });
    if (worn == _worn.end()) return;
    // Taken out before erase makes the iterator invalid. The moved objects hang on the figure's
    // bones and would outlast the part if only that were destroyed.
    std::vector<Ref<SceneObject>> objects = std::move(worn->moved);
    _worn.erase(worn);
    objects.emplace_back(&part);
    for (const Ref<SceneObject>& object : objects) DestroyNow(object);
}

void Rig::SetSkinColor(Color color) {
    _skinColor = color;
    Tint(GetObject());
}

// Only materials whose skin switch is on are coloured; the shared material is asked first, and the
// renderer's GetMaterial is called just for those.
void Rig::Tint(SceneObject& object) const {
    for (const Ref<SkinnedMeshRenderer>& renderer : object.GetComponentsInChildren<SkinnedMeshRenderer>(WithInactive))
        if (Shared<Material> material = renderer->SharedMaterial();
            material && material->GetFloat("_USE_SKIN_COLOR") >= 1)
            renderer->GetMaterial().SetColor("_Color", _skinColor);
}

void Rig::SetLayers(int layer, int sortingLayerId, int sortingOrder) {
    // Comes before Sort, which reads the layer back from this object.
    GetObject().SetLayer(layer);
    _sortingLayerId = sortingLayerId;
    _sortingOrder = sortingOrder;
    Sort(GetObject());
}

void Rig::Sort(SceneObject& object) const {
    object.SetLayer(GetObject().Layer());
    for (const Ref<Renderer>& renderer : object.GetComponents<Renderer>()) {
        renderer->SetSortingLayerId(_sortingLayerId);
        renderer->SetSortingOrder(_sortingOrder);
    }
    for (SceneObject* child : object.Children()) Sort(*child);
}

size_t Rig::TextureBytes() const {
    // A set, so that a texture used by several materials counts once.
    std::set<Shared<Texture>> textures;
    for (const Ref<Renderer>& renderer : GetObject().GetComponentsInChildren<Renderer>(WithInactive))
        for (int i = 0; i < renderer->MaterialCount(); ++i)
            if (Shared<Material> material = renderer->SharedMaterial(i))
                for (const auto& [name, texture] : material->Textures())
                    if (texture) textures.insert(texture);
    size_t bytes = 0;
    for (const Shared<Texture>& texture : textures) bytes += texture->Pixels().pixels.size() * sizeof(Color32);
    // Each smaller copy has a quarter of the pixels, and 1/4 + 1/16 + ... approaches 1/3: 3000
    // bytes count as 4000.
    return bytes + bytes / 3; // their smaller copies
}
