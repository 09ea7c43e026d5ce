/*
 * Builds run-time descriptions of types and uses them to turn values into text and back. Getters
 * gather in one shared list, and a name index over it catches up at each lookup. MakeType turns
 * entries into members; the makers of references and enumerations start from it and then change
 * the kind. ParseText and FormatText branch on that kind and, for lists, call themselves for the
 * elements through functions stored in the description. Descriptions are passed around by address,
 * and names, members and deleters refer into them, so they must outlive whatever uses them.
 */
#include "engine/core/TypeInfo.h"

#include "engine/core/Describe.h"
#include "engine/core/Vector.h"

#include <charconv>

namespace {

// A static inside a function, so the list exists before the first registration, whichever source
// file initialises its statics first.
std::vector<TypeGetter>& Registered() {
    static std::vector<TypeGetter> types;
    return types;
}

// `read` keeps its place between calls, so a getter runs here once and a type registered later is
// still found. The keys are views into the types' own names, which must neither change nor move.
// Of two types with one name the first stays, but for the exception below.
const std::unordered_map<std::string_view, const TypeInfo*>& ByName() {
    static std::unordered_map<std::string_view, const TypeInfo*> names;
    for (static size_t read = 0; read < Registered().size(); ++read) {
        const TypeInfo& type = Registered()[read]();
        auto [entry, isNew] = names.emplace(type.name, &type);
        // A record of the network may be called like a component; files mean the latter.
        if (!isNew && type.isObject && !entry->second->isObject) entry->second = &type;
    }
    return names;
}

} // namespace

// Only stores the getter. The type is built when something first calls it, by which time the types
// it refers to can be reached as well.
bool Describing::Register(TypeGetter type) {
    Registered().push_back(type);
    return true;
}

const TypeInfo* TypeInfo::FindByName(std::string_view name) {
    auto found = ByName().find(name);
    return found == ByName().end() ? nullptr : found->second;
}

// Calls every getter, so types not built yet are built now. Two types of the same name both
// appear, unlike in the index.
std::vector<const TypeInfo*> TypeInfo::All() {
    std::vector<const TypeInfo*> types;
    for (TypeGetter type : Registered()) types.push_back(&type());
    return types;
}

const Member* TypeInfo::Find(std::string_view memberName) const {
    // Goes from the type itself towards its bases, so a member hides one of the same name or key
    // further down. The pointer leads into `members` and holds only while that vector stays
    // unchanged.
    for (const TypeInfo* type = this; type; type = type->base ? &type->base() : nullptr)
        for (const Member& member : type->members)
            if (member.name == memberName || member.key == memberName) return &member;
    return nullptr;
}

// Compares addresses, so a type needs a single description. A type counts as derived from itself.
bool TypeInfo::DerivesFrom(const TypeInfo& other) const {
    for (const TypeInfo* type = this; type; type = type->base ? &type->base() : nullptr)
        if (type == &other) return true;
    return false;
}

