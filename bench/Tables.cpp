/*
 * Makes up a text for each of the game's tables, using the real header and the column types of its
 * record, then times two ways of reading them. MakeTable builds the rows from Cell, and RowsOf
 * decides how many there are. The texts stay in the order of TableFiles, because load pairs them
 * by index. Memory is read before the first load and after the last, while the records are still
 * held.
 */
#include "client/data/CSVDataManager.h"
#include "client/data/CSVParser.h"
#include "engine/content/Content.h"

#include <cstdio>
#include <ctime>
#include <malloc.h>
#include <random>

// The game tables of a large live game, made up: 200,000 rows. Reading them into records is held against only cutting
// the same text into cells, and their memory against the size of the files.

namespace {

// The fixed seed gives the same tables in every run, so results can be compared.
std::mt19937 random(1);
int Pick(int count) { return static_cast<int>(random() % count); }

std::string Cell(const TypeInfo& type, std::string_view column, int row) {
    switch (type.kind) {
    case TypeKind::Bool: return Pick(2) ? "TRUE" : "FALSE";
    // Three in four numbers are below 1,000, the rest anywhere below a million.
    case TypeKind::Int: return std::to_string(Pick(4) ? Pick(1000) : Pick(1'000'000));
    // One decimal, cut to five characters: 7.3 becomes 7.300 and 99.9 becomes 99.90.
    case TypeKind::Float: return std::to_string(Pick(1000) / 10.0).substr(0, 5);
    // The value changes every eight rows: with three values, row 20 gets 20 / 8 % 3 = 2 and row 24
    // starts again at 0.
    case TypeKind::Enum: return std::string(type.values[row / 8 % type.values.size()].name); // kinds stand together
    case TypeKind::Value: return &type == &TypeOf<struct Color>() ? "#FFD35C" : "2024-05-01 10:00:00";
    case TypeKind::List: {
        std::string list = "\"";
        // Counts down to 0, so there are one to three elements. The quotes around them keep their
        // commas from splitting the cell.
        for (int i = Pick(3); i >= 0; --i) list += Cell(type.element(), column, row) + (i ? "," : "\"");
        return list;
    }
    default: break;
    }
    if (column == "Korean") return "네온 불빛 아래에서 춤추는 밤 " + std::to_string(row);
    if (column == "English") return "A night of dancing under neon lights " + std::to_string(row);
    if (column == "Thai") return "ค่ำคืนแห่งการเต้นใต้แสงนีออน " + std::to_string(row);
    return std::string(column.substr(0, 12)) + "_" + std::to_string(row);
}

// With the columns of the game's own table.
std::string MakeTable(const CSVDataManager::TableFile& file, int rows) {
    std::string sample = Content::ReadBytes("packages/" + file.Path());
    CSVParser parser(sample);
    parser.NextLine();
    std::vector<std::pair<std::string_view, const TypeInfo*>> columns;
    for (std::string_view name : parser.Fields()) columns.emplace_back(name, &FindColumn(file.record(), name)->type());
    // Takes over the first two lines of the real file; the made-up rows follow them.
    std::string text = sample.substr(0, sample.find('\n', sample.find('\n') + 1) + 1);
    for (int row = 1; row <= rows; ++row)
        for (size_t i = 0; i < columns.size(); ++i) {
            // The first column is the row number whatever its type, so no key appears twice.
            text += i ? Cell(*columns[i].second, columns[i].first, row) : std::to_string(row);
            text += i + 1 < columns.size() ? "," : "\n";
        }
    return text;
}

int RowsOf(std::string_view name) {
    const std::pair<std::string_view, int> large[] = {{"Language.csv", 40000},
                                                      {"Costume.csv", 30000},
                                                      {"Costume_Gacha_Prob_Reward.csv", 30000},
                                                      {"Item_Event_Box_Reward.csv", 30000},
                                                      {"Costume_Gacha_Preview.csv", 10000},
                                                      {"CostumeBadgeMaster.csv", 10000},
                                                      {"Emoticon.csv", 5000}};
    for (auto [file, rows] : large)
        if (name == file) return rows;
    // Integer division gives 335. 134 tables of that size have 44,890 rows, which with the 155,000
    // above comes close to 200,000.
    return 45000 / 134;
}

constexpr int Turns = 30; // the first ones still ask the system for memory

// The least of all turns, in processor time, so that disturbances drop out. What prepare does is
// not timed.
double Milliseconds(std::function<void()> call, std::function<void()> prepare = [] {}) {
    double best = 1e9;
    for (int i = 0; i < Turns; ++i) {
        prepare();
        std::clock_t start = std::clock();
        call();
        best = std::min(best, (std::clock() - start) * 1000.0 / CLOCKS_PER_SEC);
    }
    return best;
}

size_t UsedMemory() {
    struct mallinfo2 info = mallinfo2();
    // Large blocks are mapped outside the heap and counted in hblkhd alone; without it, big tables
    // would be missing.
    return info.uordblks + info.hblkhd;
}

} // namespace

int main() {
    std::vector<std::string> texts;
    size_t size = 0;
    for (const auto& file : CSVDataManager::TableFiles()) texts.push_back(MakeTable(file, RowsOf(file.name)));
    for (const std::string& text : texts) size += text.size();

    // Adds up over all turns, hence the division by Turns when printing.
    size_t cells = 0;
    double split = Milliseconds([&] {
        for (const std::string& text : texts)
            for (CSVParser parser(text); parser.NextLine();) cells += parser.Fields().size();
    });
    size_t before = UsedMemory();
    auto load = [&](bool isFull) {
        for (size_t i = 0; i < texts.size(); ++i) CSVDataManager::TableFiles()[i].load(isFull ? texts[i] : "");
    };
    // Each turn first loads without the texts, untimed, so that the timed load doesn't also have
    // to clear away the records of the turn before.
    double loading = Milliseconds([&] { load(/*isFull=*/true); }, [&] { load(/*isFull=*/false); });
    std::printf("%.1f MB in %zu cells: %.0f ms to cut, %.0f ms to load: %.2f times (at most 3); memory %.2f times the "
                "files (at most 3)\n",
                size / 1e6, cells / Turns, split, loading, loading / split,
                static_cast<double>(UsedMemory() - before) / size);
}
