#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/RectTransform.h"

class Scene;

// A node of the scene's tree. What it does lies in its components.
class SceneObject : public Object {
public:
    // A new, active object at the root of the active scene. With a RectTransform it belongs to the 2D interface.
    static SceneObject& Create(std::string name = "Object", SceneObject* parent = nullptr);
    static SceneObject& CreateRect(std::string name = "Object", SceneObject* parent = nullptr);

    const std::string& Name() const { return _name; }
    void SetName(std::string name) { _name = std::move(name); }
    const std::string& Tag() const { return _tag; }
    void SetTag(std::string tag) { _tag = std::move(tag); }
    int Layer() const { return _layer; } // see Layers.h
    void SetLayer(int layer) { _layer = layer; }

    // The object's own switch, and whether it is active in the tree: it and everything above it is on.
    bool IsActiveSelf() const { return _isActiveSelf; }
    bool IsActive() const { return _isActive; }
    void SetActive(bool active);

    Transform& GetTransform() const { return *_transform; }
    RectTransform& GetRect() const;
    bool HasRect() const { return _rect; }

    SceneObject* Parent() const { return _parent; }
    // With `keepWorld` the object stays where it is seen, otherwise it keeps its local values.
    void SetParent(SceneObject* parent, bool keepWorld = true);
    const std::vector<SceneObject*>& Children() const { return _children; }
    int SiblingIndex() const;
    void SetSiblingIndex(int index);
    void SetAsFirstSibling() { SetSiblingIndex(0); }
    void SetAsLastSibling();
    bool IsChildOf(const SceneObject& other) const; // an object is a child of itself
    // By path of names below this object ("Panel/Title"), active or not; none when there is no such object.
    Ref<SceneObject> Find(std::string_view path) const;

    template <class T> Ref<T> AddComponent() { return static_cast<T*>(&AddComponent(TypeOf<T>())); }
    Component& AddComponent(const TypeInfo& type);
    const std::vector<Component*>& Components() const { return _components; }

    // T is a component or an interface that components implement.
    template <class T> Ref<T> GetComponent() const {
        for (Component* component : _components)
            if (T* found = dynamic_cast<T*>(component)) return found;
        return nullptr;
    }
    template <class T> std::vector<Ref<T>> GetComponents() const {
        std::vector<Ref<T>> found;
        for (Component* component : _components)
            if (T* part = dynamic_cast<T*>(component)) found.push_back(part);
        return found;
    }
    // This object first, then depth first.
    template <class T> std::vector<Ref<T>> GetComponentsInChildren(bool withInactive = false) const {
        std::vector<Ref<T>> found;
        CollectInChildren(found, withInactive);
        return found;
    }
    template <class T> Ref<T> GetComponentInChildren(bool withInactive = false) const {
        if (_isActive || withInactive)
            if (Ref<T> found = GetComponent<T>()) return found;
        for (SceneObject* child : _children)
            if (Ref<T> found = child->GetComponentInChildren<T>(withInactive)) return found;
        return nullptr;
    }
    template <class T> Ref<T> GetComponentInParent() const {
        for (const SceneObject* object = this; object; object = object->_parent)
            if (Ref<T> found = object->GetComponent<T>()) return found;
        return nullptr;
    }

    // Moves the object to the root and keeps it through scene changes.
    void SurviveSceneChanges();
    Scene* GetScene() const; // none for the tree of a template

    // Grows whenever something that can be seen changes on this object or below it: place, size, looks, children. What
    // follows from a whole tree (a canvas, a layout) is made anew only then.
    uint32_t ChangeCount() const { return _changeCount; }
    void MarkChanged();

private:
    friend class SceneWorld;
    friend class ObjectCopier;
    friend class ObjectTemplate;
    friend class TemplateReader;
    SceneObject(std::string name, bool hasRect);
    ~SceneObject() override;
    Component& Attach(const TypeInfo& type);
    void Detach();
    void RefreshActive();
    void SetActiveInTree(); // without any hook

    template <class T> void CollectInChildren(std::vector<Ref<T>>& found, bool withInactive) const {
        if (!_isActive && !withInactive) return;
        for (const Ref<T>& part : GetComponents<T>()) found.push_back(part);
        for (SceneObject* child : _children) child->CollectInChildren(found, withInactive);
    }

    std::string _name, _tag;
    int _layer = 0;
    uint32_t _changeCount = 0;
    bool _isActiveSelf = true, _isActive = false, _isDestroyed = false;
    SceneObject* _parent = nullptr;
    Scene* _scene = nullptr; // only of a root
    std::vector<SceneObject*> _children;
    std::vector<Component*> _components;
    Transform* _transform = nullptr;
    RectTransform* _rect = nullptr;
};

template <class T> Ref<T> Component::GetComponent() const { return _object->GetComponent<T>(); }
template <class T> Ref<T> Component::GetComponentInChildren(bool withInactive) const {
    return _object->GetComponentInChildren<T>(withInactive);
}
template <class T> Ref<T> Component::GetComponentInParent() const { return _object->GetComponentInParent<T>(); }

// A copy with all that is under it: fields as they are now, references inside the tree pointing into the copy. Copies
// of active objects wake inside the call.
SceneObject& Instantiate(SceneObject& original, SceneObject* parent = nullptr);
template <class T> Ref<T> Instantiate(const Ref<T>& original, SceneObject* parent = nullptr) {
    const std::vector<Ref<T>> originals = original->GetObject().template GetComponents<T>();
    const std::vector<Ref<T>> copies = Instantiate(original->GetObject(), parent).template GetComponents<T>();
    const size_t place = std::ranges::find(originals, original) - originals.begin();
    return place < copies.size() ? copies[place] : nullptr;
}

// Destroys at the end of the frame. The object stays as it is until then.
void Destroy(const Ref<SceneObject>& object);
void Destroy(const Ref<Component>& component);
// Runs the disable and destroy hooks inside the call, and all references read none; only the memory stays until the end
// of the frame, so that an object may destroy itself in its own handler.
void DestroyNow(const Ref<SceneObject>& object);
void DestroyNow(const Ref<Component>& component);