namespace Describing {

// Overwrites `native` as well, so a maker that borrows another type's operations has to set it
// again afterwards.
void SetValueOperations(TypeInfo& type, const ValueOperations& operations) {
    type.native = operations.native;
    type.size = operations.size;
    type.construct = operations.construct;
    type.destroy = operations.destroy;
    type.assign = operations.assign;
}

static Member MakeMember(const Entry& entry) {
    Member member{entry.name, entry.name, entry.type};
    if (entry.signature) {
        // The list of parameter getters ends with a null pointer.
        for (const TypeGetter* type = entry.signature->parameters; *type; ++type) member.parameters.push_back(*type);
        member.method = entry.member;
        member.call = entry.signature->call;
    } else {
        // For a field the first word holds its distance in bytes from the start of the record, not
        // an address.
        member.offset = static_cast<uint32_t>(std::bit_cast<uintptr_t>(entry.member[0]));
    }
    // Last, so that the options see a finished member and win over the defaults, such as a key
    // equal to the name.
    if (entry.setOptions) entry.setOptions(member);
    return member;
}

TypeInfo& MakeType(const char* name, const std::type_info& native, std::initializer_list<Entry> members) {
    TypeInfo& type = *new TypeInfo; // for as long as the program runs
    type.name = name;
    type.native = &native;
    for (const Entry& entry : members) {
        Member member = MakeMember(entry);
        if (member.isEmbedded) {
            // Copies the inner members with offsets counted from the outer record: one at 8 in a
            // record embedded at 16 gets 24. The inner type's getter runs right here, not at first
            // use, so two records can't embed each other.
            for (Member inner : member.type().members) {
                inner.offset += member.offset;
                type.members.push_back(std::move(inner));
            }
        } else {
            type.members.push_back(std::move(member));
        }
    }
    return type;
}

const TypeInfo& MakeRefType(const std::type_info& native, const std::type_info& target,
                            bool (*bind)(void* reference, Object& object)) {
    TypeInfo& type = MakeType("reference", native, {});
    SetValueOperations<RefBase>(type); // to whatever it refers
    // Set again after the operations, which are those of RefBase and the same for every Ref.
    type.native = &native;
    type.kind = TypeKind::Ref;
    type.target = &target;
    type.bind = bind;
    return type;
}

// Takes the next name of a list as the preprocessor wrote it.
static std::string_view TakeName(std::string_view& names) {
    // "A, B" gives "A" and leaves " B"; the next call gives "B" and leaves nothing. Each min turns
    // the npos of a failed search into the end of the text, so the last name needs no comma.
    size_t end = std::min(names.find(','), names.size());
    std::string_view name = names.substr(0, end);
    name.remove_prefix(std::min(name.find_first_not_of(" \n"), name.size()));
    names.remove_prefix(std::min(end + 1, names.size()));
    return name.substr(0, name.find_last_not_of(" \n") + 1);
}

const TypeInfo& MakeEnumType(const char* name, const std::type_info& native, const ValueOperations& operations,
                             bool isSigned, std::string_view names, const void* values) {
    TypeInfo& type = MakeType(name, native, {});
    SetValueOperations(type, operations);
    type.kind = TypeKind::Enum;
    type.native = &native;
    type.isSigned = isSigned;
    // Names and values advance together and the names decide when to stop, so there must be at
    // least as many values, packed at the enumeration's own size. Size and sign have to be set
    // before, as ReadInteger depends on them. The names stay views, so their text must outlive the
    // type.
    for (auto value = static_cast<const char*>(values); !names.empty(); value += type.size)
        type.values.push_back({TakeName(names), ReadInteger(type, value)});
    return type;
}

} // namespace Describing

std::string EnumName(const TypeInfo& type, int64_t value) {
    for (const EnumValue& entry : type.values)
        if (entry.value == value) return std::string(entry.name);
    return std::to_string(value);
}

// The match is exact, letter case included, and digits aren't taken for a number.
std::optional<int64_t> ParseEnum(const TypeInfo& type, std::string_view name) {
    for (const EnumValue& entry : type.values)
        if (entry.name == name) return entry.value;
    return std::nullopt;
}

AnyValue::AnyValue(const TypeInfo& type) : _type(&type) {
    void* memory = ::operator new(std::max<size_t>(type.size, 1));
    type.construct(memory);
    // The deleter keeps a reference to the type, which must therefore outlive the value. Copying
    // an AnyValue shares this memory; Copy() makes a separate value.
    _data = std::shared_ptr<void>(memory, [&type](void* value) {
        type.destroy(value);
        ::operator delete(value);
    });
}

// Widens by size and sign: the byte 0xFF is -1 when signed and 255 when not. An unsigned 8-byte
// number above INT64_MAX keeps its bits and comes out negative, so FormatText treats that case
// apart.
int64_t ReadInteger(const TypeInfo& type, const void* value) {
    auto read = [&]<class T>(T result) {
        std::memcpy(&result, value, sizeof result);
        return static_cast<int64_t>(result);
    };
    switch (type.size) {
    case 1: return type.isSigned ? read(int8_t()) : read(uint8_t());
    case 2: return type.isSigned ? read(int16_t()) : read(uint16_t());
    case 4: return type.isSigned ? read(int32_t()) : read(uint32_t());
    default: return read(int64_t());
    }
}

