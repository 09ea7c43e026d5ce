#pragma once

#include "engine/core/Binding.h"
#include "engine/core/TypeInfo.h"

// How a type is described. In the header, a record says RECORD(Name) or RECORD(Name, Base), a component
// COMPONENT(Name, Base) (see Component.h) and an enumeration is followed by DESCRIBED_ENUM(Name). In the .cpp:
//
//     DESCRIBE(MusicRow, Index, BPM, (Title, Key("title_key"), MayBeEmpty))
//     DESCRIBE_ENUM(GenderType, None, Male, Female)
//
// Fields and methods stand in one list. Options follow a name in parentheses.

#define RECORD(Type, ...)                                                                                              \
    using Base = Describing::BaseOrNone<__VA_ARGS__>;                                                                  \
    static const TypeInfo& StaticType();

#define DESCRIBED_ENUM(Type) const TypeInfo& EnumTypeOf(const Type*);

#define DESCRIBE(Type, ...)                                                                                            \
    const TypeInfo& Type::StaticType() {                                                                               \
        using namespace MemberOptions;                                                                                 \
        using Self = Type;                                                                                             \
        static const TypeInfo type = Describing::RecordType<Self>(                                                     \
            #Type, {__VA_OPT__(DESCRIBE_EACH(DESCRIBE_MEMBER, __VA_ARGS__))});                                         \
        return type;                                                                                                   \
    }                                                                                                                  \
    [[maybe_unused]] static const bool DESCRIBE_JOIN(isRegistered, __COUNTER__) = Describing::Register(&Type::StaticType);

// The same for a class template, inside its body: each instance describes itself on first use.
#define DESCRIBE_INSIDE(Type, ...)                                                                                     \
public:                                                                                                                \
    static const TypeInfo& StaticType() {                                                                              \
        using namespace MemberOptions;                                                                                 \
        using Self = Type;                                                                                             \
        static const TypeInfo type = Describing::RecordType<Self>(                                                     \
            #Type, {__VA_OPT__(DESCRIBE_EACH(DESCRIBE_MEMBER, __VA_ARGS__))});                                         \
        return type;                                                                                                   \
    }                                                                                                                  \
                                                                                                                       \
private:

#define DESCRIBE_ENUM(Type, ...)                                                                                       \
    const TypeInfo& EnumTypeOf(const Type*) {                                                                          \
        using enum Type;                                                                                               \
        static const TypeInfo type = Describing::EnumType<Type>(#Type, #__VA_ARGS__, {__VA_ARGS__});                   \
        return type;                                                                                                   \
    }                                                                                                                  \
    [[maybe_unused]] static const bool DESCRIBE_JOIN(isRegistered, __COUNTER__) = Describing::Register(&TypeOf<Type>);

// `name` or `(name, options…)`
#define DESCRIBE_MEMBER(x) DESCRIBE_JOIN(DESCRIBE_MEMBER_, DESCRIBE_IN_PARENTHESES(x))(x)
#define DESCRIBE_MEMBER_0(name) Describing::Describe(#name, &Self::name),
#define DESCRIBE_MEMBER_1(x) DESCRIBE_WITH_OPTIONS x
#define DESCRIBE_WITH_OPTIONS(name, ...) Describing::With(Describing::Describe(#name, &Self::name), __VA_ARGS__),

#define DESCRIBE_IN_PARENTHESES(x) DESCRIBE_SECOND(DESCRIBE_PROBE x, 0, 0)
#define DESCRIBE_PROBE(...) 0, 1
#define DESCRIBE_SECOND(...) DESCRIBE_SECOND_(__VA_ARGS__)
#define DESCRIBE_SECOND_(a, b, ...) b
#define DESCRIBE_JOIN(a, b) DESCRIBE_JOIN_(a, b)
#define DESCRIBE_JOIN_(a, b) a##b

#define DESCRIBE_EACH(macro, ...) DESCRIBE_EXPAND(DESCRIBE_EACH_STEP(macro, __VA_ARGS__))
#define DESCRIBE_EACH_STEP(macro, x, ...) macro(x) __VA_OPT__(DESCRIBE_EACH_AGAIN DESCRIBE_PARENTHESES(macro, __VA_ARGS__))
#define DESCRIBE_EACH_AGAIN() DESCRIBE_EACH_STEP
#define DESCRIBE_PARENTHESES ()
#define DESCRIBE_EXPAND(...) DESCRIBE_EXPAND3(DESCRIBE_EXPAND3(DESCRIBE_EXPAND3(DESCRIBE_EXPAND3(__VA_ARGS__))))
#define DESCRIBE_EXPAND3(...) DESCRIBE_EXPAND2(DESCRIBE_EXPAND2(DESCRIBE_EXPAND2(DESCRIBE_EXPAND2(__VA_ARGS__))))
#define DESCRIBE_EXPAND2(...) DESCRIBE_EXPAND1(DESCRIBE_EXPAND1(DESCRIBE_EXPAND1(DESCRIBE_EXPAND1(__VA_ARGS__))))
#define DESCRIBE_EXPAND1(...) __VA_ARGS__

namespace MemberOptions {

struct Key { // another name in tables, messages and files
    const char* key;
    explicit constexpr Key(const char* key) : key(key) {}
    void operator()(Member& member) const { member.key = key; }
};
struct MayBeEmptyOption {
    void operator()(Member& member) const { member.mayBeEmpty = true; }
};
struct AcceptsDigitsOption {
    void operator()(Member& member) const { member.acceptsDigits = true; }
};
struct NotStoredOption {
    void operator()(Member& member) const { member.isStored = false; }
};
struct EmbeddedOption {
    void operator()(Member& member) const { member.isEmbedded = true; }
};
inline constexpr MayBeEmptyOption MayBeEmpty;
inline constexpr AcceptsDigitsOption AcceptsDigits;
inline constexpr NotStoredOption NotStored;
inline constexpr EmbeddedOption Embedded;

} // namespace MemberOptions

namespace Describing {

bool Register(TypeGetter type);

template <class B = void> using BaseOrNone = B;

template <class T, class C> Member Describe(const char* name, T C::*field) {
    Member member{name, name, &TypeOf<T>};
    static_assert(sizeof field == sizeof(ptrdiff_t)); // a pointer to a field is its offset
    member.offset = static_cast<uint32_t>(std::bit_cast<ptrdiff_t>(field));
    return member;
}

template <class C, class R, class... P> Member Describe(const char* name, R (C::*method)(P...)) {
    Member member{name, name};
    member.parameters = {&TypeOf<std::decay_t<P>>...};
    member.method = std::bit_cast<AnyMethod>(method);
    member.call = [](void* object, const AnyMethod& method, const void* const* arguments) {
        auto call = std::bit_cast<R (C::*)(P...)>(method);
        [&]<size_t... I>(std::index_sequence<I...>) {
            (static_cast<C*>(static_cast<Object*>(object))->*call)(*static_cast<const std::decay_t<P>*>(arguments[I])...);
        }(std::index_sequence_for<P...>());
    };
    return member;
}

template <class... O> Member With(Member member, const O&... options) {
    (options(member), ...);
    return member;
}

template <class T> void SetValueOperations(TypeInfo& type) {
    type.size = sizeof(T);
    type.native = &typeid(T);
    if constexpr (std::is_default_constructible_v<T>) type.construct = [](void* value) { new (value) T(); };
    type.destroy = [](void* value) { static_cast<T*>(value)->~T(); };
    if constexpr (std::is_copy_assignable_v<T>)
        type.assign = [](void* to, const void* from) { *static_cast<T*>(to) = *static_cast<const T*>(from); };
}

std::vector<Member> UnfoldEmbedded(std::vector<Member> members);

template <class T> TypeInfo RecordType(const char* name, std::vector<Member> members) {
    TypeInfo type;
    type.name = name;
    type.native = &typeid(T);
    if constexpr (!std::is_void_v<typename T::Base>) type.base = &T::Base::StaticType;
    type.members = UnfoldEmbedded(std::move(members));
    if constexpr (std::derived_from<T, Object>) {
        type.isObject = true;
        if constexpr (requires { T::OverriddenHooks(); }) type.hooks = T::OverriddenHooks();
        if constexpr (std::is_default_constructible_v<T>) type.create = []() -> Object* { return new T(); };
    } else {
        SetValueOperations<T>(type);
    }
    return type;
}

std::vector<EnumValue> NameValues(std::string_view names, std::vector<int64_t> values);

template <class T> TypeInfo EnumType(const char* name, std::string_view names, std::initializer_list<T> values) {
    TypeInfo type;
    type.name = name;
    type.kind = TypeKind::Enum;
    type.isSigned = std::is_signed_v<std::underlying_type_t<T>>;
    std::vector<int64_t> numbers;
    for (T value : values) numbers.push_back(static_cast<int64_t>(value));
    type.values = NameValues(names, std::move(numbers));
    SetValueOperations<T>(type);
    return type;
}

} // namespace Describing

#include "engine/core/TypeOf.h"
