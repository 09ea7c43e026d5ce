/*
 * Turns a list of member names into a description of a type that can be used at run time. The
 * macros make an Entry of each name, with its type and its address in erased form; RecordType
 * passes the entries to MakeType and adds what only a template can know: the base, how to create
 * an object, or how to handle a plain value. The description is put together when StaticType is
 * first called, while registering hands over only the function that gets it. Enumerations take a
 * similar path through EnumType.
 */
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

// The pointer serves only to choose the overload for the enumeration; the definition in
// DESCRIBE_ENUM doesn't read it.
#define DESCRIBED_ENUM(Type) const TypeInfo& EnumTypeOf(const Type*);

// Self is the name by which DESCRIBE_MEMBER reaches the type, and since the list stands inside a
// member function, private members can be described too. The variable at the end exists for its
// initializer, which registers the type during static initialization; __COUNTER__ gives each one
// in a .cpp its own name.
#define DESCRIBE(Type, ...)                                                                                            \
    const TypeInfo& Type::StaticType() {                                                                               \
        using namespace MemberOptions;                                                                                 \
        using Self = Type;                                                                                             \
        static const TypeInfo& type =                                                                                  \
            Describing::RecordType<Self>(#Type, {__VA_OPT__(DESCRIBE_EACH(DESCRIBE_MEMBER, __VA_ARGS__))});            \
        return type;                                                                                                   \
    }                                                                                                                  \
    [[maybe_unused]] static const bool DESCRIBE_JOIN(isRegistered, __COUNTER__) =                                      \
        Describing::Register(&Type::StaticType);

// The same for a class template, inside its body: each instance describes itself on first use.
#define DESCRIBE_INSIDE(Type, ...)                                                                                     \
public:                                                                                                                \
    static const TypeInfo& StaticType() {                                                                              \
        using namespace MemberOptions;                                                                                 \
        using Self = Type;                                                                                             \
        static const TypeInfo& type =                                                                                  \
            Describing::RecordType<Self>(#Type, {__VA_OPT__(DESCRIBE_EACH(DESCRIBE_MEMBER, __VA_ARGS__))});            \
        return type;                                                                                                   \
    }                                                                                                                  \
                                                                                                                       \
private:

// The same arguments are used twice, as values and as one string of names, so both have the same
// order. `using enum` lets the values stand without the name of their type.
#define DESCRIBE_ENUM(Type, ...)                                                                                       \
    const TypeInfo& EnumTypeOf(const Type*) {                                                                          \
        using enum Type;                                                                                               \
        static constexpr Type values[] = {__VA_ARGS__};                                                                \
        static const TypeInfo& type = Describing::EnumType(#Type, #__VA_ARGS__, values);                               \
        return type;                                                                                                   \
    }                                                                                                                  \
    [[maybe_unused]] static const bool DESCRIBE_JOIN(isRegistered, __COUNTER__) = Describing::Register(&TypeOf<Type>);

// `name` or `(name, options…)`
#define DESCRIBE_MEMBER(x) DESCRIBE_JOIN(DESCRIBE_MEMBER_, DESCRIBE_IN_PARENTHESES(x))(x)
// The comma at the end belongs here: the expansions stand side by side in an initializer list,
// which allows one after the last entry.
#define DESCRIBE_MEMBER_0(name) Describing::Describe(#name, &Self::name),
// x brings its own parentheses, which become those of the macro call: (Title, MayBeEmpty) turns
// into DESCRIBE_WITH_OPTIONS(Title, MayBeEmpty).
#define DESCRIBE_MEMBER_1(x) DESCRIBE_WITH_OPTIONS x
#define DESCRIBE_WITH_OPTIONS(name, ...)                                                                               \
    Describing::With(Describing::Describe(#name, &Self::name),                                                         \
                     [](Member& member) { MemberOptions::SetOptions(member, __VA_ARGS__); }),

// Gives 1 for an argument in parentheses, otherwise 0. With (Title, MayBeEmpty) the probe becomes
// a call and yields 0, 1, so the second argument is 1; with Index it stays as it is, fills the
// first place, and the second is the 0 after it.
#define DESCRIBE_IN_PARENTHESES(x) DESCRIBE_SECOND(DESCRIBE_PROBE x, 0, 0)
#define DESCRIBE_PROBE(...) 0, 1
// The step in between lets the probe's result split into two arguments before they are counted.
#define DESCRIBE_SECOND(...) DESCRIBE_SECOND_(__VA_ARGS__)
#define DESCRIBE_SECOND_(a, b, ...) b
// Operands of ## aren't expanded, so the arguments have to pass through one more macro; otherwise
// the word __COUNTER__ itself would be joined to the name.
#define DESCRIBE_JOIN(a, b) DESCRIBE_JOIN_(a, b)
#define DESCRIBE_JOIN_(a, b) a##b

#define DESCRIBE_EACH(macro, ...) DESCRIBE_EXPAND(DESCRIBE_EACH_STEP(macro, __VA_ARGS__))
// Handles one element and leaves the rest as a call that isn't one yet. A macro can't expand
// within itself, so DESCRIBE_EACH_AGAIN stands apart from its parentheses until the next scan puts
// them together and starts the step anew.
#define DESCRIBE_EACH_STEP(macro, x, ...)                                                                              \
    macro(x) __VA_OPT__(DESCRIBE_EACH_AGAIN DESCRIBE_PARENTHESES(macro, __VA_ARGS__))
#define DESCRIBE_EACH_AGAIN() DESCRIBE_EACH_STEP
#define DESCRIBE_PARENTHESES ()
// Each level scans its argument four times through the one below, 4 * 4 * 4 = 64 times at the
// innermost. Every scan takes the list further by an element, so this bounds its length; a list
// beyond it leaves a macro name behind and doesn't compile. Another level would multiply the room
// by four.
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

// The options run from left to right, so the later of two that set the same field wins.
void SetOptions(Member& member, const auto&... options) { (options(member), ...); }

} // namespace MemberOptions

namespace Describing {

// Returns a value so that a call can initialize a variable outside of any function.
bool Register(TypeGetter type);

// RECORD(Name) passes no base and gets void, which RecordType tests for.
template <class B = void> using BaseOrNone = B;

// There are thousands of described types, so the compiler makes as little as it can for each: constants and these few
// functions. TypeInfo.cpp puts the description together.
struct ValueOperations {
    const std::type_info* native;
    uint32_t size;
    // These work on memory that the caller provides: `construct` needs raw memory with room for
    // the type, `destroy` doesn't free it, and `assign` needs a target that already holds a value.
    // A null `construct` or `assign` means that the type can't be default-constructed or copied by
    // assignment.
    void (*construct)(void*) = nullptr;
    void (*destroy)(void*) = nullptr;
    void (*assign)(void*, const void*) = nullptr;
};

template <class T> constexpr ValueOperations MakeValueOperations() {
    ValueOperations operations{&typeid(T), sizeof(T)};
    if constexpr (std::is_default_constructible_v<T>) operations.construct = [](void* value) { new (value) T(); };
    operations.destroy = [](void* value) { static_cast<T*>(value)->~T(); };
    if constexpr (std::is_copy_assignable_v<T>) // a copy that is moved is much less code than copying in place
        operations.assign = [](void* to, const void* from) { *static_cast<T*>(to) = T(*static_cast<const T*>(from)); };
    return operations;
}
template <class T> constexpr ValueOperations OperationsOf = MakeValueOperations<T>();

void SetValueOperations(TypeInfo& type, const ValueOperations& operations);
template <class T> void SetValueOperations(TypeInfo& type) { SetValueOperations(type, OperationsOf<T>); }

struct Signature {
    const TypeGetter* parameters; // after the last comes none
    void (*call)(void* object, const AnyMethod& method, const void* const* arguments);
};

// Gives each method the same plain function as its entry point. The object must be passed as the
// address of its Object part, because the cast goes through Object, and each argument as a pointer
// to a value of the parameter's type without reference and const. What the method returns is
// dropped.
template <class C, class R, class... P> struct MethodOf {
    static void Call(void* object, const AnyMethod& method, const void* const* arguments) {
        auto call = std::bit_cast<R (C::*)(P...)>(method);
        [&]<size_t... I>(std::index_sequence<I...>) {
            (static_cast<C*>(static_cast<Object*>(object))->*call)(
                *static_cast<const std::decay_t<P>*>(arguments[I])...);
        }(std::index_sequence_for<P...>());
    }
    // The null at the end marks the end for readers and keeps the array from being empty when a
    // method has no parameters.
    static constexpr TypeGetter parameters[] = {&TypeOf<std::decay_t<P>>..., nullptr};
    static constexpr Signature signature = {parameters, Call};
};

// An entry of DESCRIBE.
struct Entry {
    const char* name;
    TypeGetter type;                      // of a field
    AnyMethod member;                     // the method, or the offset of a field
    const Signature* signature = nullptr; // of a method
    void (*setOptions)(Member&) = nullptr;
};

template <class T, class C> Entry Describe(const char* name, T C::* field) {
    static_assert(sizeof field == sizeof(void*)); // a pointer to a field is its offset
    return {name, &TypeOf<T>, {std::bit_cast<void*>(field)}};
}

// Matches methods that aren't const. A pointer to a const method would fall to the overload for
// fields, where the check of the size stops the compilation if such pointers take two words.
template <class C, class R, class... P> Entry Describe(const char* name, R (C::*method)(P...)) {
    return {name, nullptr, std::bit_cast<AnyMethod>(method), &MethodOf<C, R, P...>::signature};
}

// The options wait as a function in the entry, since the Member they change doesn't exist yet.
inline Entry With(Entry entry, void (*setOptions)(Member&)) {
    entry.setOptions = setOptions;
    return entry;
}

TypeInfo& MakeType(const char* name, const std::type_info& native, std::initializer_list<Entry> members);

template <class T> const TypeInfo& RecordType(const char* name, std::initializer_list<Entry> members) {
    TypeInfo& type = MakeType(name, typeid(T), members);
    // Stores the function and doesn't call it, so the base needn't be described before the derived
    // type.
    if constexpr (!std::is_void_v<typename T::Base>) type.base = &T::Base::StaticType;
    // Objects are made with `new` through `create` and get no value operations; other types are
    // handled in place by theirs. A type that is abstract or lacks a default constructor gets no
    // `create` here.
    if constexpr (std::derived_from<T, Object>) {
        type.isObject = true;
        if constexpr (requires { T::OverriddenHooks(); }) type.hooks = T::OverriddenHooks();
        if constexpr (std::is_default_constructible_v<T>) type.create = []() -> Object* { return new T(); };
    } else {
        SetValueOperations<T>(type);
    }
    return type;
}

const TypeInfo& MakeEnumType(const char* name, const std::type_info& native, const ValueOperations& operations,
                             bool isSigned, std::string_view names, const void* values);

template <class T> const TypeInfo& EnumType(const char* name, std::string_view names, const T* values) {
    using Number = std::underlying_type_t<T>;
    // The operations are those of the underlying number, so an enumeration is handled with that
    // number's size and sign, while its typeid remains its own. No count is passed along with the
    // values; only the names tell how many there are.
    return MakeEnumType(name, typeid(T), OperationsOf<Number>, std::is_signed_v<Number>, names, values);
}

} // namespace Describing

#include "engine/core/TypeOf.h"
