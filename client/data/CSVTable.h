#pragma once

#include "client/data/CSVRows.h"
#include "engine/core/TypeOf.h"

// A row of a game table. Every login loads all tables anew, and whoever holds a row of an older load keeps it: keep
// rows in fields and closures only so, never as plain pointers. Reading an empty one raises MissingObjectError.
template <class T> class TableRow {
public:
    TableRow() = default;
    TableRow(std::nullptr_t) {}
    TableRow(std::shared_ptr<const CSVRows> rows, const void* row)
        : _row(std::move(rows), static_cast<const T*>(row)) {}
    template <class U>
        requires std::derived_from<U, T>
    TableRow(const TableRow<U>& other) : _row(other._row) {}

    explicit operator bool() const { return _row != nullptr; }
    const T* operator->() const { return &**this; }
    const T& operator*() const {
        if (!_row) [[unlikely]]
            throw MissingObjectError("there is no such row of " + TypeOf<T>().name);
        return *_row;
    }
    // The same row seen as another record; none when it isn't one.
    template <class U> TableRow<U> As() const {
        TableRow<U> other;
        other._row = std::dynamic_pointer_cast<const U>(_row);
        return other;
    }
    friend bool operator==(const TableRow&, const TableRow&) = default; // the very same row

private:
    template <class U> friend class TableRow;
    std::shared_ptr<const T> _row;
};

// A table in the order of its file. Copies share their rows; a walk goes on over the rows that it began with.
//
//     for (TableRow<StageCSVData> stage : CSVDataManager::STAGE) …
template <class T> class CSVList {
public:
    CSVList() = default; // empty, as before the first load
    explicit CSVList(std::string_view text) : CSVList(text, nullptr) {}

    int Count() const { return _rows ? static_cast<int>(_rows->Count()) : 0; }
    bool IsEmpty() const { return Count() == 0; }
    TableRow<T> operator[](int index) const { // none when there is no such row
        return index >= 0 && index < Count() ? TableRow<T>(_rows, _rows->At(index)) : TableRow<T>();
    }
    template <class F> TableRow<T> First(F isWanted) const {
        for (int i = 0; i < Count(); ++i)
            if (isWanted(At(i))) return (*this)[i];
        return {};
    }
    template <class F> std::vector<TableRow<T>> Where(F isWanted) const {
        std::vector<TableRow<T>> found;
        for (int i = 0; i < Count(); ++i)
            if (isWanted(At(i))) found.push_back((*this)[i]);
        return found;
    }

    class Iterator {
    public:
        explicit Iterator(CSVList list) : _list(std::move(list)) {}
        TableRow<T> operator*() const { return _list[_index]; }
        Iterator& operator++() {
            ++_index;
            return *this;
        }
        friend bool operator==(const Iterator& it, std::default_sentinel_t) { return it._index >= it._list.Count(); }

    private:
        CSVList _list;
        int _index = 0;
    };
    Iterator begin() const { return Iterator(*this); }
    std::default_sentinel_t end() const { return {}; }

    // What a row takes from other tables, once all are loaded. For the table manager only: nobody holds the rows yet.
    void UpdateData() {
        for (int i = 0; i < Count(); ++i) static_cast<T*>(_rows->At(i))->UpdateData();
    }

protected:
    CSVList(std::string_view text, const TypeInfo* key) : _rows(std::make_shared<CSVRows>(TypeOf<T>(), text, key)) {
        if constexpr (requires(T& row) { row.Initialize(); })
            for (int i = 0; i < Count(); ++i) static_cast<T*>(_rows->At(i))->Initialize();
    }
    const T& At(int index) const { return *static_cast<const T*>(_rows->At(index)); }

    std::shared_ptr<const CSVRows> _rows;
};

// A table whose rows are also found by their key, a number or a text.
template <class Key, class T> class CSVDictionary : public CSVList<T> {
public:
    CSVDictionary() = default;
    explicit CSVDictionary(std::string_view text) : CSVList<T>(text, &TypeOf<Key>()) {}

    TableRow<T> Find(std::conditional_t<std::integral<Key>, int64_t, std::string_view> key) const {
        const void* row = this->_rows ? this->_rows->Find(key) : nullptr;
        return row ? TableRow<T>(this->_rows, row) : TableRow<T>();
    }
    bool Contains(const Key& key) const { return bool(Find(key)); }
};