// The range isn't checked: 300 written to one byte leaves 44. ParseInteger compares with the
// limits before it calls this.
void WriteInteger(const TypeInfo& type, void* value, int64_t number) {
    std::memcpy(value, &number, type.size); // little-endian: the low bytes come first
}

namespace {

// from_chars accepts no leading plus, so one is dropped; "+-5" keeps it and fails instead of being
// read as -5. The whole text must be used up: empty text and "12x" fail, though the latter has
// already put 12 into `value`.
template <class T> bool ParseNumber(std::string_view text, T& value) {
    if (text.starts_with('+') && !text.starts_with("+-")) text.remove_prefix(1);
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
    return error == std::errc() && end == text.data() + text.size();
}

// to_chars ignores the locale and writes the shortest digits that read back as the same float or
// double; they fit well within 64 characters.
template <class T> std::string FormatNumber(T value) {
    char buffer[64];
    return {buffer, std::to_chars(buffer, buffer + sizeof buffer, value).ptr};
}

// The next word of a text that blanks or commas divide.
std::string_view TakeWord(std::string_view& text) {
    // A run of separators counts as one, so "1,,2" has two words. An empty word means that the
    // text is used up, which ends the loops of the callers.
    size_t start = std::min(text.find_first_not_of(" ,\t\n"), text.size());
    size_t end = std::min(text.find_first_of(" ,\t\n", start), text.size());
    std::string_view word = text.substr(start, end - start);
    text.remove_prefix(end);
    return word;
}

// Types that are a row of numbers. One number alone fills a vector of any length.
template <class Number, size_t N> bool ParseNumbers(std::string_view text, void* value) {
    // Collected apart and copied at the end, so a failure leaves `value` as it was. With N = 3,
    // "2" gives 2 2 2, while "1 2" and "1 2 3 4" fail. The copy needs a type that consists of
    // exactly N numbers in a row.
    std::array<Number, N> numbers{};
    size_t count = 0;
    for (std::string_view word = TakeWord(text); !word.empty(); word = TakeWord(text)) {
        if (count == N || !ParseNumber(word, numbers[count])) return false;
        ++count;
    }
    if (count == 1)
        numbers.fill(numbers[0]);
    else if (count != N)
        return false;
    std::memcpy(value, numbers.data(), sizeof numbers);
    return true;
}

template <class Number, size_t N> std::string FormatNumbers(const void* value) {
    std::array<Number, N> numbers;
    std::memcpy(numbers.data(), value, sizeof numbers);
    std::string text;
    for (Number number : numbers) text += (text.empty() ? "" : " ") + FormatNumber(number);
    return text;
}

// As marked-up texts and web pages write it: #RGB, #RGBA, #RRGGBB, #RRGGBBAA or a name.
bool ParseColor(std::string_view text, void* value) {
    static const std::unordered_map<std::string_view, std::string_view> names = {
        {"aqua", "#0FF"},      {"black", "#000"},       {"blue", "#00F"},         {"brown", "#A52A2A"},
        {"cyan", "#0FF"},      {"darkblue", "#00008B"}, {"fuchsia", "#F0F"},      {"gray", "#808080"},
        {"green", "#008000"},  {"grey", "#808080"},     {"lightblue", "#ADD8E6"}, {"lime", "#0F0"},
        {"magenta", "#F0F"},   {"maroon", "#800000"},   {"navy", "#000080"},      {"olive", "#808000"},
        {"orange", "#FFA500"}, {"pink", "#FFC0CB"},     {"purple", "#800080"},    {"red", "#F00"},
        {"silver", "#C0C0C0"}, {"teal", "#008080"},     {"white", "#FFF"},        {"yellow", "#FF0"}};
    // Names match in lower case only and are replaced by their digits, so both forms take the same
    // way from here.
    if (auto name = names.find(text); name != names.end()) text = name->second;
    if (!text.starts_with('#')) return false;
    text.remove_prefix(1);
    // Three or four digits mean one for each channel, six or eight mean two. Five or seven get a
    // width of 2 and fail the next check.
    size_t width = text.size() <= 4 ? 1 : 2; // digits of a channel
    if (text.size() != 3 * width && text.size() != 4 * width) return false;
    float channels[4] = {0, 0, 0, 1};
    for (size_t i = 0; i * width < text.size(); ++i) {
        uint8_t number = 0;
        const char *begin = text.data() + i * width, *end = begin + width;
        if (auto [read, error] = std::from_chars(begin, end, number, 16); error != std::errc() || read != end)
            return false;
        // A single digit stands for itself twice: 8 means 88, and 8 * 17 = 136 = 0x88. Without a
        // fourth channel alpha stays 1.
        channels[i] = static_cast<float>(width == 1 ? number * 17 : number) / 255;
    }
    *static_cast<Color*>(value) = {channels[0], channels[1], channels[2], channels[3]};
    return true;
}

std::string FormatColor(const void* value) {
    // Color32 clamps and rounds to 8 bits, so finer steps are lost in the text. Full alpha is left
    // out, and printf ignores the argument left over. Ten characters hold the #, eight digits and
    // the closing zero.
    Color32 c(*static_cast<const Color*>(value));
    char buffer[10];
    std::snprintf(buffer, sizeof buffer, c.a == 255 ? "#%02X%02X%02X" : "#%02X%02X%02X%02X", c.r, c.g, c.b, c.a);
    return buffer;
}

bool ParseRotation(std::string_view text, void* value) {
    Vector3 angles;
    // Degrees in the order x y z. One number alone sets all three, so "90" means 90 90 90.
    if (!ParseNumbers<float, 3>(text, &angles)) return false;
    *static_cast<Quaternion*>(value) = Quaternion::FromEuler(angles);
    return true;
}

std::string FormatRotation(const void* value) {
    // ToEuler gives no negative angles: a rotation read from "-30 0 0" is written as about 330 0
    // 0.
    Vector3 angles = static_cast<const Quaternion*>(value)->ToEuler();
    return FormatNumbers<float, 3>(&angles);
}

// Leaves `parse` and `format` empty, as ParseText and FormatText handle these kinds themselves by
// size and sign.
template <class T> TypeInfo ScalarType(const char* name, TypeKind kind) {
    TypeInfo type;
    type.name = name;
    type.kind = kind;
    type.isSigned = std::is_signed_v<T>;
    Describing::SetValueOperations<T>(type);
    return type;
}

} // namespace

