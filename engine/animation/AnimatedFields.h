#pragma once

#include "engine/animation/AnimationClip.h"
#include "engine/animation/BonePoses.h"
#include "engine/scene/SceneObject.h"

// A clip with the places of its tracks among an object's animated fields.
struct BoundClip {
    Shared<AnimationClip> clip;
    std::vector<int> places; // -1: there is none for this track
    BonePoses::Binding bones;
};

// The fields below one object that its clips drive, each once, with its value at rest: the one that it had before.
// Clips are blended here, one over the other, and what has changed is written.
class AnimatedFields {
public:
    BoundClip Bind(SceneObject& root, Shared<AnimationClip> clip);

    void Begin(); // from the values at rest
    // With `isWhole` the fields that the clip doesn't drive go to rest, otherwise they stay as they are.
    void Blend(const BoundClip& bound, float time, float weight, bool isWhole);
    // A field is written when its value has changed since the last time, so that the game may use what is at rest.
    void Write();
    void Rewrite(const BoundClip& bound); // writes its fields in any case
    BonePoses& Bones() { return _bones; }

private:
    struct Value {
        ClipTrack::Numbers numbers = {};
        const void* data = nullptr; // of a value that changes at once
        friend bool operator==(const Value&, const Value&) = default;
    };
    struct Field {
        Ref<SceneObject> object;
        Ref<Component> component; // none: the active state of the object
        const Member* member = nullptr;
        int count = 0;                  // of numbers
        AnyValue first;                 // what the value at rest points to
        Value rest, now, next, written; // `next` is that of the clip which is being blended
        bool isWritten = true;
    };

    int FindPlace(SceneObject& root, const ClipTrack& track);
    static void ReadRest(Field& field);
    void Store(const Field& field);

    std::vector<Field> _fields;
    BonePoses _bones;
    std::vector<Ref<Component>> _changed;        // have to hear of it
    std::vector<Shared<AnimationClip>> _blended; // kept: hooks that run while fields are written may drop a clip
};
