/*
 * Drives scrolling lists of numbers and checks which cells are active, where they stand and how
 * often they are filled. MakeList builds a scene and loads the numbers from 0 up, so an item's
 * value is also its index and its place can be worked out by hand. ScrollTo moves the content and
 * lets a frame pass; Shown and Scrolled then read the result back, while Said tells what the cells
 * were asked to do. The snapping tests build on the same list, with pages as wide as the view.
 */
#include "client/ui/lists/NextPageCheck.h"
#include "client/ui/lists/TableViewController.h"
#include "engine/ui/ScrollView.h"
#include "tests/engine/WidgetTest.h"

#include <numeric>

// Shows "3", says what it hears, and can be told apart from the others.
class NumberCell : public TableViewCell<int> {
    COMPONENT(NumberCell, TableViewCell<int>)
public:
    void UpdateContent(int number) override { Say("+", shown = number); }
    void RefreshContent() override { Say("=", shown); }
    // Each cell compares the chosen number with its own, so choosing another item also clears an
    // old mark.
    void SelectContent(int number) override { isSelected = number == shown; }
    void DisableContent() override { Say("-", shown); }

    // Shared by all cells, so that the order in which different cells are filled and emptied can
    // be read from one text. Being static it outlives the list and the test, which is why SetUp
    // empties it.
    static inline std::string said;
    int shown = 0;
    bool isSelected = false;

private:
    void Say(const char* what, int number) { said += what + std::to_string(number) + " "; }
};
DESCRIBE(NumberCell)

class NumberList : public TableViewController<int> {
    COMPONENT(NumberList, TableViewController<int>)
public:
    using TableViewController::Cells;
    using TableViewController::DestroyCell;
    using TableViewController::Foldoutindex;
    using TableViewController::SortingCell;
    // Without sizes each item is 100 long. Otherwise there must be a size for each index that is
    // asked for, as at() throws beyond the end; so sizes is set before the data that needs it is
    // loaded.
    float CellHeightAtIndex(int index) override { return sizes.empty() ? 100 : sizes.at(index); }
    float CellWidthAtIndex(int index) override { return CellHeightAtIndex(index); }
    std::vector<float> sizes;
};
DESCRIBE(NumberList)

namespace {

std::vector<int> Numbers(int count) {
    std::vector<int> numbers(count);
    std::iota(numbers.begin(), numbers.end(), 0);
    return numbers;
}

// The view is 400 long.
class TableViewTest : public WidgetTest {
protected:
    // The direction is found by searching fields for the exact text _isVertical='false', single
    // quotes included. It decides the axis that is switched off and the anchors of content and
    // cell. The data is loaded before this returns, so callers that need other sizes start with a
    // count of 0 and load again.
    NumberList& MakeList(int count, const std::string& fields = "", const std::string& scrolling = "") {
        bool isWide = fields.find("_isVertical='false'") != fields.npos;
        std::string axes = isWide ? "vertical='false' " : "horizontal='false' ",
                    along = isWide ? "left tall" : "wide top";
        // The default spacing is left out when fields brings its own, or the element would have
        // the attribute twice.
        const bool isSpaced = fields.find("_spacingWidth") != fields.npos;
        Make("<Rect name='list' size='400 400'><Image/><ScrollView content='content' inertia='false' " + axes +
             scrolling + "/><NumberList _spacingHeight='0' " + (isSpaced ? "" : "_spacingWidth='0' ") + fields +
             "/><Rect name='content' anchor='" + along + "'><Rect name='cell' anchor='" + along +
             "'><Image/><NumberCell/></Rect></Rect></Rect>");
        list = &Get<NumberList>("list");
        list->LoadData(Numbers(count));
        return *list;
    }
    void ScrollTo(float place) {
        ScrollView& view = list->CachedScrollRect();
        // Content moves against the direction of scrolling: up (positive y) to go down a list,
        // left (negative x) to go along a wide one. Scrolled turns the sign back in the same way.
        view.Content()->SetAnchoredPosition(view.IsVertical() ? Vector2{0, place} : Vector2{-place, 0});
        Frames(1);
    }
    float Scrolled() const {
        Vector2 place = list->CachedScrollRect().Content()->AnchoredPosition();
        return list->CachedScrollRect().IsVertical() ? place.y : -place.x;
    }
    // "3@300 4@400": the items that are seen, and where they begin.
    std::string Shown() const {
        std::string text;
        for (const Ref<TableCell>& cell : list->Cells())
            if (cell->GetObject().IsActive())
                text += (text.empty() ? "" : " ") + std::to_string(cell.As<NumberCell>()->shown) + "@" +
                        std::to_string(
                            std::lround(list->CachedScrollRect().IsVertical() ? -cell->Top().y : cell->Left().x));
        return text;
    }
    // Reading also empties the text, so a bare call serves to forget what happened so far.
    static std::string Said() { return std::exchange(NumberCell::said, ""); }
    void SetUp() override {
        WidgetTest::SetUp();
        Said();
    }