// One static for each type, built at the first call and returned by reference, so that its address
// identifies the type.
#define SCALAR(T, name, kind)                                                                                          \
    template <> const TypeInfo& TypeOf<T>() {                                                                          \
        static const TypeInfo type = ScalarType<T>(name, TypeKind::kind);                                              \
        return type;                                                                                                   \
    }
// A parser or formatter with a comma in its template arguments must come in parentheses, or the
// preprocessor splits it in two.
#define VALUE(T, parse, format)                                                                                        \
    template <> const TypeInfo& TypeOf<T>() {                                                                          \
        static const TypeInfo type = Describing::MakeValueType<T>(#T, parse, format);                                  \
        return type;                                                                                                   \
    }
SCALAR(bool, "bool", Bool)
SCALAR(int8_t, "int8", Int)
SCALAR(uint8_t, "uint8", Int)
SCALAR(int16_t, "int16", Int)
SCALAR(uint16_t, "uint16", Int)
SCALAR(int32_t, "int", Int)
SCALAR(uint32_t, "uint", Int)
SCALAR(int64_t, "int64", Int)
SCALAR(uint64_t, "uint64", Int)
SCALAR(float, "float", Float)
SCALAR(double, "double", Float)
SCALAR(std::string, "text", Text)
VALUE(Vector2, (ParseNumbers<float, 2>), (FormatNumbers<float, 2>))
VALUE(Vector3, (ParseNumbers<float, 3>), (FormatNumbers<float, 3>))
VALUE(Vector4, (ParseNumbers<float, 4>), (FormatNumbers<float, 4>))
VALUE(Rect, (ParseNumbers<float, 4>), (FormatNumbers<float, 4>))
VALUE(RectOffset, (ParseNumbers<int, 4>), (FormatNumbers<int, 4>))
VALUE(Quaternion, ParseRotation, FormatRotation)
VALUE(Color, ParseColor, FormatColor)

bool ParseInteger(const TypeInfo& type, std::string_view text, void* value) {
    // Read in 64 bits first and then compared with the limits of the target: a signed byte takes
    // -128 to 127, an unsigned one 0 to 255. Unsigned 8-byte numbers go their own way, as their
    // upper half doesn't fit int64_t; the cast keeps their bits.
    int64_t number = 0;
    if (uint64_t large; !type.isSigned && type.size == 8) {
        if (!ParseNumber(text, large)) return false;
        number = static_cast<int64_t>(large);
    } else {
        if (!ParseNumber(text, number)) return false;
        int bits = type.size * 8;
        // 64 bits are a case apart because the shifted limits would overflow.
        int64_t low = type.isSigned ? (bits == 64 ? INT64_MIN : -(1ll << (bits - 1))) : 0;
        int64_t high = bits == 64 ? INT64_MAX : (1ll << (bits - (type.isSigned ? 1 : 0))) - 1;
        if (number < low || number > high) return false;
    }
    WriteInteger(type, value, number);
    return true;
}

static bool ParseList(const TypeInfo& type, std::string_view text, void* value) {
    if (!type.append) {
        // Each element takes one word. A missing word is passed on as empty text, which a number
        // refuses, and a word left over fails below. Elements read before a failure stay changed.
        for (size_t i = 0; i < type.count(value); ++i)
            if (std::string_view word = TakeWord(text); !ParseText(type.element(), word, type.at(value, i)))
                return false;
        return TakeWord(text).empty();
    }
    // The old elements go even when the text turns out to be wrong; those read before the bad word
    // remain.
    type.clear(value);
    for (std::string_view word = TakeWord(text); !word.empty(); word = TakeWord(text))
        if (!ParseText(type.element(), word, type.append(value))) return false;
    return true;
}

bool ParseText(const TypeInfo& type, std::string_view text, void* value) {
    // `value` is cast without a check, so it must be of the described type. Text takes everything,
    // blanks included. Kinds without a text form give false and leave the value alone.
    switch (type.kind) {
    case TypeKind::Bool:
        if (text != "true" && text != "false") return false;
        *static_cast<bool*>(value) = text == "true";
        return true;
    case TypeKind::Int: return ParseInteger(type, text, value);
    case TypeKind::Float:
        return type.size == 4 ? ParseNumber(text, *static_cast<float*>(value))
                              : ParseNumber(text, *static_cast<double*>(value));
    case TypeKind::Text: *static_cast<std::string*>(value) = text; return true;
    case TypeKind::Enum:
        if (auto number = ParseEnum(type, text)) {
            WriteInteger(type, value, *number);
            return true;
        }
        return false;
    case TypeKind::Value: return type.parse(text, value);
    case TypeKind::List: return ParseList(type, text, value);
    default: return false;
    }
}

std::string FormatText(const TypeInfo& type, const void* value) {
    switch (type.kind) {
    case TypeKind::Bool: return *static_cast<const bool*>(value) ? "true" : "false";
    case TypeKind::Int:
        return !type.isSigned && type.size == 8 ? FormatNumber(*static_cast<const uint64_t*>(value))
                                                : FormatNumber(ReadInteger(type, value));
    case TypeKind::Float:
        return type.size == 4 ? FormatNumber(*static_cast<const float*>(value))
                              : FormatNumber(*static_cast<const double*>(value));
    case TypeKind::Text: return *static_cast<const std::string*>(value);
    case TypeKind::Enum: return EnumName(type, ReadInteger(type, value));
    case TypeKind::Value: return type.format(value);
    case TypeKind::List: {
        std::string text;
        // `at` wants a list it may change, hence the cast; the elements are only read here.
        for (size_t i = 0; i < type.count(value); ++i)
            text += (i ? " " : "") + FormatText(type.element(), type.at(const_cast<void*>(value), i));
        return text;
    }
    default: return "";
    }
}
