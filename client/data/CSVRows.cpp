/*
 * Turns the lines of a table into records of a type known only through its TypeInfo, and finds
 * them by key. The constructor binds the names of the first line to members, checks the cell count
 * of the second against them, then builds a record for each further line in one block of memory.
 * With a key, the row's number goes into a hash table; a row whose key is an empty text or already
 * taken is dropped again. Entering and finding share SlotOf, so they can't disagree about a key's
 * place.
 */
#include "client/data/CSVRows.h"

#include "client/data/CSVParser.h"

#include <strings.h>

// Looks at the record's own members before those of its bases, so a name that both have means the
// derived one.
const Member* FindColumn(const TypeInfo& record, std::string_view name) {
    for (const TypeInfo* type = &record; type; type = type->base ? &type->base() : nullptr)
        for (const Member& member : type->members)
            if (name == member.key) return &member;
    return nullptr;
}

namespace {

constexpr uint32_t FreeSlot = UINT32_MAX;

// Goes the other way round from FindColumn: the deepest base that has members gives the first
// column, which is the key.
const Member* FirstColumn(const TypeInfo& record) {
    const Member* inBase = record.base ? FirstColumn(record.base()) : nullptr;
    return inBase || record.members.empty() ? inBase : &record.members.front();
}

// What ParseEnum can't read is tried as digits if the column allows them. They count only when the
// enum has that value; anything else becomes 0.
int64_t ReadEnum(const TypeInfo& type, bool acceptsDigits, std::string_view cell) {
    if (std::optional<int64_t> number = ParseEnum(type, cell)) return *number;
    int64_t digits = 0;
    if (!acceptsDigits || !ParseText(TypeOf<int64_t>(), cell, &digits)) return 0;
    return std::ranges::find(type.values, digits, &EnumValue::value) != type.values.end() ? digits : 0;
}

std::string_view TrimBlanks(std::string_view cell) {
    auto isBlank = [](char c) { return c == ' ' || c == '\t'; };
    while (!cell.empty() && isBlank(cell.front())) cell.remove_prefix(1);
    while (!cell.empty() && isBlank(cell.back())) cell.remove_suffix(1);
    return cell;
}

void ReadValue(const TypeInfo& type, bool acceptsDigits, std::string_view cell, void* value) {
    bool isRead = false;
    switch (type.kind) {
    case TypeKind::Text: *static_cast<std::string*>(value) = cell; return;
    case TypeKind::Bool:
        *static_cast<bool*>(value) = cell.size() == 4 && strncasecmp(cell.data(), "true", 4) == 0;
        return;
    case TypeKind::Enum: return WriteInteger(type, value, ReadEnum(type, acceptsDigits, cell));
    case TypeKind::Float: // "nan" and "inf" are no numbers
        isRead = cell.find_first_of("nN") == cell.npos && ParseText(type, TrimBlanks(cell), value);
        break;
    case TypeKind::Int:
    case TypeKind::Value: isRead = ParseText(type, TrimBlanks(cell), value); break;
    default: throw std::logic_error("a table can't have a column of the type " + type.name);
    }
    // An unreadable cell sets the value to 0, while an empty one keeps the record's default unless
    // the member may be empty.
    if (!isRead) std::memset(value, 0, type.size);
}

uint32_t Hash(int64_t key) { return static_cast<uint64_t>(key) * 0x9E3779B97F4A7C15 >> 32; }
uint32_t Hash(std::string_view key) { return static_cast<uint32_t>(std::hash<std::string_view>()(key)); }

struct Column {
    const Member* member = nullptr; // none: nobody reads it
    const TypeInfo* type = nullptr;
    AnyValue list;          // filled first, so that the row's own takes no more room than it needs
    std::string_view above; // rows of a kind stand together: the last name and its number
    int64_t numberAbove = 0;

