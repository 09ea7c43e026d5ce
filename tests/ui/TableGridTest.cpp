/*
 * Checks that a grid lays its items side by side in rows of three and shares the row's width among
 * them. Items go in through LoadItems, each DigitCell keeps the number it was given, and the
 * numbers and corners read back from the scene are compared as one text.
 */
#include "client/ui/lists/TableViewGrid.h"
#include "tests/engine/WidgetTest.h"

#include <numeric>

namespace {

class DigitCell : public TableViewCell<int> {
    COMPONENT(DigitCell, TableViewCell<int>)
public:
    void UpdateContent(int number) override { shown = number; }
    void SelectContent(int number) override { isSelected = number == shown; }
    int shown = 0;
    bool isSelected = false;
};
DESCRIBE(DigitCell)
class DigitRow : public TableViewRow<int> {
    COMPONENT(DigitRow, TableViewRow<int>)
};
DESCRIBE(DigitRow)
class DigitGrid : public TableViewGrid<int> {
    COMPONENT(DigitGrid, TableViewGrid<int>)
};
DESCRIBE(DigitGrid)

TEST_F(WidgetTest, GridsShareTheWidthOfARow) {
    // Two gaps of 10 leave 480 of the 500 for three cells, so each is 160 wide and the next one
    // begins 170 further on.
    Make(
        R"(<Rect name="grid" size="500 250"><ScrollView content="rows" horizontal="false"/><DigitGrid _spacingHeight="0"/>
        <Rect name="rows" anchor="wide top"><Rect name="row" anchor="wide top"><DigitRow _cell="cell" _columnCount="3" _spacing="10"/>
            <Rect name="cell" anchor="left tall"><DigitCell/></Rect></Rect></Rect></Rect>)");
    auto shown = [] {
        std::string text;
        for (const Ref<DigitCell>& cell : At("grid").GetComponentsInChildren<DigitCell>()) {
            // Corner 1 is the top left one. Adding 250 and taking y from 125 measures it from the
            // top left of the 500 by 250 grid.
            Vector3 place = At("grid").GetRect().ToLocal(cell->GetRect().WorldCorners()[1]);
            text += std::to_string(cell->shown) + (cell->isSelected ? "!" : "") + "@" +
                    std::to_string(std::lround(place.x + 250)) + "," + std::to_string(std::lround(125 - place.y)) + " ";
            EXPECT_EQ(cell->GetRect().Size(), Vector2(160, 100));
        }
        return text;
    };
    std::vector<int> items(5);
    std::iota(items.begin(), items.end(), 0);
    Get<DigitGrid>("grid").LoadItems(items);
    EXPECT_EQ(shown(), "0@0,0 1@170,0 2@340,0 3@0,100 4@170,100 ");
    Get<DigitGrid>("grid").SelectContent({1});
    // Items 0 and 1 stay, and the mark on 1 has to outlast the reload.
    items.resize(2);
    Get<DigitGrid>("grid").LoadItems(items);
    EXPECT_EQ(shown(), "0@0,0 1!@170,0 ");
}

} // namespace
