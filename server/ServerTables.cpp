/*
 * Loads the table package once and answers typed questions from it. A request names a record type,
 * FindFile turns that into one table file, and Read fetches its text for the caller to parse.
 * FindItem starts from an item kind instead, finds the table holding that kind and keeps its
 * parsed rows in _items for later calls.
 */
#include "server/ServerTables.h"

#include "client/data/CSVDataManager.h"
#include "client/data/tables/ItemTables.h"
#include "engine/content/ContentPackage.h"
#include "engine/content/Files.h"

using CSVDataManager::TableFile;
using CSVDataManager::TableFiles; // only names and records: constants

ServerTables::ServerTables(const std::string& contentFolder) {
    std::string file = contentFolder + "/Android/tabledata.ad";
    if (std::optional<std::string> bytes = Files::Read(file)) _package = ContentPackage::FromBytes(*bytes, file);
}

static const TableFile& FindFile(const TypeInfo& record, std::string_view name) {
    std::vector<const TableFile*> found;
    // Records are compared by the address of their TypeInfo; a name is needed only when several
    // files share a record.
    for (const TableFile& file : TableFiles())
        if (&file.record() == &record && (name.empty() || file.name == name)) found.push_back(&file);
    if (found.size() != 1)
        throw std::logic_error(std::to_string(found.size()) + " tables have rows of " + record.name + ": name one");
    return *found.front();
}

std::string ServerTables::Read(const TypeInfo& record, std::string_view file) const {
    // The slash makes the whole file name match: "/Note.csv" doesn't end a path that ends in
    // "/FinishNote.csv".
    std::string ending = "/" + std::string(FindFile(record, file).name); // the package has one language
    if (!_package) return "";
    for (const std::string& path : _package->Paths())
        if (path.ends_with(ending)) return _package->Read(path);
    return "";
}

static bool HasItemsOf(const TableFile& file, ObtainType type) {
    if (!file.record().DerivesFrom(TypeOf<IObtainItemTableData>())) return false;
    // A default-made record already carries its kind, so no row has to be read.
    return static_cast<const IObtainItemTableData*>(AnyValue(file.record()).Data())->ObtainType == type;
}

TableRow<IObtainItemTableData> ServerTables::FindItem(ObtainType type, int64_t index) {
    if (!_items.contains(type)) {
        auto file = std::ranges::find_if(TableFiles(), [&](const TableFile& file) { return HasItemsOf(file, type); });
        if (file == TableFiles().end()) return {};
        _items[type] = std::make_shared<CSVRows>(file->record(), Read(file->record(), file->name), &TypeOf<int64_t>());
    }
    const std::shared_ptr<CSVRows>& rows = _items.at(type);
    const void* row = rows->Find(index);
    return row ? TableRow<IObtainItemTableData>(rows, row) : nullptr;
}
