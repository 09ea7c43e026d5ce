#include "engine/core/Json.h"

#include "engine/core/Text.h"

#include <charconv>

namespace Json {

namespace {

// A hostile text can't use up the stack or, with a long list of empty records, the memory.
constexpr int MaxDepth = 100;
constexpr size_t MaxElementBytes = 64 << 20;

// None when the member doesn't stand in texts.
const TypeInfo* WrittenType(const Member& member) {
    if (member.IsMethod() || !member.isStored) return nullptr;
    const TypeInfo& type = member.type();
    return type.kind < TypeKind::Ref ? &type : nullptr;
}

// Where a value goes. Without a type it is passed over.
struct Place {
    const TypeInfo* type = nullptr;
    void* value = nullptr;
    std::string_view member; // that it is, or lies in

    bool Is(TypeKind kind) const { return type && type->kind == kind; }
};

// Finds the members of a record by their names, which usually come in the order of the description.
class MemberFinder {
public:
    explicit MemberFinder(Place record) : _record(record), _part(record.type) {}

    Place Find(std::string_view key) {
        if (_next < _part->members.size() && _part->members[_next].key == key) return PlaceOf(_part->members[_next++]);
        for (_part = _record.type; _part; _part = _part->base ? &_part->base() : nullptr)
            for (_next = 0; _next < _part->members.size();)
                if (const Member& member = _part->members[_next++]; member.key == key) return PlaceOf(member);
        _part = _record.type;
        return {};
    }

private:
    Place PlaceOf(const Member& member) const {
        const TypeInfo* type = WrittenType(member);
        return type ? Place{type, member.In(_record.value), member.key} : Place();
    }

    Place _record;
    const TypeInfo* _part; // the record's type or the base of it that had the last member,
    size_t _next = 0;      // and the member after that one
};

// Reads a text straight into described values.
class Reader {
public:
    Reader(const TypeInfo& type, std::string_view text)
        : _type(type), _start(text.data()), _at(_start), _end(_start + text.size()) {}

    void ReadAll(void* value) {
        if (!ReadValue({&_type, value})) Fail("another kind of value is expected");
        if (Peek() || _at != _end) Fail("the text should end here");
    }

private:
    [[noreturn]] void Fail(const std::string& problem) const {
        throw Error("JSON for " + _type.name + ", byte " + std::to_string(_at - _start) + ": " + problem);
    }

    // The next character that isn't blank; 0 at the end.
    char Peek() {
        while (_at != _end && (*_at == ' ' || *_at == '\n' || *_at == '\r' || *_at == '\t')) ++_at;
        return _at == _end ? '\0' : *_at;
    }
    bool Take(char c) { return Peek() == c && ++_at; }
    void Expect(char c, const char* problem) {
        if (!Take(c)) Fail(problem);
    }

    [[noreturn]] void FailToFit(const Place& place) const {
        Fail("this doesn't fit " + (place.member.empty() ? _type.name : std::string(place.member)));
    }

    void Read(const Place& place) {
        if (Peek() == 'n' && TakeWord("null")) return;
        if (!ReadValue(place) && place.type) FailToFit(place);
    }

    // False when the value doesn't fit its place.
    bool ReadValue(const Place& place) {
        char c = Peek();
        if (c == '{' || c == '[') {
            if (++_depth > MaxDepth) Fail("nested too deeply");
            ++_at;
            bool fits = c == '{' ? ReadObject(place) : ReadArray(place);
            --_depth;
            return fits;
        }
        if (c == '"') {
            std::string_view text = ReadText();
            return (place.Is(TypeKind::Text) || place.Is(TypeKind::Value)) && ParseText(*place.type, text, place.value);
        }
        if (c == '-' || (c >= '0' && c <= '9')) {
            std::string_view number = ReadNumber();
            if (place.Is(TypeKind::Float)) return ParseText(*place.type, number, place.value);
            return (place.Is(TypeKind::Int) || place.Is(TypeKind::Enum)) &&
                   ParseInteger(*place.type, number, place.value);
        }
        if (TakeWord("null")) return false;
        bool isTrue = TakeWord("true");
        if (!isTrue && !TakeWord("false")) Fail("a value is expected");
        if (place.Is(TypeKind::Bool)) *static_cast<bool*>(place.value) = isTrue;
        return place.Is(TypeKind::Bool);
    }

