/*
 * Keeps the tree of scene objects: who owns whom, which scene a root belongs to and what is
 * active. An object is in exactly one list, its parent's children or its scene's roots, or in none
 * while it is a template or a fresh copy. Changes of place go through SetParent, which ends in
 * RefreshActive, and that calls SceneWorld when the active state has turned. MarkChanged counts
 * changes up to the root, so that a reader can compare counts to notice work below.
 */
#include "engine/scene/SceneObject.h"

#include "engine/scene/ObjectCopier.h"
#include "engine/scene/SceneWorld.h"

SceneObject::SceneObject(std::string name, bool hasRect) : _name(std::move(name)) {
    // The transform has to come first: ObjectCopier relies on finding it as component 0.
    Attach(hasRect ? TypeOf<RectTransform>() : TypeOf<Transform>());
    _transform = static_cast<Transform*>(_components.front());
    _rect = hasRect ? static_cast<RectTransform*>(_transform) : nullptr;
}

// Deletes the whole subtree but leaves the list that holds this object untouched, so Detach has to
// come before.
SceneObject::~SceneObject() {
    for (Component* component : _components) delete component;
    for (SceneObject* child : _children) delete child;
}

static SceneObject& Place(SceneObject& object, SceneObject* parent) {
    object.SetParent(parent, /*keepWorld=*/false);
    return object;
}

SceneObject& SceneObject::Create(std::string name, SceneObject* parent) {
    return Place(*new SceneObject(std::move(name), /*hasRect=*/false), parent);
}

SceneObject& SceneObject::CreateRect(std::string name, SceneObject* parent) {
    return Place(*new SceneObject(std::move(name), /*hasRect=*/true), parent);
}

RectTransform& SceneObject::GetRect() const {
    if (!_rect) throw std::logic_error("the object \"" + _name + "\" is not part of the 2D interface");
    return *_rect;
}

// Only creates and links the component, without waking it, which lets ObjectCopier fill in the
// fields first. The serial rises with each one and gives the order of creation.
Component& SceneObject::Attach(const TypeInfo& type) {
    if (!type.create) throw std::logic_error(type.name + " can't be created");
    auto& component = static_cast<Component&>(*type.create());
    component._object = this;
    component._serial = ++SceneWorld::Instance()._serial;
    _components.push_back(&component);
    return component;
}

Component& SceneObject::AddComponent(const TypeInfo& type) {
    Component& component = Attach(type);
    if (_isActive) SceneWorld::Instance().WakeComponent(component);
    MarkChanged();
    return component;
}

void SceneObject::MarkChanged() {
    for (SceneObject* object = this; object; object = object->_parent) ++object->_changeCount;
}

void SceneObject::SetActive(bool active) {
    if (_isActiveSelf == active) return;
    _isActiveSelf = active;
    RefreshActive();
}

void SceneObject::SetActiveInTree() {
    // A root is active only within a scene, which keeps templates and unplaced copies asleep. The
    // parent's flag must be settled before its children read it.
    _isActive = _isActiveSelf && !_isDestroyed && (_parent ? _parent->_isActive : _scene != nullptr);
    for (SceneObject* child : _children) child->SetActiveInTree();
}

void SceneObject::RefreshActive() {
    bool wasActive = _isActive;
    // The whole subtree gets its new flags before SceneWorld is called. Under an inactive parent
    // nothing turns, and SetActive has only stored the switch.
    SetActiveInTree();
    if (_isActive == wasActive) return;
    MarkChanged();
    if (_isActive)
        SceneWorld::Instance().Wake(*this);
    else
        SceneWorld::Instance().Disable(*this);
}

Scene* SceneObject::GetScene() const {
    const SceneObject* root = this;
    while (root->_parent) root = root->_parent;
    return root->_scene;
}

// Parent and scene are cleared last, as they are needed to find the list and to mark the old
// parent.
void SceneObject::Detach() {
    std::vector<SceneObject*>* siblings = _parent ? &_parent->_children : _scene ? &_scene->_roots : nullptr;
    if (siblings) std::erase(*siblings, this);
    if (_parent) _parent->MarkChanged();
    _parent = nullptr;
    _scene = nullptr;
}