    Ref<NumberList> list;
};

TEST_F(TableViewTest, KeepsAsManyCellsAsCoverTheView) {
    MakeList(50, "_spacingHeight='4'");
    EXPECT_EQ(Shown(), "0@0 1@104 2@208 3@312");
    // There are 49 gaps between 50 rows, so the last row has none behind it: 5196 in all. Less the
    // 400 of the view that makes 4796 the furthest place to scroll to.
    EXPECT_EQ(list->CachedScrollRect().Content()->Size().y, 50 * 104 - 4);
    EXPECT_FALSE(At("list/content/cell").IsActive()) << "the one that is copied is never seen";
    ScrollTo(50);
    EXPECT_EQ(Shown(), "0@0 1@104 2@208 3@312 4@416");
    // Steps of 37 are shorter than a row, so rows leave and enter one by one and their cells have
    // to be used again.
    for (float place = 70; place < 4796; place += 37) ScrollTo(place);
    ScrollTo(4796);
    EXPECT_EQ(Shown(), "46@4784 47@4888 48@4992 49@5096");
    for (float place = 4780; place > 0; place -= 37) ScrollTo(place);
    ScrollTo(0);
    EXPECT_EQ(Shown(), "0@0 1@104 2@208 3@312");
    EXPECT_EQ(list->Cells().size(), 5u) << "one more than at first, and none on the way back";
}

TEST_F(TableViewTest, FillsOnlyWhatIsSeenAfterAJump) {
    MakeList(10000);
    Frames(1);
    // Drops what the first fill said, so that only the jump is heard.
    Said();
    ScrollTo(500000);
    // Rows that merely touch the view count as seen: 4999 ends at 500000, where the view begins,
    // and 5004 begins at 500400, where it ends. None of the thousands of rows in between may be
    // filled.
    EXPECT_EQ(Shown(), "4999@499900 5000@500000 5001@500100 5002@500200 5003@500300 5004@500400");
    EXPECT_EQ(Said(), "+4999 +5000 +5001 +5002 +5003 +5004 ");
}

// The first row that is seen and stays doesn't move, whatever goes or comes around it.
TEST_F(TableViewTest, KeepsWhatIsSeenInItsPlaceWhileItemsComeAndGo) {
    MakeList(50);
    ScrollTo(1030); // the top of the view cuts row 10
    std::vector<int> numbers = Numbers(50);
    // This erases by value, not by index. With 3 and 4 gone, row 10 has index 8 and begins at 800,
    // so the scroll goes from 1030 to 830 and still cuts 30 off the row.
    std::erase(numbers, 3);
    std::erase(numbers, 4);
    list->LoadDataInPlace(numbers);
    EXPECT_EQ(Shown(), "10@800 11@900 12@1000 13@1100 14@1200");
    EXPECT_EQ(Scrolled(), 830);
    numbers.insert(numbers.begin(), 77);
    // One item comes in front and one goes, so row 11 keeps index 9 and its place at 900. Row 10
    // can't be the one to hold on to, as it's no longer there.
    std::erase(numbers, 10);
    list->LoadDataInPlace(numbers);
    EXPECT_EQ(Shown(), "9@800 11@900 12@1000 13@1100 14@1200") << "the next one counts when the first has gone";
    // Two rows are shorter than the view, and neither was seen before. The frames give the content
    // time to settle at its start.
    list->LoadDataInPlace({1, 2});
    Frames(60);
    EXPECT_EQ(Shown(), "1@0 2@100");
}

// Each step scrolls, and may end the request that is on its way; then the next page is due or not.
TEST_F(TableViewTest, AsksForTheNextPageOnceAtItsEnd) {
    using Outcome = PendingRequest::Outcome;
    const PacketHeader header = BOARD_MINOR::GetRangeBbsDocument;
    NextPageCheck nextPage, patient(/*fewRows=*/2);
    MakeList(9);
    int rowCount = 9;
    auto isDue = [&](float position, bool hasNext = true) {
        // Position 1 is the top and 0 the bottom. Nine rows leave 500 to scroll, so 0.2 puts the
        // lower edge of the view at 800, just short of the last row, and 0.125 puts it at 837.5,
        // inside that row.
        list->CachedScrollRect().SetVerticalNormalizedPosition(position);
        return nextPage.IsDue(*list, rowCount, hasNext);
    };
    std::shared_ptr<Outcome> outcome;
    // No request is sent. The test keeps a share of the outcome and writes the result into it
    // later, which is how end finishes the request that was asked for last.
    auto ask = [&] { nextPage.WaitFor(*list, PendingRequest(outcome = std::make_shared<Outcome>())); };
    auto end = [&](RequestResult result) {
        *outcome = result;
        Frames(2);
    };

    EXPECT_FALSE(isDue(0.2f));
    EXPECT_FALSE(isDue(0, /*hasNext=*/false));
    EXPECT_TRUE(isDue(0.125f)) << "the last row of nine comes into sight";
    ask();
    EXPECT_FALSE(isDue(0)) << "it is on its way";
    end(RequestResult::Answered(header, 0));
    EXPECT_FALSE(isDue(0)) << "it has brought nothing";
    // A higher count than at the time of asking shows that the answer brought rows, and opens the
    // way for the next page.
    rowCount = 10;
    EXPECT_TRUE(isDue(0));
    ask();
    end(RequestResult::Answered(header, 7));
    EXPECT_FALSE(isDue(0)) << "it has failed";
    // After a failure the end has to be left and reached again before a new request is due;
    // otherwise a list resting there would ask over and over.
    EXPECT_FALSE(isDue(0.5f));
    EXPECT_TRUE(isDue(0));

    list->CachedScrollRect().SetVerticalNormalizedPosition(0.5f);
    // At 0.5 the end isn't in sight, but with a count of 2 the page is due all the same. With
    // fewRows at 2 it isn't, and a count of 0 isn't due even though more is said to follow.
    EXPECT_TRUE(nextPage.IsDue(*list, 2, true));
    EXPECT_FALSE(patient.IsDue(*list, 2, true)) << "two rows can count as few";
    EXPECT_FALSE(nextPage.IsDue(*list, 0, true));
}

// One case of TableLayoutTest: what to build, how far to scroll and what Shown has to tell. Empty
// sizes stand for 100 each. The name becomes part of the test's name, so it must be unique and
// made of letters and digits.
struct Layout {
    const char* name;
    int count;
    const char *fields, *scrolling;
    std::vector<float> sizes;
    float place;
    const char* shown;
};
// GoogleTest finds this by its name and prints the case with it, instead of the bytes of the
// struct.
void PrintTo(const Layout& layout, std::ostream* out) { *out << layout.name; }
class TableLayoutTest : public TableViewTest, public testing::WithParamInterface<Layout> {};
TEST_P(TableLayoutTest, Places) {
    const Layout& given = GetParam();
    // The list has to exist before it can be given sizes, so it starts empty and gets its data
    // afterwards.
    MakeList(0, given.fields, given.scrolling);
    list->sizes = given.sizes;
    list->LoadData(Numbers(given.count));
    ScrollTo(given.place);
    EXPECT_EQ(Shown(), given.shown);
}
// In Sizes the top padding puts item 0 at 10, item 1 follows at 10 + 50 + 5 = 65 and item 2 at 65
// + 80 + 5 = 150; item 3 would begin at 455, out of view. In the Round cases a place tells its
// item by the remainder: 1200 is 12 items on, and 12 mod 5 is 2, while -300 counts back from 0 to
// 2 as well. NoSize has a round of length 0, which can't fill a view, so each item stands there
// just once.
INSTANTIATE_TEST_SUITE_P(
    Lists, TableLayoutTest,
    testing::Values(
        Layout{"Short", 2, "", "", {}, 0, "0@0 1@100"}, Layout{"Empty", 0, "", "", {}, 0, ""},
        Layout{"Sizes", 4, "_padding='0 10 0 20' _spacingHeight='5'", "", {50, 80, 300, 20}, 0, "0@10 1@65 2@150"},
        Layout{"Wide", 9, "_isVertical='false' _padding='30 0 0 0'", "", {}, 210, "1@130 2@230 3@330 4@430 5@530"},
        Layout{"Beyond", 5, "visibleRectPadding='0 100 0 100'", "", {}, 0, "0@0 1@100 2@200 3@300 4@400"},
        Layout{"RoundBefore",
               5,
               "_infinityScroll='true'",
               "movement='Unrestricted'",
               {},
               -130,
               "2@-300 3@-200 4@-100 0@0 1@100 2@200"},
        Layout{"RoundAfter",
               5,
               "_infinityScroll='true'",
               "movement='Unrestricted'",
               {},
               1230,
               "2@1200 3@1300 4@1400 0@1500 1@1600 2@1700"},
        Layout{"RoundFew",
               2,
               "_infinityScroll='true'",
               "movement='Unrestricted'",
               {},
               0,
               "1@-100 0@0 1@100 0@200 1@300 0@400"},
        Layout{"NoSize", 3, "_infinityScroll='true'", "movement='Unrestricted'", {0, 0, 0}, 0, "0@0 1@0 2@0"}),
    [](const auto& info) { return info.param.name; });

TEST_F(TableViewTest, HidesCellsBeyondTheEnds) {
    MakeList(6);
    ScrollTo(200);
    EXPECT_EQ(Shown(), "1@100 2@200 3@300 4@400 5@500");
    ScrollTo(350);
    EXPECT_EQ(Shown(), "3@300 4@400 5@500");
    // The content is 600 long, so nothing is left in sight here. The next steps check that the
    // cells find their way back from having no neighbour to go by, from either end.
    ScrollTo(2000);
    EXPECT_EQ(Shown(), "");
    ScrollTo(150);
    EXPECT_EQ(Shown(), "1@100 2@200 3@300 4@400 5@500");
    ScrollTo(-1000);
    ScrollTo(0);
    EXPECT_EQ(Shown(), "0@0 1@100 2@200 3@300 4@400");
}

TEST_F(TableViewTest, RefreshesInPlace) {
    MakeList(50);
    Frames(1);
    ScrollTo(1000);
    Ref<TableCell> first = list->Cells().front();
    Said();
    // Thirteen rows allow a scroll of 900 at most, so the list moves back from 1000. The two cells
    // past the new end are given up, last one first, and the other four are filled again where
    // they are.
    list->LoadData(Numbers(13));
    EXPECT_EQ(Shown(), "9@900 10@1000 11@1100 12@1200");
    EXPECT_TRUE(first);
    EXPECT_EQ(Said(), "-14 -13 +9 +10 +11 +12 ");
    list->RefreshContentList();
    list->RefreshContent(11);
    // RefreshContentList goes through all four cells, RefreshContent through the one that shows
    // 11. Both keep the cell's number and so say "=" and not "+".
    EXPECT_EQ(Said(), "=9 =10 =11 =12 =11 ");
    list->SelectContent(10);
    EXPECT_TRUE(list->Cells()[1].As<NumberCell>()->isSelected);
    EXPECT_FALSE(first.As<NumberCell>()->isSelected);

    list->DestroyCell();
    EXPECT_EQ(Shown(), "");
    list->ResetScrollPosition();
    EXPECT_EQ(Shown(), "0@0 1@100 2@200 3@300 4@400");
    list->LoadData({});
    // Cells are let go from the last to the first, both by DestroyCell and by loading no data.
    EXPECT_EQ(Said(), "-12 -11 -10 -9 +0 +1 +2 +3 +4 -4 -3 -2 -1 -0 ");
    EXPECT_EQ(list->CachedScrollRect().Content()->Size().y, 0);
}

TEST_F(TableViewTest, JumpsAfterARefreshWithoutMakingCells) {
    MakeList(10000);
    ScrollTo(500000);
    // No frame passes between the reset, the load and the next jump, so the six cells of the first
    // jump have to serve for all of it.
    list->ResetScrollPosition();
    list->LoadData(Numbers(10000));
    ScrollTo(400000);
    EXPECT_EQ(Shown(), "3999@399900 4000@400000 4001@400100 4002@400200 4003@400300 4004@400400");
    EXPECT_EQ(list->Cells().size(), 6u);
}

TEST_F(TableViewTest, FollowsContentThatComesBackWithinAFrame) {
    MakeList(50);
    ScrollTo(1000);
    // The reset places cells at the start, then the content returns to 1000 before a frame has
    // passed. Comparing only with the place of the last frame would find no change and leave the
    // cells at the top.
    list->ResetScrollPosition();
    ScrollTo(1000);
    EXPECT_EQ(Shown(), "9@900 10@1000 11@1100 12@1200 13@1300 14@1400");
}

TEST_F(TableViewTest, RefreshesWithoutEndsWhereverItIs) {
    MakeList(100, "_infinityScroll='true' _spacingHeight='20'", "movement='Unrestricted'");
    // An item and its gap take 120, so the fifth one ends at 580 and a round of five is 600 long.
    // The first item to be seen from 590 is therefore 0, at 600.
    ScrollTo(590); // the gap behind the fifth item
    list->LoadData(Numbers(5));
    EXPECT_EQ(Shown(), "0@600 1@720 2@840 3@960");
    // This is 30 into a later round. The reload drops the 60 whole rounds and shows the same items
    // from 0 on.
    ScrollTo(60 * 600 + 30);
    list->LoadData(Numbers(5));
    EXPECT_EQ(Shown(), "0@0 1@120 2@240 3@360");
}

TEST_F(TableViewTest, KeepsACellThatIsLargerThanTheView) {
    MakeList(3);
    list->sizes = {100, 1500, 100};
    ScrollTo(500);
    list->LoadData(Numbers(3));
    // Item 1 reaches from 100 to 1600 and the view from 500 to 900, so neither end of the cell is
    // in sight. Testing the ends alone would drop it.
    EXPECT_EQ(Shown(), "1@100");
}

TEST_F(TableViewTest, MovesTheOnlyCell) {
    MakeList(4);
    // The items begin at 0, 500, 950 and 1550, each longer than the view. At 1000 and at 50 a
    // single one covers it, so no neighbour remains from which a new place could be counted.
    list->sizes = {500, 450, 600, 480};
    list->LoadData(Numbers(4));
    EXPECT_EQ(Shown(), "0@0");
    ScrollTo(1000);
    EXPECT_EQ(Shown(), "2@950");
    ScrollTo(50);
    EXPECT_EQ(Shown(), "0@0");
}

TEST_F(TableViewTest, BringsAnItemToItsPlace) {
    using enum TableView::SortingCellType;
    struct Case {
        TableView::SortingCellType type;
        int item;
        float scrolled;
    };
    // Item 5 reaches from 550 to 650. Start takes its beginning to the top, End its end to the
    // bottom (650 - 400), Middle its beginning to the middle (550 - 200) and Middle_ItemCenter its
    // centre there (600 - 200). Results are kept between 0 and 2050 - 400 = 1650, also for 77,
    // which the list doesn't have.
    MakeList(20, "_padding='0 50 0 0'");
    for (const Case& each : {Case{Start, 5, 550},
                             {Middle, 5, 350},
                             {End, 5, 250},
                             {Middle_ItemCenter, 5, 400},
                             {Start, 19, 1650},
                             {End, 0, 0},
                             {None, 5, 0},
                             {Start, 77, 1650}}) {
        list->SortingCell(each.type, each.item);
        EXPECT_NEAR(Scrolled(), each.scrolled, 0.01f) << each.item;
    }
    list->LoadData({1, 2});
    list->SortingCell(End, 2);
    EXPECT_EQ(Shown(), "1@50 2@150") << "nothing to scroll";
}

TEST_F(TableViewTest, AutomaticMovementPinsAnItem) {
    MakeList(20, "_isAutoMove='true' _sortingType='Start'");
    list->SetSelectItemIndex(7);
    // Item 7 begins at 700, and the list goes back there from wherever it was scrolled to. With -1
    // nothing is pinned and a scroll lasts.
    for (float place : {0.0f, 100.0f, 1200.0f}) {
        ScrollTo(place);
        Frames(1);
        EXPECT_NEAR(Scrolled(), 700, 0.01f);
    }
    list->SetSelectItemIndex(-1);
    ScrollTo(100);
    Frames(2);
    EXPECT_EQ(Scrolled(), 100);
}

TEST_F(TableViewTest, LayersStandInTheOrderOfTheCells) {
    Make(R"(<Rect name="list" size="400 400"><ScrollView content="content" horizontal="false" inertia="false"/>
        <NumberList _useLayer="true" _layerBase="layer" _cellBase="cell" _spacingHeight="0"/>
        <Rect name="content" anchor="wide top"><Rect name="layer" anchor="wide top"/><Rect name="cell" anchor="wide top"><NumberCell/></Rect></Rect></Rect>)");
    list = &Get<NumberList>("list");
    auto layers = [] {
        std::string text;
        // Goes by the order of the children, since that's the order in which they are drawn.
        for (SceneObject* layer : At("list/content").Children())
            for (const Ref<NumberCell>& cell : layer->GetComponentsInChildren<NumberCell>())
                text += std::to_string(cell->shown);
        return text;
    };
    list->LoadData(Numbers(9));
    EXPECT_EQ(layers(), "01234");
    ScrollTo(250);
    EXPECT_EQ(layers(), "23456");
    list->DestroyCell();
    list->LoadData(Numbers(9));
    Frames(1);
    EXPECT_EQ(layers(), "23456");
    // The two templates and a layer for each of five cells. DestroyCell and the reload must not
    // add more.
    EXPECT_EQ(At("list/content").Children().size(), 2u + 5u) << "layers are used again";
}

TEST_F(TableViewTest, FoldsOutAndIn) {
    MakeList(3);
    // Each call switches one index, so the second call for 1 folds it in again and only 2 is left.
    list->Foldoutindex(1);
    list->Foldoutindex(2);
    list->Foldoutindex(1);
    EXPECT_EQ(list->FoldoutUIIndexList(), std::vector<int>{2});
}

// Pages as wide as the view, turned by fingers and commands.
class TableSnapTest : public TableViewTest {
protected:
    // Sizes and callbacks are set while the list is empty, so that they are in place when the
    // pages load. "go" is heard when a turn begins, and the page's number when it's reached.
    void MakePages(int count, const std::string& fields = "", const std::string& scrolling = "") {
        MakeList(0, "_isVertical='false' _isSnap='true' " + fields, scrolling);
        list->sizes.assign(count, 400);
        list->Snap().SetEventCallback(
            Action<void()>::WithoutOwner([this] { Hear("go"); }),
            Action<void(int)>::WithoutOwner([this](int page) { Hear(std::to_string(page)); }));
        list->LoadData(Numbers(count));
    }
    int PageAfter(float seconds) {
        // A frame lasts 0.02 seconds, so 0.2 seconds are 10 frames; the cast drops any part of a
        // frame.
        Frames(static_cast<int>(seconds * 50));
        return list->Snap().CurrentTableDataIndex();
    }
};

TEST_F(TableSnapTest, FingersTurnPages) {
    MakePages(5);
    struct Case {
        float way;
        int frames, page;
    };
    // Each drag goes on from the page that the one before has reached. A quick one turns the page
    // after 60 but not after 20; a slow one has to pass somewhere between 150 and 250 of the 400,
    // or the page falls back. The last drag finds no page before 0.
    for (const Case& each : {Case{-60, 5, 1},
                             {-20, 5, 1},
                             {-300, 20, 2},
                             {60, 5, 1},
                             {-150, 40, 1},
                             {-250, 40, 2},
                             {250, 40, 1},
                             {60, 5, 0},
                             {60, 5, 0}}) {
        Drag(Place("list"), {each.way, 0}, each.frames);
        EXPECT_EQ(PageAfter(2.1f), each.page) << each.way << " in " << each.frames << " frames";
        EXPECT_NEAR(Scrolled(), each.page * 400, 0.1f);
    }
}

TEST_F(TableSnapTest, CommandsTurnPages) {
    struct Case {
        const char *fields, *scrolling;
        int from;
        void (TableViewSnap::*command)();
        int page;
        const char* heard;
    };
    constexpr auto next = &TableViewSnap::NextTableData, previous = &TableViewSnap::PreviousTableData;
    const char* endless = "_infinityScroll='true'";
    // At either end a plain list says "go" but reaches no new page. A circle says "go" twice,
    // while an endless list simply turns on.
    for (const Case& each : {Case{"", "", 1, next, 2, "go 2"},
                             {"", "", 4, next, 4, "go"},
                             {"", "", 0, previous, 0, "go"},
                             {"_snapOption_Circle='true'", "", 4, next, 0, "go go 0"},
                             {"_snapOption_Circle='true'", "", 0, previous, 4, "go go 4"},
                             {endless, "movement='Unrestricted'", 4, next, 0, "go 0"},
                             {endless, "movement='Unrestricted'", 0, previous, 4, "go 4"}}) {
        MakePages(5, each.fields, each.scrolling);
        list->Snap().SelectTableData(each.from);
        ASSERT_EQ(PageAfter(2.1f), each.from);
        // Forgets the turn to the starting page, so that only the command is heard.
        TakeHeard();
        (list->Snap().*each.command)();
        EXPECT_EQ(PageAfter(2.1f), each.page);
        EXPECT_EQ(TakeHeard(), each.heard);
        // Turning on from page 4 of an endless list leads to 2000, a whole round too far, so the
        // scroll must have been brought back to 0.
        EXPECT_NEAR(Scrolled(), each.page * 400, 0.1f) << "where a refresh would show it";
        DestroyNow(At("list").Parent());
    }
}

TEST_F(TableSnapTest, TheWheelTurnsPages) {
    MakePages(5);
    // The pointer has to be over the list for the wheel to reach it.
    Touch(Kind::TouchMove, Place("list"));
    auto turn = [](float lines) {
        Input::Feed({.kind = Kind::Scroll, .position = {0, lines}});
        Frames(1);
    };
    // A whole line turns one page. Half lines add up: the first leaves the page at 1, the second
    // completes the line and turns to 2.
    for (auto [lines, page] : {std::pair{-1.0f, 1}, {-1.0f, 2}, {1.0f, 1}, {-0.5f, 1}, {-0.5f, 2}}) {
        turn(lines);
        EXPECT_EQ(PageAfter(2.1f), page);
        EXPECT_NEAR(Scrolled(), page * 400, 0.1f);
    }
}

TEST_F(TableSnapTest, PagesMayLieApart) {
    MakePages(5, "_spacingWidth='16' _padding='4 0 24 0'");
    for (int page : {3, 1}) {
        list->Snap().SelectTableData(page);
        EXPECT_EQ(PageAfter(2.1f), page);
        // Page 3 begins at 4 + 3 * 416 = 1252; scrolling to 1248 leaves the same 4 in front of it
        // as page 0 has.
        EXPECT_NEAR(Scrolled(), page * 416, 0.1f) << "as far from the edge as the first one";
    }
}

TEST_F(TableSnapTest, ARefreshLeavesNoPageHalfTurned) {
    MakePages(5);
    for (int count : {5, 3}) {
        list->Snap().SelectTableData(2);
        // The page is still turning after 0.2 seconds when the data is loaded. The turn must end
        // at 800 and be told once, with no second "go".
        PageAfter(0.2f);
        TakeHeard();
        list->LoadData(Numbers(count));
        EXPECT_EQ(PageAfter(2.1f), 2);
        EXPECT_EQ(TakeHeard(), "2");
        EXPECT_NEAR(Scrolled(), 800, 0.1f);
        list->Snap().SelectTableData(1);
        PageAfter(2.1f);
    }
}

TEST_F(TableSnapTest, StaysWhereThereIsNothingToTurn) {
    for (int count : {0, 1}) {
        MakePages(count);
        list->Snap().NextTableData();
        list->Snap().SelectTableData(3);
        // No pages give -1 and a single page gives 0. Neither a turn nor a page that doesn't exist
        // moves the content.
        EXPECT_EQ(PageAfter(2.1f), count - 1);
        EXPECT_EQ(Scrolled(), 0);
        DestroyNow(At("list").Parent());
    }
}

} // namespace