    bool ReadObject(Place object) {
        bool isRecord = object.Is(TypeKind::Record), isMap = object.Is(TypeKind::Map);
        if (isMap) object.type->clear(object.value);
        if (Take('}')) return isRecord || isMap;
        MemberFinder members(object);
        do {
            if (Peek() != '"') Fail("a name is expected");
            std::string_view name = ReadText();
            Place member = isRecord ? members.Find(name) : isMap ? AddEntry(object, name) : Place();
            Expect(':', "a colon is expected");
            Read(member);
        } while (Take(','));
        Expect('}', "a comma or } is expected");
        return isRecord || isMap;
    }

    Place AddEntry(Place map, std::string_view name) const {
        AnyValue key(map.type->key());
        if (!ParseText(*key.Type(), name, key.Data())) FailToFit(map);
        return {&map.type->element(), map.type->insert(map.value, key.Data()), map.member};
    }

    bool ReadArray(Place list) {
        bool isList = list.Is(TypeKind::List);
        if (isList && list.type->append) list.type->clear(list.value);
        if (Take(']')) return isList;
        size_t index = 0;
        do Read(isList ? PlaceOfElement(list, index++) : Place());
        while (Take(','));
        Expect(']', "a comma or ] is expected");
        return isList;
    }

    Place PlaceOfElement(Place list, size_t index) {
        const TypeInfo& element = list.type->element();
        if (!list.type->append) {
            if (index >= list.type->count(list.value)) return {};
            return {&element, list.type->at(list.value, index), list.member};
        }
        _elementBytes += element.size;
        if (_elementBytes > MaxElementBytes) Fail("too many elements");
        return {&element, list.type->append(list.value), list.member};
    }

    bool TakeWord(std::string_view word) {
        if (!std::string_view(_at, _end).starts_with(word)) return false;
        _at += word.size();
        return true;
    }

    std::string_view ReadNumber() {
        const char* start = _at;
        auto isPart = [](char c) {
            return (c >= '0' && c <= '9') || c == '-' || c == '+' || c == '.' || (c | 32) == 'e';
        };
        while (_at != _end && isPart(*_at)) ++_at;
        return {start, _at};
    }

    // Good until the next text is read.
    std::string_view ReadText() {
        const char* start = ++_at;
        while (_at != _end && *_at != '"' && *_at != '\\') ++_at;
        if (_at != _end && *_at == '"') return {start, _at++};
        _text.assign(start, _at);
        while (_at != _end && *_at != '"') {
            if (*_at == '\\')
                ReadEscape();
            else
                _text += *_at++;
        }
        if (_at == _end) Fail("a text has no end");
        ++_at;
        return _text;
    }

    void ReadEscape() {
        std::u16string units; // one character may be two of them
        for (; _end - _at >= 6 && _at[0] == '\\' && _at[1] == 'u'; _at += 6) {
            uint16_t unit = 0;
            if (std::from_chars(_at + 2, _at + 6, unit, 16).ptr != _at + 6)
                Fail("four hexadecimal digits are expected");
            units += static_cast<char16_t>(unit);
        }
        if (!units.empty()) {
            _text += Text::FromUtf16(units);
            return;
        }
        static constexpr std::string_view letters = "\"\\/bfnrt", meanings = "\"\\/\b\f\n\r\t";
        size_t letter = _end - _at >= 2 ? letters.find(_at[1]) : std::string_view::npos;
        if (letter == std::string_view::npos) Fail("there is no such escape");
        _text += meanings[letter];
        _at += 2;
    }

