/*
 * Reads the keys of one animated field from text and gives its value at a time. Prepare finds the
 * component and the member, and from the member's type decides whether the keys are kept as up to
 * four floats, which are interpolated, or as whole values, which switch. NumbersAt is for the
 * first sort and ValueAt for the second; both rely on Prepare having left at least one key, in
 * order of time.
 */
#include "engine/animation/ClipTrack.h"

#include "engine/animation/AnimatorController.h"
#include "engine/animation/SkeletonData.h"
#include "engine/content/Content.h"
#include "engine/core/Text.h"
#include "engine/core/Vector.h"
#include "engine/scene/Component.h"
#include "engine/scene/Styles.h"

DESCRIBE(ClipTrack, target, field, ease, keys)

int ClipTrack::CountNumbers(const TypeInfo& type) {
    if (type.kind == TypeKind::Float && type.size == sizeof(float)) return 1;
    // A rotation is keyed by three angles, not by its four components.
    if (&type == &TypeOf<Quaternion>()) return 3;
    for (const TypeInfo* vector :
         {&TypeOf<Vector2>(), &TypeOf<Vector3>(), &TypeOf<Vector4>(), &TypeOf<Color>(), &TypeOf<Rect>()})
        if (&type == vector) return static_cast<int>(type.size / sizeof(float));
    return 0;
}

void ClipTrack::Prepare() {
    const TypeInfo* type = &TypeOf<bool>();
    if (field != "active") {
        // Without a dot the whole text is the component, and the name of the member comes out
        // empty. The min below keeps substr from starting behind the end.
        size_t dot = std::min(field.find('.'), field.size());
        _component = TypeInfo::FindByName(field.substr(0, dot));
        if (!_component || !_component->DerivesFrom(Component::StaticType()))
            throw std::runtime_error("there is no such component");
        _member = _component->Find(field.substr(std::min(dot + 1, field.size())));
        if (!_member || _member->IsMethod()) throw std::runtime_error("there is no such field");
        type = &_member->type();
        if (type == &TypeOf<Shared<AnimatorController>>() || type == &TypeOf<Shared<SkeletonData>>())
            throw std::runtime_error("a clip can't take away the states that are playing");
    }
    _count = CountNumbers(*type);
    _keys.clear();
    for (const std::string& key : Text::Split(keys, ";"))
        if (!Text::IsEmptyOrBlank(key)) ReadKey(key, *type);
    if (_keys.empty()) throw std::runtime_error("it has no keys");
}

static bool ReadValue(const TypeInfo& type, const std::string& text, void* value) {
    // An empty text is a value too: it clears the asset. A name that loads nothing is an error.
    if (type.kind == TypeKind::Asset) {
        std::shared_ptr<Asset> asset = text.empty() ? nullptr : Content::Load(*type.target, text);
        return (asset || text.empty()) && type.take(value, asset);
    }
    if (&type == &TypeOf<Color>())
        if (std::optional<Color> color = Styles::FindColor(text)) {
            *static_cast<Color*>(value) = *color;
            return true;
        }
    return ParseText(type, text, value);
}

void ClipTrack::ReadKey(std::string_view text, const TypeInfo& type) {
    auto fail = [&] { throw std::runtime_error("\"" + Text::Trim(text) + "\" is no time with a " + type.name); };
    size_t colon = text.find(':');
    if (colon == text.npos) fail();
    std::string time = Text::Trim(text.substr(0, colon)), value = Text::Trim(text.substr(colon + 1));

    Key key;
    key.ease = ease;
    // Splits "0.4 easeOutBack" at 3; without a blank the key keeps the ease of the track.
    size_t blank = std::min(time.find(' '), time.size());
    if (!ParseText(TypeOf<float>(), time.substr(0, blank), &key.time)) fail();
    if (blank < time.size() && !ParseText(TypeOf<TweenEaseType>(), Text::Trim(time.substr(blank)), &key.ease)) fail();
    // Equal times are allowed and make a jump: with "1: 0; 1: 5" the value at 1 is already 5,
    // because KeyAt takes the last key that isn't later.
    if (!_keys.empty() && key.time < _keys.back().time) throw std::runtime_error("its keys aren't in order of time");
    if (&type == &TypeOf<Quaternion>()) {
        if (!ParseText(TypeOf<Vector3>(), value, &key.numbers)) fail(); // whole turns would be lost in a rotation
    } else if (_count) {
        // The parsed type is written straight over the array, which works because CountNumbers
        // lets only types of at most four floats get here.
        if (!ReadValue(type, value, &key.numbers)) fail();
    } else {
        key.value = AnyValue(type);
        if (!ReadValue(type, value, key.value.Data())) fail();
    }
    _keys.push_back(std::move(key));
}

// The last one that isn't later; before the first one, that one.
const ClipTrack::Key& ClipTrack::KeyAt(float time) const {
    auto next =
        std::upper_bound(_keys.begin(), _keys.end(), time, [](float t, const Key& key) { return t < key.time; });
    return next == _keys.begin() ? *next : next[-1];
}

const AnyValue& ClipTrack::ValueAt(float time) const { return KeyAt(time).value; }

ClipTrack::Numbers ClipTrack::NumbersAt(float time) const {
    // The keys lie side by side in the vector, so the one after `from` is reached through its
    // address, unless it is the last.
    const Key &from = KeyAt(time), &to = &from == &_keys.back() ? from : (&from)[1];
    if (time <= from.time || &from == &to) return from.numbers;
    // `to` is later than `time`, so the divisor is above 0. The ease is that of the key being
    // approached: from 0 at 0 to 10 at 2, linear, time 0.5 gives 2.5.
    float way = Ease(to.ease, (time - from.time) / (to.time - from.time));
    Numbers result;
    for (int i = 0; i < 4; ++i) result[i] = Lerp(from.numbers[i], to.numbers[i], way);
    return result;
}
