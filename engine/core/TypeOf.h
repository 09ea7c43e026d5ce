/*
 * Chooses the description of a type at compile time and keeps it for the whole run. TypeOf asks
 * the type itself first, then handles enumerations, and leaves the rest to a FieldType
 * specialisation, whose Make fills in functions that reach into containers, references and assets.
 * These take void pointers and cast them back unchecked, so a description fits values of its own
 * type alone. Element, key and parameter types are stored as getters and not called while
 * building, so a record may hold a list of itself.
 */
#pragma once

#include "engine/core/Asset.h"
#include "engine/core/Binding.h"
#include "engine/core/Describe.h"
#include "engine/core/OrderedMap.h"

#include <map>

// TypeOf<T>() for every type that a described field can have. Scalars and the engine's own values are defined in
// TypeInfo.cpp; a further value type specialises TypeOf with MakeValueType.

template <> const TypeInfo& TypeOf<bool>();
// Declared ahead of use, so that these types don't instantiate the general TypeOf below, which has
// no FieldType for them.
template <> const TypeInfo& TypeOf<int8_t>();
template <> const TypeInfo& TypeOf<uint8_t>();
template <> const TypeInfo& TypeOf<int16_t>();
template <> const TypeInfo& TypeOf<uint16_t>();
template <> const TypeInfo& TypeOf<int32_t>();
template <> const TypeInfo& TypeOf<uint32_t>();
template <> const TypeInfo& TypeOf<int64_t>();
template <> const TypeInfo& TypeOf<uint64_t>();
template <> const TypeInfo& TypeOf<float>();
template <> const TypeInfo& TypeOf<double>();
template <> const TypeInfo& TypeOf<std::string>();
// `struct` inside the argument declares the type on the spot, so its full definition isn't needed
// here.
template <> const TypeInfo& TypeOf<struct Vector2>();
template <> const TypeInfo& TypeOf<struct Vector3>();
template <> const TypeInfo& TypeOf<struct Vector4>();
template <> const TypeInfo& TypeOf<struct Quaternion>(); // as Euler angles
template <> const TypeInfo& TypeOf<struct Color>();      // #RRGGBB or #RRGGBBAA
template <> const TypeInfo& TypeOf<struct Rect>();
template <> const TypeInfo& TypeOf<struct RectOffset>();

