#pragma once

#include "engine/core/Asset.h"
#include "engine/scene/SceneObject.h"

// An object tree from a text file. It never wakes and belongs to no scene; copies of it do. See docs/engine.md for the
// format of the file.
class ObjectTemplate : public Asset {
public:
    explicit ObjectTemplate(SceneObject& root) : _root(&root) {}
    ~ObjectTemplate() override;

    SceneObject& Root() const { return *_root; }
    template <class T> Ref<T> GetComponent() const { return _root->GetComponent<T>(); }

    // None when there is no such template.
    static Shared<ObjectTemplate> Load(std::string_view path);

private:
    SceneObject* _root;
};

// A live copy under the parent or at the root of the active scene.
SceneObject& Instantiate(const ObjectTemplate& original, SceneObject* parent = nullptr);
template <class T> Ref<T> Instantiate(const ObjectTemplate& original, SceneObject* parent = nullptr) {
    return Instantiate(original, parent).template GetComponent<T>();
}
