/*
 * Pins down how CSV text is cut into fields, bound to the members of a record and kept as rows.
 * Fields() flattens one parsed line into a string, ReadCell() sends a single cell through a whole
 * list, and the tests compare the results with literal values. Tables with rows start with a
 * header and a second line that never becomes a row, so data begins on the third line. The tests
 * at the end check the sizes at which a text is refused.
 */
#include "client/data/CSVTable.h"
#include "client/data/tables/TextTables.h"

#include "client/data/CSVParser.h"
#include "engine/core/DateTime.h"
#include "engine/core/Vector.h"

#include <gtest/gtest.h>

namespace {

// Blue leaves a gap after Red, so 7 is a number with a name and 2 is one without; the tests of
// KindOrNumber need both.
enum class Colours : uint8_t { None, Red, Blue = 7 };
DESCRIBED_ENUM(Colours)
DESCRIBE_ENUM(Colours, None, Red, Blue)

struct BaseRow {
    RECORD(BaseRow)
    int64_t Index = 0;

private:
    // Not empty, so a cell that was passed over can be told from one that was read as empty text.
    std::string _name = "nameless";

public:
    const std::string& Name() const { return _name; }
};
DESCRIBE(BaseRow, Index, (_name, Key("Name")))

struct Everything : BaseRow {
    RECORD(Everything, BaseRow)
    bool Flag = false;
    // Starts at 5 because an unreadable cell gives 0 while an empty one keeps the default; with 0
    // here the two would look alike.
    int8_t Small = 5;
    float Ratio = 0;
    Colours Kind = Colours::None;
    Colours KindOrNumber = Colours::None;
    DateTime Day;
    Color Tint = {0, 0, 1, 1};
    std::vector<int> Numbers;
    std::vector<std::string> Words;
    std::vector<Colours> Kinds;
    std::string Cleared = "default";
};
// AcceptsDigits lets KindOrNumber read "7" as Blue, where Kind gives None for the same cell.
// MayBeEmpty lets an empty cell overwrite the default of Cleared.
DESCRIBE(Everything, Flag, Small, Ratio, Kind, (KindOrNumber, AcceptsDigits), Day, Tint, Numbers, Words, Kinds,
         (Cleared, MayBeEmpty))

std::string Fields(std::string_view line) {
    CSVParser parser(line);
    if (!parser.NextLine()) return "no line";
    std::string fields = std::to_string(parser.Fields().size());
    for (std::string_view field : parser.Fields()) fields += "|" + std::string(field);
    return fields;
}

// One row of one column.
TableRow<Everything> ReadCell(const std::string& column, const std::string& cell) {
    // The list is a temporary, so the caller gets a row that has to live on without it.
    return CSVList<Everything>("Index," + column + "\n,\n1," + cell)[0];
}

TEST(CSVParser, CutsLinesIntoFields) {
    // An expectation is the number of fields and then each field after a bar. A quote opens a
    // field only as its very first character and closes it only before a comma or the end of the
    // line. A field that opens with one kind of quote and ends with the other is dropped: "a,b'
    // leaves 0 fields, and with a comma behind it only the empty last one.
    const std::pair<const char*, const char*> cases[] = {
        {"a,,b", "3|a||b"},
        {"\"x,y\",z", "2|x,y|z"},
        {"'it\"s',1", "2|it\"s|1"},
        {"\"\",x", "2||x"},
        {"a,b,", "3|a|b|"},
        {",", "2||"},
        {" \"a\",b", "2| \"a\"|b"},
        {"\"a,b'", "0"},
        {"\"a,b',", "1|"},
        {"a,\"", "1|a"},
        {"\",a\",b", "2|,a|b"}, // the opening quote can't close its own field
        {"\"a\"b\",c", "2|a\"b|c"},
        {"a\",b\"", "2|a\"|b\""},
        {"  ", "1|  "},
        {"\xEF\xBB\xBF"
         "a",
         "1|a"},
        {"\r\n\n", "no line"},
    };
    for (const auto& [line, fields] : cases) EXPECT_EQ(Fields(line), fields) << line;
}

TEST(CSVTable, BindsColumnsByTheirNames) {
    // Names are matched with their case: the first row has 9 under index and 3 under Index, and
    // reads 3. The blank line makes no row, and the two surplus cells of the last row are ignored.
    CSVList<Everything> rows("Unknown,Name,Small,index,Name,Index,Flag\r\n"
                             "a,type,row,of,the,same,length\r\n\r\n"
                             "?,first,-7,9,second,3,TRUE\r\n"
                             "?\n"
                             "?,,,9,,4,1,too,many\n");
    ASSERT_EQ(rows.Count(), 3);
    EXPECT_EQ(rows[0]->Name(), "first") << "a private column of the base; of two with one name the first counts";
    EXPECT_EQ(rows[0]->Small, -7);
    EXPECT_EQ(rows[0]->Index, 3);
    EXPECT_TRUE(rows[0]->Flag);
    EXPECT_EQ(rows[1]->Name(), "nameless") << "a short row keeps the defaults";
    EXPECT_EQ(rows[2]->Name(), "nameless") << "an empty cell, too";
    EXPECT_EQ(rows[2]->Small, 5);
    EXPECT_FALSE(rows[2]->Flag) << "1 isn't true";

    // The second line has three cells for two names, which is an error; a header alone or no text
    // at all is just an empty table.
    EXPECT_THROW(CSVList<Everything>("Index,Name\nint,string,\n1,a"), DataParserException);
    EXPECT_TRUE(CSVList<Everything>("Index,Name\n").IsEmpty());
    EXPECT_TRUE(CSVList<Everything>("").IsEmpty());
}

TEST(CSVTable, ReadsCellsByTheTypeOfTheirField) {
    EXPECT_TRUE(ReadCell("Flag", "True")->Flag);
    // Blanks and a plus sign are accepted, but 300 is beyond int8_t and becomes 0 instead of
    // wrapping round to 44.
    EXPECT_EQ(ReadCell("Small", " +12 ")->Small, 12);
    for (const char* bad : {"300", "1.5", "abc"}) EXPECT_EQ(ReadCell("Small", bad)->Small, 0) << bad;
    EXPECT_EQ(ReadCell("Ratio", "1.5e1")->Ratio, 15);
    for (const char* bad : {"nan", "INF", "-infinity"}) EXPECT_EQ(ReadCell("Ratio", bad)->Ratio, 0) << bad;
    EXPECT_EQ(ReadCell("Kind", "Blue")->Kind, Colours::Blue);
    for (const char* bad : {"blue", "7", ""}) EXPECT_EQ(ReadCell("Kind", bad)->Kind, Colours::None) << bad;
    EXPECT_EQ(ReadCell("KindOrNumber", "7")->KindOrNumber, Colours::Blue);
    EXPECT_EQ(ReadCell("KindOrNumber", "2")->KindOrNumber, Colours::None) << "a number without a name";
    EXPECT_EQ(ReadCell("Day", "2021-03-04 05:00:00")->Day, DateTime(2021, 3, 4, 5));
    EXPECT_EQ(ReadCell("Day", "soon")->Day, DateTime());
    EXPECT_EQ(ReadCell("Tint", "#F00")->Tint, (Color{1, 0, 0, 1}));
    // The alpha comes last, so 00, FF, 00, 00 is green with an alpha of 0.
    EXPECT_EQ(ReadCell("Tint", "#00FF0000")->Tint, (Color{0, 1, 0, 0}));
    EXPECT_EQ(ReadCell("Tint", "red")->Tint, (Color{1, 0, 0, 1}));
    EXPECT_EQ(ReadCell("Tint", "reddish")->Tint, (Color{0, 0, 0, 0}));
    EXPECT_EQ(ReadCell("Tint", "")->Tint, (Color{0, 0, 1, 1}));
    // The quotes keep the commas in one cell, which is then cut at each comma. The x can't be read
    // and the last comma adds an empty element, so both become 0.
    EXPECT_EQ(ReadCell("Numbers", "\"1,2,x,\"")->Numbers, (std::vector<int>{1, 2, 0, 0}));
    EXPECT_EQ(ReadCell("Numbers", "\"[1,2]\"")->Numbers, (std::vector<int>{0, 0}));
    EXPECT_TRUE(ReadCell("Numbers", "")->Numbers.empty());
    EXPECT_EQ(ReadCell("Words", "\"a, b\"")->Words, (std::vector<std::string>{"a", " b"}));
    EXPECT_EQ(ReadCell("Kinds", "\"Red,Green,Blue\"")->Kinds,
              (std::vector<Colours>{Colours::Red, Colours::None, Colours::Blue}));
    EXPECT_EQ(ReadCell("Cleared", "")->Cleared, "");
}

TEST(CSVTable, FindsRowsByTheirKey) {
    std::string text = "Index,Name\nint,string\n";
    // The keys are 4096 apart and so share their lowest 12 bits; a lookup that went by those alone
    // would mix up the rows.
    for (int i = 0; i < 1000; ++i) text += std::to_string(i * 4096 - 9) + ",row" + std::to_string(i) + "\n";
    CSVDictionary<int64_t, BaseRow> rows(text + "-9,again\n,keyless\n");
    // The thousand rows and the keyless one; the second row for -9 isn't kept. The keyless row
    // leaves Index at 0 and is found under that.
    EXPECT_EQ(rows.Count(), 1001);
    EXPECT_EQ(rows.Find(-9)->Name(), "row0") << "the first row of a key counts";
    EXPECT_EQ(rows.Find(999 * 4096 - 9)->Name(), "row999");
    EXPECT_EQ(rows.Find(0)->Name(), "keyless");
    EXPECT_FALSE(rows.Find(1));
    EXPECT_FALSE((CSVDictionary<int, BaseRow>().Find(1))) << "not loaded yet";
}

TEST(CSVTable, RowsOutliveTheirTable) {
    CSVDictionary<int, Everything> table("Index,Name\n,\n1,old\n2,older");
    TableRow<Everything> held = table.Find(1);
    std::vector<std::string> walked;
    for (TableRow<BaseRow> row : table) {
        // Replaces the table in the middle of its own walk. The loop must go on over the rows it
        // began with, or "older" would never be reached.
        table = CSVDictionary<int, Everything>("Index,Name\n,\n1,new");
        walked.push_back(row->Name());
    }
    EXPECT_EQ(walked, (std::vector<std::string>{"old", "older"}));
    EXPECT_EQ(held->Name(), "old");
    EXPECT_EQ(table.Find(1)->Name(), "new");
    EXPECT_FALSE(held == table.Find(1));
    EXPECT_TRUE(table[0] == table.Find(1));

    // The table now holds only row 1, so nothing matches. An empty row converts to false and
    // throws when it is used, and a position out of range gives one as well.
    TableRow<Everything> none = table.First([](const Everything& row) { return row.Index == 2; });
    EXPECT_FALSE(none);
    EXPECT_THROW(none->Name(), MissingObjectError);
    EXPECT_FALSE(table[-1]);
    EXPECT_EQ(table.Where([](const Everything& row) { return row.Index == 1; }).size(), 1);
}

} // namespace

TEST(CSVLimits, MoreThanAMillionRowsAreDamage) {
    std::string text = "Key\nstring\n";
    for (int row = 0; row < 1'000'000; ++row) text += "a\n";
    // Exactly a million rows after the two opening lines are still accepted; the "a" added below
    // starts one more.
    EXPECT_NO_THROW(CSVParser{text});
    EXPECT_THROW(CSVList<LanguageCSVData>(text + "a"), DataParserException);
}

TEST(CSVLimits, ALineOfEndlessCellsIsDamage) {
    // The header has one name, so the other cells are surplus. A thousand of them are ignored, a
    // million are refused.
    EXPECT_NO_THROW(CSVList<LanguageCSVData>("Key\nstring\na" + std::string(1'000, ',')));
    EXPECT_THROW(CSVList<LanguageCSVData>("Key\nstring\na" + std::string(1'000'000, ',')), DataParserException);
}
