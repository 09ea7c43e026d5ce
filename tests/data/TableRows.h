#pragma once

#include "client/data/CSVDataManager.h"
#include "client/data/CSVParser.h"
#include "client/data/CSVRows.h"
#include "engine/content/Content.h"
#include "protocol/Enums.h"

#include <gtest/gtest.h>
#include <map>
#include <regex>
#include <sstream>

// The rows of all tables as they are written, for a rule that holds in each of them:
//
//     ForEachRow([&](const CSVDataManager::TableFile& file, const Row& row) {
//         for (const NamedItem& item : ItemsIn(file, row)) EXPECT_TRUE(Exists(item)) << item.place;
//     });
namespace TableRows {

using Row = std::map<std::string, std::string>; // cells by the names of their columns

inline std::string ReadTable(const CSVDataManager::TableFile& file) {
    return Content::ReadBytes("packages/" + file.Path());
}

inline void ForEachRow(const std::function<void(const CSVDataManager::TableFile&, Row&)>& look) {
    for (const CSVDataManager::TableFile& file : CSVDataManager::TableFiles()) {
        const std::string text = ReadTable(file);
        CSVParser parser(text);
        parser.NextLine();
        const std::vector<std::string> header(parser.Fields().begin(), parser.Fields().end());
        parser.NextLine();
        while (parser.NextLine()) {
            Row row;
            for (size_t i = 0; i < parser.Fields().size(); ++i) row[header[i]] = parser.Fields()[i];
            look(file, row);
        }
    }
}

inline std::vector<std::string> Split(const std::string& cell) {
    std::vector<std::string> parts;
    std::istringstream rest(cell);
    for (std::string part; std::getline(rest, part, ',');) parts.push_back(part);
    return parts;
}

inline const TypeInfo& TypeOfCell(const CSVDataManager::TableFile& file, const std::string& name) {
    const TypeInfo& type = FindColumn(file.record(), name)->type();
    return type.kind == TypeKind::List ? type.element() : type;
}

struct NamedItem {
    std::string place; // "Thai/Costume.csv, 5: ObtainType"
    ObtainType type{};
    int64_t index = 0;
};

// Kinds and indexes stand in two columns, "RewardTypeArray" and "RewardIdArray".
inline std::vector<NamedItem> ItemsIn(const CSVDataManager::TableFile& file, const Row& row) {
    std::vector<NamedItem> items;
    for (const auto& [name, cell] : row) {
        const size_t at = name.find("Type");
        if (at == name.npos || &TypeOfCell(file, name) != &TypeOf<ObtainType>()) continue;
        auto ids = row.find(std::string(name).replace(at, 4, "Id"));
        if (ids == row.end()) continue;
        const std::string place = file.Path() + ", " + row.begin()->second + ": " + name;
        const std::vector<std::string> kinds = Split(cell), indexes = Split(ids->second);
        EXPECT_EQ(kinds.size(), indexes.size()) << place;
        for (size_t i = 0; i < std::min(kinds.size(), indexes.size()); ++i)
            items.push_back({place, *ParseEnum<ObtainType>(kinds[i]), std::stoll(indexes[i])});
    }
    return items;
}

// All that players are given or can buy; what rows only ask for isn't there.
inline std::vector<NamedItem> GivenItems() {
    const std::regex taken("Collection_Material|Training_Material|: (Required|Piece_|ExchangePoint)");
    std::vector<NamedItem> given;
    ForEachRow([&](const CSVDataManager::TableFile& file, const Row& row) {
        for (const NamedItem& item : ItemsIn(file, row))
            if (!std::regex_search(item.place, taken)) given.push_back(item);
    });
    return given;
}

} // namespace TableRows
