/*
 * Lets several clips drive fields of components, active states of objects and bones, without
 * losing the values from before. Bind turns the tracks of a clip into places in one shared list of
 * fields. For each picture Begin returns to rest, one Blend per clip lays it over the result so
 * far, and Write stores the outcome; until then the components are untouched. They hear of it in a
 * second pass, when the fields are set.
 */
#include "engine/animation/AnimatedFields.h"

#include "engine/core/Errors.h"
#include "engine/core/Vector.h"

BoundClip AnimatedFields::Bind(SceneObject& root, Shared<AnimationClip> clip) {
    BoundClip bound{std::move(clip), {}};
    if (!bound.clip) return bound;
    for (const ClipTrack& track : bound.clip->tracks) {
        // Added before the search, which may throw: the track then keeps -1, Blend skips it, and
        // the places still match the tracks by index.
        bound.places.push_back(-1);
        Errors::Guard("an animation clip", [&] { bound.places.back() = FindPlace(root, track); });
    }
    bound.bones = _bones.Bind(root, bound.clip->bones);
    return bound;
}

int AnimatedFields::FindPlace(SceneObject& root, const ClipTrack& track) {
    Ref<SceneObject> object = track.target.empty() ? Ref<SceneObject>(&root) : root.Find(track.target);
    if (!object) throw std::runtime_error("\"" + root.Name() + "\" has no \"" + track.target + "\" to animate");
    Ref<Component> component;
    if (track.ComponentType()) {
        for (Component* candidate : object->Components())
            if (!component && candidate->GetType().DerivesFrom(*track.ComponentType())) component = candidate;
        if (!component) throw std::runtime_error("\"" + object->Name() + "\" has no " + track.field + " to animate");
    }
    // Tracks of different clips for the same field share one entry. A second one would take what a
    // clip has already written for the value at rest.
    for (size_t i = 0; i < _fields.size(); ++i)
        if (_fields[i].object == object && _fields[i].component == component && _fields[i].member == track.Field())
            return static_cast<int>(i);

    Field field{object, component, track.Field()};
    // Stays 0 for a track that isn't smooth: its value is then handled as a whole, through `data`.
    if (track.IsSmooth()) field.count = ClipTrack::CountNumbers(track.Field()->type());
    ReadRest(field);
    _fields.push_back(std::move(field));
    return static_cast<int>(_fields.size() - 1);
}

void AnimatedFields::ReadRest(Field& field) {
    if (!field.component) {
        field.first = AnyValue::Of(field.object->IsActiveSelf());
    } else if (const void* value = field.member->In(field.component.Get()); field.count == 0) {
        field.first = AnyValue(field.member->type(), value);
    } else if (&field.member->type() == &TypeOf<Quaternion>()) {
        // Rotations are kept as Euler angles, so they blend number by number like other fields;
        // Store turns them back.
        Vector3 angles = static_cast<const Quaternion*>(value)->ToEuler();
        std::memcpy(&field.rest.numbers, &angles, sizeof angles);
    } else {
        std::memcpy(&field.rest.numbers, value, field.count * sizeof(float));
    }
    field.rest.data = field.first.Data();
    // As `written` equals the value at rest and `isWritten` begins as true, a new field isn't
    // written until its value differs or Rewrite asks for it.
    field.now = field.next = field.written = field.rest;
}

void AnimatedFields::Begin() {
    for (Field& field : _fields) field.now = field.rest;
    _bones.Begin();
    _blended.clear();
}

void AnimatedFields::Blend(const BoundClip& bound, float time, float weight, bool isWhole) {
    _blended.push_back(bound.clip);
    if (isWhole) _bones.BlendOthersToRest(bound.bones, weight);
    _bones.Blend(bound.clip->bones, bound.bones, time, weight);
    // What the clip doesn't drive keeps this start. At weight 0.25 a field at 10 with a rest of 0
    // goes to 7.5 if `isWhole`, and stays at 10 otherwise.
    for (Field& field : _fields) field.next = isWhole ? field.rest : field.now;
    for (size_t i = 0; i < bound.places.size(); ++i) {
        if (bound.places[i] < 0) continue;
        const ClipTrack& track = bound.clip->tracks[i];
        Value& next = _fields[bound.places[i]].next;
        if (track.IsSmooth())
            next.numbers = track.NumbersAt(time);
        else
            next.data = track.ValueAt(time).Data();
    }
    for (Field& field : _fields) {
        for (int i = 0; i < field.count; ++i)
            field.now.numbers[i] =
                weight == 1 ? field.next.numbers[i] : Lerp(field.now.numbers[i], field.next.numbers[i], weight);
        // A value that can't be mixed changes over at half the weight.
        if (weight >= 0.5f) field.now.data = field.next.data;
    }
}

void AnimatedFields::Rewrite(const BoundClip& bound) {
    // A field may already hold the blended value in `written` while the game has set it to
    // something else. Clearing the mark makes the next Write store it regardless.
    for (int place : bound.places)
        if (place >= 0) _fields[place].isWritten = false;
}

void AnimatedFields::Write() {
    _bones.Write();
    for (size_t i = 0; i < _fields.size(); ++i) { // hooks of what becomes active may bind further clips
        Field& field = _fields[i];
        if (!field.object || (field.isWritten && field.now == field.written)) continue;
        // Noted before Store, whose hooks may add to `_fields` and leave `field` dangling.
        field.written = field.now;
        field.isWritten = true;
        Store(field);
    }
    // Runs after the loop above, so that a component sees its new values together and not half of
    // them.
    for (size_t i = 0; i < _changed.size(); ++i)
        if (Ref<Component> component = _changed[i])
            Errors::Guard("an animated field", [&] { component->OnFieldsSet(); });
    _changed.clear();
}

void AnimatedFields::Store(const Field& field) {
    if (!field.member) return field.object->SetActive(*static_cast<const bool*>(field.now.data));
    if (!field.component) return;
    Component& component = *field.component;
    void* target = field.member->In(&component);
    if (field.member->name == std::string_view("_isEnabled")) {
        // Goes through the setter and returns at once, as for SetActive above: hooks may have
        // moved the fields, so `field` mustn't be used after it.
        return component.SetEnabled(*static_cast<const bool*>(field.now.data));
    } else if (&field.member->type() == &TypeOf<Quaternion>()) {
        const auto& angles = field.now.numbers;
        *static_cast<Quaternion*>(target) = Quaternion::FromEuler({angles[0], angles[1], angles[2]});
    } else if (field.count) {
        std::memcpy(target, &field.now.numbers, field.count * sizeof(float));
    } else {
        field.member->type().assign(target, field.now.data);
    }
    // Compares with the last entry only. Fields of A, A, B, A in a row leave A, B, A, and A hears
    // of it twice.
    if (_changed.empty() || _changed.back() != field.component) _changed.push_back(field.component);
}