namespace Describing {

// Has no body, so a field of a type without a specialisation fails to compile.
template <class T> struct FieldType; // makes the TypeInfo of a composed type

// Returns a value; the TypeOf specialisation keeps it in a static, so that its address stays the
// same.
template <class T>
TypeInfo MakeValueType(const char* name, bool (*parse)(std::string_view, void*), std::string (*format)(const void*)) {
    TypeInfo type;
    type.name = name;
    type.kind = TypeKind::Value;
    SetValueOperations<T>(type);
    type.parse = parse;
    type.format = format;
    return type;
}

template <class L, class E> TypeInfo ListType() {
    static_assert(!std::same_as<E, bool>, "a list of bool has no addresses for its elements: use uint8_t");
    TypeInfo type;
    type.name = "list";
    type.kind = TypeKind::List;
    SetValueOperations<L>(type);
    type.element = &TypeOf<E>;
    type.count = [](const void* list) { return static_cast<const L*>(list)->size(); };
    // The index isn't checked and must be below `count`.
    type.at = [](void* list, size_t index) -> void* { return &(*static_cast<L*>(list))[index]; };
    return type;
}

template <class E> struct FieldType<std::vector<E>> {
    static TypeInfo Make() {
        using L = std::vector<E>;
        TypeInfo type = ListType<L, E>();
        // A new number starts as 0. The address holds until the next append, which may move the
        // elements.
        type.append = [](void* list) -> void* { return &static_cast<L*>(list)->emplace_back(); };
        type.clear = [](void* list) { static_cast<L*>(list)->clear(); };
        return type;
    }
};

// Of fixed length: `append` is missing, and readers fill the elements there are.
template <class E, size_t N> struct FieldType<std::array<E, N>> {
    static TypeInfo Make() { return ListType<std::array<E, N>, E>(); }
};

// There are thousands of references, so this one leaves the most to TypeInfo.cpp.
const TypeInfo& MakeRefType(const std::type_info& native, const std::type_info& target,
                            bool (*bind)(void* reference, Object& object));

template <class T> struct FieldType<Ref<T>> {
    static const TypeInfo& Make() {
        // All references share the operations of RefBase, which is right only while Ref<T> adds no
        // data and can be copied as plain bytes.
        static_assert(sizeof(Ref<T>) == sizeof(RefBase) && std::is_trivially_copyable_v<Ref<T>>);
        return MakeRefType(typeid(Ref<T>), typeid(T), [](void* reference, Object& object) {
            Ref<T>& ref = *static_cast<Ref<T>*>(reference);
            // The cast gives null for an object that isn't a T. The reference is overwritten even
            // then, and the result tells whether it holds anything.
            ref = Ref<T>(dynamic_cast<T*>(&object));
            return bool(ref);
        });
    }
};

template <class T> struct FieldType<std::shared_ptr<T>> {
    static TypeInfo Make() {
        static_assert(std::derived_from<T, Asset>, "only assets are shared");
        TypeInfo type;
        type.name = "asset";
        type.kind = TypeKind::Asset;
        type.target = &typeid(T);
        SetValueOperations<std::shared_ptr<T>>(type);
        type.take = [](void* pointer, std::shared_ptr<Asset> asset) {
            auto& field = *static_cast<std::shared_ptr<T>*>(pointer);
            // An asset of another type leaves the field empty and gives false. A null asset
            // empties it too, but counts as success.
            field = std::dynamic_pointer_cast<T>(asset);
            return field || !asset;
        };
        return type;
    }
};

template <class... A> struct FieldType<BindableEvent<A...>> {
    static TypeInfo Make() {
        TypeInfo type;
        type.name = "event";
        type.kind = TypeKind::Event;
        SetValueOperations<BindableEvent<A...>>(type);
        // Decayed, so that an argument declared as const std::string& is described as std::string.
        type.parameters = {&TypeOf<std::decay_t<A>>...};
        return type;
    }
};

template <class M, class K, class V> TypeInfo MapType() {
    TypeInfo type;
    type.name = "map";
    type.kind = TypeKind::Map;
    SetValueOperations<M>(type);
    type.key = &TypeOf<K>;
    type.element = &TypeOf<V>;
    type.count = [](const void* map) { return static_cast<const M*>(map)->size(); };
    // Places follow the order of iteration, here as in `keyAt`, so one index gives a key and its
    // value until the map changes. In a std::map, reaching place i takes i steps.
    type.at = [](void* map, size_t i) -> void* { return &std::next(static_cast<M*>(map)->begin(), i)->second; };
    type.keyAt = [](const void* map, size_t i) -> const void* {
        return &std::next(static_cast<const M*>(map)->begin(), i)->first;
    };
    type.insert = [](void* map, const void* key) -> void* {
        // Adds a default value for a new key and leaves the value of an existing one as it is.
        return &(*static_cast<M*>(map))[*static_cast<const K*>(key)];
    };
    type.clear = [](void* map) { *static_cast<M*>(map) = M(); };
    return type;
}

template <class K, class V, class Order> struct FieldType<std::map<K, V, Order>> {
    static TypeInfo Make() { return MapType<std::map<K, V, Order>, K, V>(); }
};
template <class K, class V> struct FieldType<OrderedMap<K, V>> {
    static TypeInfo Make() { return MapType<OrderedMap<K, V>, K, V>(); }
};

} // namespace Describing

template <class T> const TypeInfo& TypeOf() {
    if constexpr (requires { T::StaticType(); }) {
        return T::StaticType();
    } else if constexpr (std::is_enum_v<T>) {
        // The null pointer carries only a type, by which the overload for this enumeration is
        // picked.
        return EnumTypeOf(static_cast<const T*>(nullptr));
    } else {
        // Make must not call TypeOf for its own T, or this initialisation would enter itself.
        static const TypeInfo& type = Describing::FieldType<T>::Make(); // kept, also where it's a value
        return type;
    }
}
