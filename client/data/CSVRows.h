#pragma once

#include "engine/core/TypeInfo.h"

// A table that can't be read.
class DataParserException : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

// The member that a column of that name fills; none when there is no such one.
const Member* FindColumn(const TypeInfo& record, std::string_view name);

// The rows of one load of a table, of any described record; features see them through CSVList and CSVDictionary.
//
// The first line names the columns, which are found by the keys of the record's members. The second one gives their
// types, for people only. A cell that can't be read is 0, a missing one keeps the default. The first column of the
// record is the key of a keyed table, and the first row of each key counts.
class CSVRows {
public:
    CSVRows(const TypeInfo& record, std::string_view text, const TypeInfo* key = nullptr);
    ~CSVRows();
    CSVRows(const CSVRows&) = delete;

    size_t Count() const { return _count; }
    void* At(size_t row) const { return _rows.get() + row * _record.size; }
    const void* Find(int64_t key) const;
    const void* Find(std::string_view key) const;

private:
    struct Release {
        void operator()(char* memory) const { ::operator delete(memory); }
    };
    explicit CSVRows(const TypeInfo& record) : _record(record) {}
    void Read(class CSVParser& parser);
    void DropLast();
    template <class Key> Key KeyOf(size_t row) const;
    template <class Key> size_t SlotOf(const Key& key) const;
    template <class Key> const void* FindKey(const Key& key) const;
    bool TakeKey(); // of the last row; false when it has none or an earlier one took it

    const TypeInfo& _record;
    std::unique_ptr<char, Release> _rows;
    size_t _count = 0;
    const Member* _key = nullptr; // of a keyed table
    const TypeInfo* _keyType = nullptr;
    std::vector<uint32_t> _slots; // numbers of rows, each at or behind the place that the hash of its key gives
};
