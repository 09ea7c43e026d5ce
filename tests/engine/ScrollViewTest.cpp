/*
 * Drives scroll views with touches, wheel events, tweens and direct calls, and checks where the
 * content goes and what is reported. MakeView builds a view whose reports are noted as text with
 * two decimals. The helpers of WidgetTest send the touches and pass the frames, and TakeHeard
 * hands over the reports since it was last asked. The last part nests views in each other and
 * checks which of them takes a drag or a turn of the wheel.
 */
#include "engine/ui/ScrollView.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Image.h"
#include "tests/engine/WidgetTest.h"

namespace {

class ScrollViewTest : public WidgetTest {
protected:
    // The view is 200 by 300, its content 200 by 1300: a position of 0.1 is 100 units.
    ScrollView& MakeView(const std::string& fields = "") {
        Make("<Rect name='view' size='200 300'><Image/><ScrollView content='content' horizontal='false' " + fields +
             "/><Rect name='content' anchor='wide top' size='0 1300'/></Rect>");
        view = &Get<ScrollView>("view");
        // Reports the vertical position, which is 1 at the top and 0 at the end of the content.
        view->onValueChanged.Add(Action<void(Vector2)>::WithoutOwner([this](Vector2 position) {
            char text[16];
            std::snprintf(text, sizeof text, "%.2f", position.y);
            Hear(text);
        }));
        return *view;
    }
    // Grows as the content moves up, from 0 at the top to 1300 - 300 = 1000 at the end.
    float Y() const { return view->Content()->AnchoredPosition().y; }
    Ref<ScrollView> view;
};

TEST_F(ScrollViewTest, FollowsTheFingerAndGlidesOn) {
    MakeView();
    EXPECT_EQ(view->VerticalNormalizedPosition(), 1);
    // Five steps of 20 units, of which the first is used up by starting the drag: 4 * 20 = 80.
    // Each step changes the position by 20 / 1000 = 0.02.
    Drag(Place("view"), {30, 100}, 5, /*holds=*/true);
    EXPECT_NEAR(Y(), 80, 0.1f) << "the first step only told that it is a drag";
    EXPECT_EQ(TakeHeard(), "0.98 0.96 0.94 0.92");
    EXPECT_EQ(view->Content()->AnchoredPosition().x, 0);
    // It keeps the speed of the finger, and loses it little by little.
    Touch(Kind::TouchUp, Place("view") + Vector2{30, 100});
    float speed = view->Velocity().y;
    EXPECT_TRUE(speed > 500 && speed < 1000) << speed;
    Frames(50);
    // Fifty frames are one second, as the tween below shows, which needs two frames for 0.04
    // seconds. In that time the speed falls to 13.5 percent, for example from 800 to 108.
    EXPECT_NEAR(view->Velocity().y, speed * 0.135f, 1);
    EXPECT_GT(Y(), 300);
    Touch(Kind::TouchDown, Place("view"));
    float stopped = Y();
    Frames(10);
    EXPECT_EQ(Y(), stopped) << "a finger holds it";
    Touch(Kind::TouchUp, Place("view"));

    // A finger that rests before it lets go throws nothing.
    Drag(Place("view"), {0, -50}, 5, /*holds=*/true);
    // The finger stays down while the speed measured from its movement dies away.
    Frames(40);
    Touch(Kind::TouchUp, Place("view") - Vector2{0, 50});
    stopped = Y();
    Frames(10);
    EXPECT_NEAR(Y(), stopped, 0.5f);
}

TEST_F(ScrollViewTest, EndsAreElasticOrFirm) {
    struct Case {
        const char* fields;
        float pulled, left;
    };
    // The finger pulls 200 units in 20 steps, and 190 of them count after the first. Unrestricted
    // content follows all the way, elastic content gives way by about 72 and returns, and clamped
    // content doesn't move.
    for (const Case& each :
         {Case{"", -72, 0}, {"movement='Clamped'", 0, 0}, {"movement='Unrestricted' inertia='false'", -190, -190}}) {
        MakeView(each.fields);
        Drag(Place("view"), {0, -200}, 20, /*holds=*/true);
        EXPECT_NEAR(Y(), each.pulled, 1) << each.fields;
        Touch(Kind::TouchUp, Place("view") - Vector2{0, 200});
        Frames(60);
        EXPECT_NEAR(Y(), each.left, 0.01f) << each.fields;
        // Thrown against the other end.
        view->SetVerticalNormalizedPosition(0.05f);
        // The content is 50 units from its end and fast enough to pass it, so it has to come to
        // rest exactly there. Unrestricted content has no end to stop at.
        view->SetVelocity({0, 2000});
        if (view->GetMovement() != ScrollView::Movement::Unrestricted) {
            Frames(100);
            EXPECT_EQ(view->VerticalNormalizedPosition(), 0) << each.fields;
        }
        // Lets the last change be reported, so that whatever is heard after it would come from a
        // view that doesn't rest.
        Frames(1);
        TakeHeard();
        Frames(10);
        EXPECT_EQ(TakeHeard(), "") << "it rests";
        // The next case makes its own view under the same name, so this one has to go first.
        DestroyNow(Scenes::Find("canvas"));
    }
}

TEST_F(ScrollViewTest, ReportsWhoeverMovesTheContent) {
    MakeView();
    Frames(1);
    TakeHeard();
    view->SetVerticalNormalizedPosition(0.5f);
    view->SetVerticalNormalizedPosition(0.4f);
    EXPECT_EQ(TakeHeard(), "");
    Frames(3);
    EXPECT_EQ(TakeHeard(), "0.40") << "once in a frame";
    Tween::AnchoredMove(*view->Content(), {Vector2{0, 500}, Vector2{0, 600}}, 0.04f);
    Frames(5);
    // The tween is at 550 and then at 600, which is 1 - 550 / 1000 = 0.45 and 0.40. The frames
    // after it add nothing.
    EXPECT_EQ(TakeHeard(), "0.45 0.40");
    // The content can now move by 800 - 300 = 500 units but stands at 600, so it is 100 past its
    // end.
    view->Content()->SetHeight(800);
    Frames(60);
    EXPECT_EQ(view->VerticalNormalizedPosition(), 0) << "a shorter content comes back to its end";
    EXPECT_TRUE(TakeHeard().ends_with(" 0.00"));
}

// A list that hands what it doesn't scroll itself to the page around it.
class RoutedView : public ScrollView {
    COMPONENT(RoutedView, ScrollView)
public:
    void OnInitializePotentialDrag(PointerEventData& data) override {
        // Which view will take the drag isn't known yet, so both are prepared for it.
        EventSystem::SendToAncestors(GetObject(), &IInitializePotentialDragHandler::OnInitializePotentialDrag, data);
        ScrollView::OnInitializePotentialDrag(data);
    }
    void OnBeginDrag(PointerEventData& data) override {
        // Decided once for the whole drag, so that one view gets its beginning, all its steps and
        // its end. A drag of equal parts stays with this list.
        _isRouted = std::abs(data.delta.y) > std::abs(data.delta.x);
        Pass(&IBeginDragHandler::OnBeginDrag, data, [&] { ScrollView::OnBeginDrag(data); });
    }
    void OnDrag(PointerEventData& data) override {
        Pass(&IDragHandler::OnDrag, data, [&] { ScrollView::OnDrag(data); });
    }
    void OnEndDrag(PointerEventData& data) override {
        Pass(&IEndDragHandler::OnEndDrag, data, [&] { ScrollView::OnEndDrag(data); });
    }

private:
    // The own handling comes as a lambda that names the base class. Calling through the pointer to
    // the member would lead back to the override here.
    template <class Event, class F> void Pass(Event event, PointerEventData& data, F own) {
        if (_isRouted)
            EventSystem::SendToAncestors(GetObject(), event, data);
        else
            own();
    }
    bool _isRouted = false;
};
DESCRIBE(RoutedView)

TEST_F(ScrollViewTest, DragsCanBeRoutedToAViewAround) {
    Make(
        R"(<Rect name="page" size="400 400"><Image/><ScrollView content="column" horizontal="false" movement="Clamped"/>
        <Rect name="column" anchor="wide top" size="0 1000">
            <Rect name="list" anchor="wide top" size="0 300"><Image/><RoutedView content="row" vertical="false"/>
                <Rect name="row" anchor="left tall" size="1000 0"/></Rect></Rect></Rect>)");
    auto position = [](const char* path) {
        Vector2 place = At(path).GetRect().AnchoredPosition();
        return Vector2{std::round(place.x), std::round(place.y)};
    };
    Vector2 finger = Place("page/column/list");
    Drag(finger, {-100, 40}, 2, /*holds=*/true);
    // The first of the two steps starts the drag and the second moves the row by -50. The 20 units
    // upwards in that step are dropped.
    EXPECT_EQ(position("page/column/list/row"), Vector2(-50, 0));
    Touch(Kind::TouchUp, finger);
    Drag(finger, {-40, 100}, 2, /*holds=*/true);
    // This drag goes mostly upwards, so the page takes it and its column moves by the 50 of the
    // second step.
    EXPECT_EQ(position("page/column"), Vector2(0, 50));
    Touch(Kind::TouchUp, finger);
    Frames(100);
    EXPECT_GT(position("page/column").y, 60) << "it glides on";
}

TEST_F(ScrollViewTest, AStripLeavesTheWheelToItsList) {
    // A content of 900 can scroll in a view of 300, so a downward turn belongs to the list. One of
    // 200 fits in, so the strip may use the turn to move sideways.
    for (auto [listHeight, stripMoves] : {std::pair("900", false), {"200", true}}) {
        Make("<Rect name='view' size='200 300'><Image/><ScrollView content='content' horizontal='false'/>"
             "<Rect name='content' anchor='wide top' size='0 " +
             std::string(listHeight) +
             "'><Rect name='strip' size='100 50'><Image/><ScrollView content='row' vertical='false'/>"
             "<Rect name='row' anchor='left tall' size='400 0'/></Rect></Rect></Rect>");
        // The events go straight to the strip, so it is the strip that has to pass on what it
        // leaves.
        PointerEventData down{.delta = {0, -1}}, right{.delta = {-1, 0}};
        ScrollView& strip = Get<ScrollView>("view/content/strip");
        strip.OnScroll(down);
        EXPECT_EQ(strip.Content()->AnchoredPosition().x != 0, stripMoves);
        EXPECT_TRUE(stripMoves || Get<ScrollView>("view").Content()->AnchoredPosition().y != 0);
        const float before = strip.Content()->AnchoredPosition().x;
        // A sideways turn moves the strip in both cases, since the list doesn't scroll that way.
        strip.OnScroll(right);
        EXPECT_NE(strip.Content()->AnchoredPosition().x, before);
    }
}

} // namespace