void SceneObject::SetParent(SceneObject* parent, bool keepWorld) {
    // IsChildOf counts the object itself, so this also refuses an object as its own parent.
    if (parent && parent->IsChildOf(*this)) throw std::logic_error("\"" + _name + "\" can't be put under itself");
    bool isEnding = _isDestroyed || _transform->_isDestroyed; // its components get their last hooks one by one
    if (isEnding || (parent ? parent == _parent : _scene != nullptr)) return;
    Vector3 position, scale;
    Quaternion rotation;
    // The world values must be read while the old parent is still linked.
    if (keepWorld) {
        position = _transform->Position();
        rotation = _transform->Rotation();
        scale = _transform->LossyScale();
    }
    // Looked up before Detach, which clears the scene; an object that becomes a root stays in the
    // scene it was in.
    Scene* scene = GetScene();
    if (!scene) scene = &SceneWorld::Instance().Active(); // a new object, or one out of a tree that is gone
    Detach();
    _parent = parent;
    if (!parent) _scene = scene;
    (parent ? parent->_children : _scene->_roots).push_back(this);
    if (keepWorld) {
        Vector3 outer = parent ? parent->_transform->LossyScale() : Vector3(1, 1, 1);
        // A world scale of 2 under an outer scale of 4 needs a local 0.5. Under an outer scale of
        // 0 nothing fits, and 0 avoids the division.
        auto ratio = [](float whole, float part) { return part != 0 ? whole / part : 0; };
        _transform->MarkMoved();
        _transform->SetPosition(position);
        _transform->SetRotation(rotation);
        _transform->SetLocalScale({ratio(scale.x, outer.x), ratio(scale.y, outer.y), ratio(scale.z, outer.z)});
    }
    _transform->MarkMoved();
    // Comes last, since it may run hooks, which should find the object in its final place.
    RefreshActive();
}

int SceneObject::SiblingIndex() const {
    const std::vector<SceneObject*>* siblings = _parent ? &_parent->_children : _scene ? &_scene->_roots : nullptr;
    if (!siblings) return 0;
    return static_cast<int>(std::find(siblings->begin(), siblings->end(), this) - siblings->begin());
}

// The index is the place after the move: in A B C D, moving A to 2 gives B C A D. Any number is
// accepted and clamped, which SetAsLastSibling uses.
void SceneObject::SetSiblingIndex(int index) {
    std::vector<SceneObject*>* siblings = _parent ? &_parent->_children : _scene ? &_scene->_roots : nullptr;
    int last = siblings ? static_cast<int>(siblings->size()) - 1 : -1;
    index = std::clamp(index, 0, std::max(last, 0));
    int current = SiblingIndex();
    if (last < 0 || current == index) return;
    siblings->erase(siblings->begin() + current);
    siblings->insert(siblings->begin() + index, this);
    if (_parent) _parent->MarkChanged(); // the order is the parent's
}

void SceneObject::SetAsLastSibling() { SetSiblingIndex(INT_MAX); }

bool SceneObject::IsChildOf(const SceneObject& other) const {
    for (const SceneObject* object = this; object; object = object->_parent)
        if (object == &other) return true;
    return false;
}

// Walks down one name per level, starting with the direct children. Names may repeat: if the first
// "Panel" has no "Button", "Panel/Button" goes on to the next "Panel".
Ref<SceneObject> SceneObject::Find(std::string_view path) const {
    size_t slash = path.find('/');
    for (SceneObject* child : _children) {
        if (child->_name != path.substr(0, slash)) continue;
        if (slash == path.npos) return child;
        if (Ref<SceneObject> found = child->Find(path.substr(slash + 1))) return found;
    }
    return nullptr;
}

// Only roots carry a scene, so the object leaves its parent first. It then changes lists directly,
// without RefreshActive: it was a root in a scene and remains one, so its active state is the
// same.
void SceneObject::SurviveSceneChanges() {
    Scene& survivors = SceneWorld::Instance().Survivors();
    if (GetScene() == &survivors && !_parent) return;
    if (_parent) SetParent(nullptr);
    if (!_scene) return; // it is being destroyed
    std::erase(_scene->_roots, this);
    _scene = &survivors;
    survivors._roots.push_back(this);
}

// The copy keeps the original's local values under the new parent. It can wake only in Place, once
// all fields and references are set.
SceneObject& Instantiate(SceneObject& original, SceneObject* parent) {
    return Place(ObjectCopier().Copy(original), parent);
}

// Here and in the three functions below, an empty reference is ignored.
void Destroy(const Ref<SceneObject>& object) {
    if (object) SceneWorld::Instance().DestroyLater(*object);
}
void Destroy(const Ref<Component>& component) {
    if (component) SceneWorld::Instance().DestroyLater(*component);
}
void DestroyNow(const Ref<SceneObject>& object) {
    if (object) SceneWorld::Instance().DestroyNow(*object);
}
void DestroyNow(const Ref<Component>& component) {
    if (component) SceneWorld::Instance().DestroyNow(*component);
}
