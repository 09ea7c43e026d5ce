#include "engine/scene/SceneWorld.h"
#include "engine/ui/LayoutElement.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/TextLabel.h"
#include "tests/MakeObject.h"

#include <gtest/gtest.h>

namespace {

class LayoutTest : public testing::Test {
protected:
    void TearDown() override { SceneWorld::Instance().Clear(); }
    // Where everything with a short name stands: "a 0 10 100x20", from the upper left corner of the root, y down.
    static std::string Places(const SceneObject& root) {
        std::string places;
        auto collect = [&](auto& self, const SceneObject& object) -> void {
            if (object.Name().size() == 1) {
                Vector3 corner =
                    root.GetRect().ToLocal(object.GetRect().WorldCorners()[1]) - root.GetRect().LocalCorners()[1];
                Vector2 size = object.GetRect().Size();
                auto number = [](float value) { return std::to_string(std::lround(value)); };
                places += (places.empty() ? "" : ", ") + object.Name() + " " + number(corner.x) + " " +
                          number(-corner.y) + " " + number(size.x) + "x" + number(size.y);
            }
            for (const SceneObject* child : object.Children()) self(self, *child);
        };
        collect(collect, root);
        return places;
    }
};

TEST_F(LayoutTest, GroupsPlaceTheirChildren) {
    const std::pair<const char*, const char*> cases[] = {
        // One after the other, with space around and between them, as large as they are.
        {R"(<HorizontalLayout padding="10 20 0 0" spacing="5"/><Rect name="a" size="50 30"/><Rect name="b" size="20 60"/>)",
         "a 10 20 50x30, b 65 20 20x60"},
        {R"(<VerticalLayout spacing="5"/><Rect name="a" size="50 30" pivot="0 1"/><Rect name="b" size="20 60"/>)",
         "a 0 0 50x30, b 0 35 20x60"},
        // Aligned together on the main axis, each for itself across.
        {R"(<HorizontalLayout alignment="LowerRight"/><Rect name="a" size="50 30"/><Rect name="b" size="20 60"/>)",
         "a 230 170 50x30, b 280 140 20x60"},
        // Children that share the room; one that wants more of it.
        {R"(<HorizontalLayout childWidth="Fill" childHeight="Fill" spacing="30"/><Rect name="a"/><Rect name="b"/>
            <Rect name="c" LayoutElement.flexibleWidth="2"/>)",
         "a 0 0 60x200, b 90 0 60x200, c 180 0 120x200"},
        // What is asked for, and the rest for the flexible one.
        {R"(<HorizontalLayout childWidth="Preferred"/><Rect name="a" size="40 40"/>
            <Rect name="b" LayoutElement.preferredWidth="50" LayoutElement.flexibleWidth="1"/>
            <Rect name="c" LayoutElement.preferredWidth="60"/>)",
         "a 0 0 40x40, b 40 0 200x100, c 240 0 60x100"},
        // Too little room: everything shrinks as far as it can.
        {R"(<HorizontalLayout childWidth="Preferred"/><Rect name="a" LayoutElement.preferredWidth="200"/>
            <Rect name="b" LayoutElement.minWidth="150" LayoutElement.preferredWidth="250"/>)",
         "a 0 0 100x100, b 100 0 200x100"},
        // A row of children that only fill it keeps the height that it was given.
        {R"(<VerticalLayout childWidth="Fill" childHeight="Preferred"/><Rect name="a" size="0 40">
            <HorizontalLayout childWidth="Fill" childHeight="Fill"/><Rect name="b"/><Rect name="c"/></Rect>)",
         "a 0 0 300x40, b 0 0 150x40, c 150 0 150x40"},
        // Inactive and ignoring ones are left out.
        {R"(<VerticalLayout/><Rect name="a" size="9 9" active="false"/><Rect name="b" size="9 9" position="5 5"
            LayoutElement.ignoresLayout="true"/><Rect name="c" size="9 9"/>)",
         "a 146 96 9x9, b 151 91 9x9, c 0 0 9x9"},
        {R"(<GridLayout cellSize="90 40" spacing="10 5"/><Rect name="a"/><Rect name="b"/><Rect name="c"/><Rect name="d"/>)",
         "a 0 0 90x40, b 100 0 90x40, c 200 0 90x40, d 0 45 90x40"},
        {R"(<GridLayout cellSize="50 50" columns="2" alignment="UpperRight"/><Rect name="a"/><Rect name="b"/><Rect name="c"/>)",
         "a 200 0 50x50, b 250 0 50x50, c 200 50 50x50"},
        // A group that fits itself to its children, in a group that does the same.
        {R"(<VerticalLayout padding="1 1 1 1"/><Rect name="a" size="10 10"><HorizontalLayout spacing="2"/>
            <ContentFitter fitsWidth="true" fitsHeight="true"/><Rect name="b" size="30 20"/><Rect name="c" size="30 40"/></Rect>
            <Rect name="d" size="5 5"/>)",
         "a 1 1 62x40, b 1 1 30x20, c 33 1 30x40, d 1 41 5x5"},
    };
    for (const auto& [content, places] : cases) {
        SceneObject& root = MakeObject(std::string("<Rect name='root' size='300 200'>") + content + "</Rect>");
        Layouts::Refresh(root);
        EXPECT_EQ(Places(root), places) << content;
        uint32_t changes = root.ChangeCount();
        Layouts::Refresh(root);
        EXPECT_EQ(root.ChangeCount(), changes) << "a second look finds nothing to do: " << content;
    }
}

// A text in a bubble in a list that is as high as its rows: all heights follow from one width, in one go.
TEST_F(LayoutTest, TextsSettleInOneGo) {
    SceneObject& root = MakeObject(R"(
        <Rect name="root" size="300 200">
            <Rect name="list" anchor="wide top" size="0 10">
                <VerticalLayout childWidth="Fill" childHeight="Preferred" spacing="10"/><ContentFitter fitsHeight="true"/>
                <Rect name="bubble">
                    <VerticalLayout childWidth="Fill" childHeight="Preferred" padding="20 5 20 5"/>
                    <Rect name="text" TextLabel.fontSize="20"/>
                </Rect>
                <Rect name="end" size="10 30"/>
            </Rect>
        </Rect>)");
    Ref<TextLabel> label = root.GetComponentInChildren<TextLabel>();
    RectTransform &list = root.Find("list")->GetRect(), &bubble = root.Find("list/bubble")->GetRect();
    float height = 0;
    for (const char* text :
         {"", "One line", "Many more words than a single line of this narrow bubble could ever hold"}) {
        label->SetText(text);
        Layouts::Refresh(root);
        EXPECT_EQ(label->GetRect().Size().x, 260);
        EXPECT_FLOAT_EQ(bubble.Size().y, label->PreferredHeight() + 10);
        EXPECT_FLOAT_EQ(list.Size().y, bubble.Size().y + 40);
        height = list.Size().y;
    }
    EXPECT_GT(height, 3 * 20) << "several lines";
    // Narrower, it becomes higher, without any change of its own.
    root.GetRect().SetWidth(200);
    Layouts::Refresh(root);
    EXPECT_GT(list.Size().y, height);
}

} // namespace
