#pragma once

#include "engine/scene/ObjectTemplate.h"

// The root of a figure: bones with unique names lie below it, and the parts that it wears fit themselves to each other.
class Rig : public Component {
    COMPONENT(Rig, Component)
public:
    const std::string& OwnTags() const { return _tags; }
    const std::string& Mood() const { return _mood; } // the name of a texture of the face
    void SetMood(std::string mood) { _mood = std::move(mood); }

    // A copy of the part, bound to the bones of the same names. What else hangs on the part's own copies of these bones
    // moves over to them; its springs join the figure's.
    SceneObject& Wear(const ObjectTemplate& part);
    void TakeOff(SceneObject& part);

    // These two also hold for what is put on later.
    void SetSkinColor(Color color);
    // Only renderers of one sorting order hide each other, so all of a figure needs the same.
    void SetLayers(int layer, int sortingLayerId, int sortingOrder);

    size_t TextureBytes() const; // of all that it wears, on the graphics card

private:
    struct Worn {
        Ref<SceneObject> part;
        std::vector<Ref<SceneObject>> moved;
    };
    using BonesByName = std::map<std::string_view, SceneObject*>;

    BonesByName OwnBones() const;
    static void MoveOver(SceneObject& object, const BonesByName& bones, Worn& worn, std::vector<SceneObject*>& copies);
    void Join(SceneObject& object);
    void Tint(SceneObject& object) const;
    void Sort(SceneObject& object) const;

    std::string _tags, _mood;
    Ref<SceneObject> _parts; // where they hang; none: on this object
    Color _skinColor{1, 222 / 255.0f, 206 / 255.0f, 1};
    int _sortingLayerId = 0, _sortingOrder = 0;
    std::vector<Worn> _worn;
};
