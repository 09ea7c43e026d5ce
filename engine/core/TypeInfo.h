#pragma once

#include "engine/core/Object.h"

#include <array>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// One description of a type serves templates, table columns, JSON messages, local files and property animation. It is
// a table of names, offsets and further types; whoever uses it needs no templates of its own. See Describe.h.

struct TypeInfo;
using TypeGetter = const TypeInfo& (*)(); // types may contain each other, so they are looked up when needed

enum class TypeKind : uint8_t {
    Bool,
    Int,    // of `size` bytes, `isSigned` or not
    Float,  // of `size` bytes
    Text,   // std::string
    Enum,   // of `size` bytes, with `values`
    Value,  // read from and written as text: vectors, colours, dates, decimals
    Record, // with `members`, after those of `base`
    List,   // std::vector or std::array of `element`
    Map,    // OrderedMap or std::map of `key` to `element`
    Ref,    // Ref<T>
    Asset,  // std::shared_ptr<T> of an Asset
    Event,  // Event<...>
};

struct EnumValue {
    std::string_view name;
    int64_t value;
};

struct Member;

struct TypeInfo {
    std::string name;
    TypeKind kind = TypeKind::Record;
    bool isSigned = false;
    uint32_t size = 0;
    const std::type_info* native = nullptr;

    // Any value: make one in raw memory, end it, copy it.
    void (*construct)(void* value) = nullptr;
    void (*destroy)(void* value) = nullptr;
    void (*assign)(void* to, const void* from) = nullptr;

    // Value: false when the text can't be read.
    bool (*parse)(std::string_view text, void* value) = nullptr;
    std::string (*format)(const void* value) = nullptr;

    bool isObject = false; // a component

    // Record, and every component: the fields and methods of this type alone; `base` has its own.
    TypeGetter base = nullptr;
    std::vector<Member> members;
    Object* (*create)() = nullptr; // components
    uint32_t hooks = 0;            // components: which per-frame hooks they have

    std::vector<EnumValue> values; // Enum, in order of declaration

    // List and Map
    TypeGetter element = nullptr;
    TypeGetter key = nullptr;
    size_t (*count)(const void* list) = nullptr;
    void* (*at)(void* list, size_t index) = nullptr; // Map: the value at that place
    const void* (*keyAt)(const void* map, size_t index) = nullptr;
    void* (*append)(void* list) = nullptr;                 // a new element at the end; none when the list is full
    void* (*insert)(void* map, const void* key) = nullptr; // the value of the key, new or not
    void (*clear)(void* list) = nullptr;

    // Ref: takes the object itself or its first fitting component; false when it has none. Asset: false when the asset
    // is of another type.
    bool (*bind)(void* reference, Object& object) = nullptr;
    bool (*take)(void* pointer, std::shared_ptr<class Asset> asset) = nullptr;
    const std::type_info* target = nullptr;

    std::vector<TypeGetter> parameters; // Event

    // The member of that name or key, here or in a base; none when there is none.
    const Member* Find(std::string_view memberName) const;
    bool DerivesFrom(const TypeInfo& other) const;

    // Every described component, enumeration and record, by name.
    static const TypeInfo* FindByName(std::string_view name);
    static std::vector<const TypeInfo*> All();
};

using AnyMethod = std::array<void*, 2>;

struct Member {
    const char* name;
    std::string_view key; // the name in tables, messages and files
    TypeGetter type = nullptr;
    uint32_t offset = 0;
    bool mayBeEmpty = false;    // an empty cell is a value, too; otherwise it keeps the default
    bool acceptsDigits = false; // an enumeration may also be given by its number
    bool isStored = true;       // written to messages and files
    bool isEmbedded = false;    // the members of this record stand in its place

    // Methods only
    std::vector<TypeGetter> parameters;
    AnyMethod method = {};
    void (*call)(void* object, const AnyMethod& method, const void* const* arguments) = nullptr;

    bool IsMethod() const { return call; }
    void* In(void* record) const { return static_cast<char*>(record) + offset; }
    const void* In(const void* record) const { return static_cast<const char*>(record) + offset; }
};

template <class T> const TypeInfo& TypeOf();

// A value of any described type.
class AnyValue {
public:
    AnyValue() = default;
    explicit AnyValue(const TypeInfo& type);
    AnyValue(const TypeInfo& type, const void* value) : AnyValue(type) { type.assign(Data(), value); }
    template <class T> static AnyValue Of(const T& value) { return AnyValue(TypeOf<T>(), &value); }

    const TypeInfo* Type() const { return _type; }
    void* Data() { return _data.get(); }
    const void* Data() const { return _data.get(); }
    AnyValue Copy() const { return _type ? AnyValue(*_type, Data()) : AnyValue(); }

private:
    const TypeInfo* _type = nullptr;
    std::shared_ptr<void> _data;
};

// Enumerations have names both ways. The first name of a value counts; a value without one gives its number.
std::string EnumName(const TypeInfo& type, int64_t value);
std::optional<int64_t> ParseEnum(const TypeInfo& type, std::string_view name);
template <class E> std::string EnumName(E value) { return EnumName(TypeOf<E>(), static_cast<int64_t>(value)); }
template <class E> std::optional<E> ParseEnum(std::string_view name) {
    auto value = ParseEnum(TypeOf<E>(), name);
    return value ? std::optional<E>(static_cast<E>(*value)) : std::nullopt;
}
int64_t ReadInteger(const TypeInfo& type, const void* value); // of a Bool, an Int or an Enum
void WriteInteger(const TypeInfo& type, void* value, int64_t number);
bool ParseInteger(const TypeInfo& type, std::string_view digits, void* value); // false when it is no such number

// Any value but a Ref, an Asset or an Event as text, numbers in the invariant culture; lists are separated by blanks.
bool ParseText(const TypeInfo& type, std::string_view text, void* value);
std::string FormatText(const TypeInfo& type, const void* value);