    void ReadCell(std::string_view cell, void* row) {
        void* value = member->In(row);
        if (type->kind == TypeKind::Enum) {
            // Looks a name up only when it differs from the last one: ten rows in a row with the
            // same name cost one search.
            if (cell != above) numberAbove = ReadEnum(*type, member->acceptsDigits, above = cell);
            return WriteInteger(*type, value, numberAbove);
        }
        if (type->kind != TypeKind::List) return ReadValue(*type, member->acceptsDigits, cell, value);
        type->clear(list.Data());
        // The cell 3,5 gives two elements, and so does 3, with an empty second part; an empty cell
        // gives none.
        for (size_t start = 0; start <= cell.size() && !cell.empty();) {
            size_t end = std::min(cell.find(',', start), cell.size());
            std::string_view part = cell.substr(start, end - start);
            ReadValue(type->element(), member->acceptsDigits, part, type->append(list.Data()));
            start = end + 1;
        }
        type->assign(value, list.Data());
    }
};

std::vector<Column> BindColumns(const TypeInfo& record, const std::vector<std::string_view>& header) {
    std::vector<Column> columns(header.size());
    for (size_t i = 0; i < header.size(); ++i) {
        const Member* member = FindColumn(record, header[i]);
        // Cells under a name that no member has are skipped. Of two columns with the same name the
        // first is read.
        if (!member || std::ranges::find(columns, member, &Column::member) != columns.end()) continue;
        columns[i] = {member, &member->type()};
        if (columns[i].type->kind == TypeKind::List) columns[i].list = AnyValue(*columns[i].type);
    }
    return columns;
}

} // namespace

// Delegates first, so the object counts as built: if the parsing then throws, the destructor still
// runs and destroys the rows made so far.
CSVRows::CSVRows(const TypeInfo& record, std::string_view text, const TypeInfo* key) : CSVRows(record) {
    if (key) {
        _key = FirstColumn(record);
        _keyType = &_key->type();
        if (_keyType->kind != key->kind) throw std::logic_error(record.name + " has a key of another type");
    }
    CSVParser parser(text);
    Read(parser);
}

CSVRows::~CSVRows() {
    while (_count) DropLast();
}

void CSVRows::DropLast() { _record.destroy(At(--_count)); }

void CSVRows::Read(CSVParser& parser) {
    if (!parser.NextLine()) return;
    std::vector<Column> columns = BindColumns(_record, parser.Fields());
    if (!parser.NextLine()) return;
    if (parser.Fields().size() != columns.size()) throw DataParserException("Column 수가 일치하지 않음!");

    size_t most = parser.LinesLeft();
    _rows.reset(static_cast<char*>(::operator new(most * _record.size)));
    // Twice as many slots as there can be rows: at least half stay free, so the search in SlotOf
    // always meets a free one and ends.
    if (_key) _slots.assign(most * 2, FreeSlot);
    while (parser.NextLine()) {
        void* row = At(_count);
        _record.construct(row);
        // Counted before its cells are read, so that the destructor reaches this record, too, when
        // a cell throws.
        ++_count;
        const std::vector<std::string_view>& cells = parser.Fields();
        // A short line leaves the remaining members at their defaults, and cells beyond the header
        // are ignored.
        for (size_t i = 0, count = std::min(columns.size(), cells.size()); i < count; ++i)
            if (const Member* member = columns[i].member; member && (!cells[i].empty() || member->mayBeEmpty))
                columns[i].ReadCell(cells[i], row);
        if (_key && !TakeKey()) DropLast();
    }
}

template <class Key> Key CSVRows::KeyOf(size_t row) const {
    const void* value = _key->In(At(row));
    if constexpr (std::same_as<Key, int64_t>)
        return ReadInteger(*_keyType, value);
    else
        return *static_cast<const std::string*>(value);
}

template <class Key> size_t CSVRows::SlotOf(const Key& key) const {
    // Scales the 32-bit hash to the number of slots: 0x80000000 with 10 slots gives slot 5.
    size_t slot = Hash(key) * _slots.size() >> 32;
    while (_slots[slot] != FreeSlot && KeyOf<Key>(_slots[slot]) != key)
        if (++slot == _slots.size()) slot = 0;
    return slot;
}

bool CSVRows::TakeKey() {
    uint32_t last = static_cast<uint32_t>(_count - 1);
    size_t slot;
    if (_keyType->kind == TypeKind::Text) {
        auto key = KeyOf<std::string_view>(last);
        if (key.empty()) return false;
        slot = SlotOf(key);
    } else {
        slot = SlotOf(KeyOf<int64_t>(last));
    }
    if (_slots[slot] != FreeSlot) return false;
    _slots[slot] = last;
    return true;
}

template <class Key> const void* CSVRows::FindKey(const Key& key) const {
    // Without a key or without rows there are no slots, and SlotOf would read outside the empty
    // vector.
    if (_slots.empty()) return nullptr;
    uint32_t row = _slots[SlotOf(key)];
    return row == FreeSlot ? nullptr : At(row);
}

const void* CSVRows::Find(int64_t key) const { return FindKey(key); }
const void* CSVRows::Find(std::string_view key) const { return FindKey(key); }
