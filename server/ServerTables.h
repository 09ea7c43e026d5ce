#pragma once

#include "client/data/CSVTable.h"

#include <typeindex>

class ContentPackage;
enum class ObtainType : uint8_t;
struct IObtainItemTableData;

// The servers' own copies of the game tables, read from the package that players download when first asked for.
//
//     for (TableRow<StageCSVData> stage : tables.Rows<StageCSVData>()) …
//     TableRow<MusicCSVData> song = tables.Find<MusicCSVData>(2); // by its first column; none when there is none
//     tables.Rows<NoteCSVData>("FinishNote.csv")                  // where several files have such rows
//
// The records are the client's, but its tables, stores and texts belong to another thread. So use a row's columns, and
// no method that gives a text or asks for the time (a test says which); rows aren't linked to those of other tables.
class ServerTables {
public:
    explicit ServerTables(const std::string& contentFolder); // without the package all tables are empty

    template <class Row> CSVList<Row> Rows(std::string_view file = {}) { return Table<CSVList<Row>, Row>(file); }
    template <class Row> TableRow<Row> Find(int64_t key, std::string_view file = {}) {
        return Table<CSVDictionary<int64_t, Row>, Row>(file).Find(key);
    }
    TableRow<IObtainItemTableData> FindItem(ObtainType type, int64_t index);         // in the table of its kind
    template <class Row, class ItemInfo> TableRow<Row> RowOf(const ItemInfo& item) { // none for another kind
        return FindItem(item.ItemType, item.ItemId).template As<Row>();
    }

private:
    template <class Kind, class Row> const Kind& Table(std::string_view file) {
        std::shared_ptr<void>& table = _tables[{typeid(Kind), std::string(file)}];
        if (!table) table = std::make_shared<Kind>(Read(TypeOf<Row>(), file));
        return *static_cast<const Kind*>(table.get());
    }
    std::string Read(const TypeInfo& record, std::string_view file) const;

    std::shared_ptr<ContentPackage> _package;
    std::map<std::pair<std::type_index, std::string>, std::shared_ptr<void>> _tables;
    std::map<ObtainType, std::shared_ptr<CSVRows>> _items;
};
