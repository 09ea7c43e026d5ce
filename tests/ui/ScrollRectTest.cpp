/*
 * Checks how scrolling widgets share and report a finger's drags. The tests build lists from
 * templates, send touches through Drag or step by step through Touch, and then read how far the
 * content has moved with Scrolled or what the callbacks have told. Two of them nest a sideways row
 * in an upright list, where the direction of the first move decides which one scrolls. The last
 * has no touches and changes the content's size instead.
 */
#include "client/ui/widgets/CommonScrollRect.h"
#include "client/ui/widgets/CommonScrollRectEx.h"
#include "client/ui/widgets/DragCheck.h"
#include "client/ui/widgets/ScrollCheck.h"
#include "tests/engine/WidgetTest.h"

namespace {

class ScrollRectTest : public WidgetTest {
protected:
    static Vector2 Scrolled(const std::string& content) { return At(content).GetRect().AnchoredPosition(); }
};

// A row of songs inside a page: whichever way the finger goes first moves, to the end.
TEST_F(ScrollRectTest, InnerListsHandOnDragsAcrossThem) {
    Make(
        R"(<Rect name="page" size="600 600"><Image/><ScrollView content="rows" horizontal="false" inertia="false" movement="Clamped"/>
        <Rect name="rows" anchor="wide top" size="0 1200">
            <Rect name="songs" anchor="wide top" size="0 200"><Image/><CommonScrollRectEx content="row" vertical="false" inertia="false" movement="Clamped"/>
                <Rect name="row" anchor="left tall" size="1500 0"/></Rect></Rect></Rect>)");
    Vector2 place = Place("page/rows/songs");
    // Goes further sideways than up, so the row takes the whole drag and the page does not move,
    // not even by the 40. Without inertia the content stops where the finger leaves it.
    Drag(place, {-100, 40});
    EXPECT_EQ(Scrolled("page/rows"), Vector2(0, 0));
    EXPECT_NEAR(Scrolled("page/rows/songs/row").x, -100, 15);

    float before = Scrolled("page/rows/songs/row").x;
    Touch(Kind::TouchDown, place);
    // The first step goes straight up, which gives the drag to the page. The 200 sideways in the
    // last step come too late to move the row.
    for (Vector2 way : {Vector2{0, 20}, {0, 100}, {-200, 100}}) Touch(Kind::TouchMove, place + way);
    Touch(Kind::TouchUp, place + Vector2{-200, 100});
    EXPECT_EQ(Scrolled("page/rows/songs/row").x, before);
    EXPECT_NEAR(Scrolled("page/rows").y, 100, 25);
}

TEST_F(ScrollRectTest, ListsFollowTheFingerWhenItsRowHasLeftThem) {
    Make(
        R"(<Rect name="list" size="600 600"><Image/><ScrollView content="rows" horizontal="false" inertia="false" movement="Clamped"/>
        <Rect name="rows" anchor="wide top" size="0 1800">
            <Rect name="row" anchor="wide top" size="0 200"><Image/><CommonScrollRectEx content="gifts" vertical="false"/>
                <Rect name="gifts" anchor="left tall" size="1500 0"/></Rect></Rect></Rect>)");
    const Vector2 place = Place("list/rows/row");
    Touch(Kind::TouchDown, place);
    for (float way : {20, 100}) Touch(Kind::TouchMove, place + Vector2{0, way});
    // The finger went down on this row, which hands the upright drag on to the list. Switching the
    // row off in the middle must not cut the list off from the finger.
    At("list/rows/row").SetActive(false);
    Touch(Kind::TouchMove, place + Vector2{0, 200});
    EXPECT_NEAR(Scrolled("list/rows").y, 200, 25);
    Touch(Kind::TouchUp, place + Vector2{0, 200});
    // A fresh drag of 50 on top of the 200 reaches about 250. It starts on the list, as the row is
    // switched off.
    Drag(Place("list"), {0, 50});
    EXPECT_NEAR(Scrolled("list/rows").y, 250, 40) << "it was let go";
}

TEST_F(ScrollRectTest, TellsOfItsDrags) {
    Make(
        R"(<Rect name="list" size="400 400"><Image/><CommonScrollRect content="rows"/><Rect name="rows" size="400 900"/></Rect>)");
    auto& list = Get<CommonScrollRect>("list");
    auto hear = [&](const char* what) { return Action<void()>::WithoutOwner([=, this] { Hear(what); }); };
    list._onBeginDragCallback.Add(hear("begin"));
    list._onEndDragCallback.Add(hear("end"));
    // Measures from where the finger went down to where it is at the end, so a drag of 50 upwards
    // gives 50. It is called after the end callbacks.
    list._onEndDragAction = Action<void(PointerEventData&)>::WithoutOwner(
        [&](PointerEventData& data) { Hear(std::to_string(std::lround(data.position.y - data.pressPosition.y))); });
    Drag(Place("list"), {0, 50});
    EXPECT_EQ(TakeHeard(), "begin end 50");
}

TEST_F(ScrollRectTest, MeasuresDragsFromOneEventToTheNext) {
    // The screen's size outlives the test's objects, so it is put back at the end.
    Screen::SetSize(2560, 1440);
    Make("<Rect name='avatar' size='400 400'><Image/><DragCheck/></Rect>");
    auto& check = Get<DragCheck>("avatar");
    float rate = 0, length = 0;
    check.RateCallback = Action<void(float)>::WithoutOwner([&](float way) { rate += way; });
    check.PosCallback = Action<void(float)>::WithoutOwner([&](float way) { length += way; });
    check.DragdoneCallback = Action<void()>::WithoutOwner([&] { Hear("done"); });
    // Three steps of -50 each. The callbacks get the way since the last event, not since the
    // start, so the test adds up the parts: the two steps after the first make -0.5 and -1.
    Drag(Place("avatar"), {-150, 80}, 3);
    EXPECT_FLOAT_EQ(rate, -0.5f) << "the first 50 pixels made it a drag";
    EXPECT_FLOAT_EQ(length, -1);
    EXPECT_EQ(TakeHeard(), "done");
    Screen::Reset();
}

TEST_F(ScrollRectTest, ContentThatFitsStaysWhereItIs) {
    Make(
        R"(<Rect name="list" size="400 400"><Image/><ScrollView content="rows"/><ScrollCheck _scrollRect="." _offset="50"/><Rect name="rows" size="400 340"/></Rect>)");
    Frames(1);
    // The offset of 50 counts as part of the content: 340 + 50 = 390 fits into 400, so the list
    // does not scroll. With 360 it is 410, and scrolling is switched on.
    EXPECT_FALSE(Get<ScrollView>("list").IsVertical());
    At("list/rows").GetRect().SetSizeDelta({400, 360});
    Frames(1);
    EXPECT_TRUE(Get<ScrollView>("list").IsVertical());
}

} // namespace