    const TypeInfo& _type;
    const char *_start, *_at, *_end;
    int _depth = 0;
    size_t _elementBytes = 0;
    std::string _text; // the last one that had escapes
};

void WriteText(std::string_view text, std::string& out) {
    out += '"';
    size_t written = 0;
    for (size_t i = 0; i < text.size(); ++i) {
        auto c = static_cast<unsigned char>(text[i]);
        if (c >= ' ' && c != '"' && c != '\\') continue;
        out.append(text, written, i - written);
        written = i + 1;
        out += '\\';
        if (c >= ' ')
            out += text[i];
        else if (c == '\n')
            out += 'n';
        else
            out += {'u', '0', '0', static_cast<char>('0' + c / 16), "0123456789abcdef"[c % 16]};
    }
    out.append(text, written);
    out += '"';
}

template <class T> void WriteNumber(T number, std::string& out) {
    char buffer[32];
    out.append(buffer, std::to_chars(buffer, buffer + sizeof buffer, number).ptr);
}

template <class T> void WriteFloat(T number, std::string& out) {
    WriteNumber(std::isfinite(number) ? number : 0, out); // JSON has no others
}

void WriteInteger(const TypeInfo& type, const void* value, std::string& out) {
    if (type.size == 8 && !type.isSigned)
        WriteNumber(*static_cast<const uint64_t*>(value), out);
    else
        WriteNumber(ReadInteger(type, value), out);
}

void WriteMembers(const TypeInfo& type, const void* record, std::string& out) {
    if (type.base) WriteMembers(type.base(), record, out);
    for (const Member& member : type.members) {
        const TypeInfo* memberType = WrittenType(member);
        if (!memberType) continue;
        out += out.back() == '{' ? "\"" : ",\"";
        out += member.key;
        out += "\":";
        Write(*memberType, member.In(record), out);
    }
}

void WriteList(const TypeInfo& type, const void* list, std::string& out) {
    const TypeInfo& element = type.element();
    for (size_t i = 0, count = type.count(list); i < count; ++i) {
        if (i) out += ',';
        Write(element, type.at(const_cast<void*>(list), i), out);
    }
}

void WriteMap(const TypeInfo& type, const void* map, std::string& out) {
    for (size_t i = 0, count = type.count(map); i < count; ++i) {
        if (i) out += ',';
        WriteText(FormatText(type.key(), type.keyAt(map, i)), out);
        out += ':';
        Write(type.element(), type.at(const_cast<void*>(map), i), out);
    }
}

} // namespace

// A text that grows to an unknown length is copied again and again, so the room of the last one is used once more.
std::string Write(const TypeInfo& type, const void* value) {
    constexpr size_t mostKept = 1 << 20;
    thread_local std::string kept;
    std::string out = std::exchange(kept, {});
    Write(type, value, out);
    std::string result = out;
    if (out.capacity() <= mostKept) {
        out.clear();
        kept = std::move(out);
    }
    return result;
}

void Write(const TypeInfo& type, const void* value, std::string& out) {
    switch (type.kind) {
    case TypeKind::Bool: out += *static_cast<const bool*>(value) ? "true" : "false"; break;
    case TypeKind::Int:
    case TypeKind::Enum: WriteInteger(type, value, out); break;
    case TypeKind::Float:
        if (type.size == 4)
            WriteFloat(*static_cast<const float*>(value), out);
        else
            WriteFloat(*static_cast<const double*>(value), out);
        break;
    case TypeKind::Text: WriteText(*static_cast<const std::string*>(value), out); break;
    case TypeKind::Value: WriteText(type.format(value), out); break;
    case TypeKind::Record:
        out += '{';
        WriteMembers(type, value, out);
        out += '}';
        break;
    case TypeKind::List:
        out += '[';
        WriteList(type, value, out);
        out += ']';
        break;
    case TypeKind::Map:
        out += '{';
        WriteMap(type, value, out);
        out += '}';
        break;
    default: throw Error(type.name + " can't be written as JSON");
    }
}

void Read(const TypeInfo& type, std::string_view text, void* value) { Reader(type, text).ReadAll(value); }

std::string Indented(std::string_view written) {
    std::string out;
    size_t depth = 0;
    auto newLine = [&] { out.append("\n").append(depth * 4, ' '); };
    auto opens = [](char c) { return c == '{' || c == '['; };
    auto closes = [](char c) { return c == '}' || c == ']'; };
    bool isInText = false, isEscaped = false;
    char last = 0; // outside of texts
    for (char c : written) {
        if (isInText) {
            out += c;
            isInText = isEscaped || c != '"';
            isEscaped = !isEscaped && c == '\\';
            continue;
        }
        if (closes(c) && depth > 0) --depth;
        if (last == ',' || opens(last) != closes(c)) newLine(); // an empty list or record stays on its line
        out += c;
        if (c == ':') out += ' ';
        if (opens(c)) ++depth;
        isInText = c == '"';
        last = c;
    }
    return out + "\n";
}

} // namespace Json
