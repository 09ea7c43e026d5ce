/*
 * Reads the costume table, a text file with commas between its cells, into one Costume for each
 * file name. The first line names the columns, the second is read and passed over, and further
 * lines are cut by Cells and looked up by column name.
 */
#include "tools/art/wardrobe/Costume.h"

#include "tools/art/common/Recipe.h"

#include <algorithm>
#include <fstream>

namespace {

std::vector<std::string> Cells(const std::string& line) {
    std::vector<std::string> cells(1);
    bool isQuoted = false;
    for (char letter : line) {
        // Quote marks only switch whether commas part cells, and are dropped themselves: a,"b,c"
        // gives a and b,c.
        if (letter == '"')
            isQuoted = !isQuoted;
        else if (letter == ',' && !isQuoted)
            cells.emplace_back();
        else if (letter != '\r')
            cells.back() += letter;
    }
    return cells;
}

} // namespace

bool Costume::Fills(const std::string& slot) const { return std::ranges::count(slots, slot) > 0; }

std::map<std::string, Costume> ReadCostumes(const std::string& tableFile) {
    std::ifstream table(tableFile);
    std::string names, types;
    if (!std::getline(table, names) || !std::getline(table, types))
        throw std::runtime_error(tableFile + ": can't be read");
    std::vector<std::string> columns = Cells(names);
    std::map<std::string, Costume> costumes;
    for (std::string line; std::getline(table, line);) {
        std::vector<std::string> cells = Cells(line);
        if (cells.size() < columns.size()) continue;
        auto cell = [&](const char* column) { return cells.at(std::ranges::find(columns, column) - columns.begin()); };
        // Rows with the same name share an entry: figures add up, the rest comes from the last
        // row.
        Costume& costume = costumes[cell("CostumeFileName")];
        costume.name = cell("CostumeFileName");
        costume.slots = Split(cell("CostumeSlotType"), ',');
        // Kind reads the first slot, so there must be one.
        if (costume.slots.empty()) throw std::runtime_error(tableFile + ": " + costume.name + " has no slot");
        costume.folder = costume.Kind() + "/" + cell("CostumeFileFolder");
        costume.isBuiltIn = cell("IsDefaultResource") == "TRUE";
        // Any value but M and F lets both figures wear it.
        if (cell("Gender") != "M") costume.figures.insert(Figure::Girl);
        if (cell("Gender") != "F") costume.figures.insert(Figure::Boy);
    }
    return costumes;
}
