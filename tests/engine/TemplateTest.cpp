/*
 * Tests how XML templates become objects: how attributes and child elements fill described fields,
 * how references and event handlers are bound, how included templates are changed, and how errors
 * are told. Shop and Prize are made for this and offer one field or handler of each kind needed.
 * MakeObject reads a text, and the tests look at the resulting tree or at the TemplateError.
 * Included templates come from packages mounted from memory.
 */
#include "engine/content/Content.h"
#include "engine/content/PackageWriter.h"
#include "engine/scene/SceneWorld.h"
#include "engine/scene/TemplateReader.h"
#include "tests/MakeObject.h"

#include <gtest/gtest.h>

namespace {

struct Prize {
    RECORD(Prize)
    int count = 0;
    Ref<SceneObject> place;
};
// Templates reach members by the names listed here.
DESCRIBE(Prize, count, place)

class Shop : public Component {
    COMPONENT(Shop, Component)
public:
    std::string heard;
    const std::vector<Prize>& Prizes() const { return _prizes; }
    const std::vector<Ref<RectTransform>>& Tabs() const { return _tabs; }
    Ref<Shop> neighbour;
    BindableEvent<int> onBuy;
    void OnBuy(int count) { heard += "bought " + std::to_string(count) + ";"; }
    void OnPick(std::string name, float price) { heard += name + ";"; }

private:
    std::vector<Prize> _prizes;
    std::vector<Ref<RectTransform>> _tabs;
};
// Private fields and handlers are listed too, so a template can set _prizes and name Shop.OnBuy. A
// name that isn't listed, such as "price", is an error.
DESCRIBE(Shop, _prizes, _tabs, neighbour, onBuy, OnBuy, OnPick)

class TemplateTest : public testing::Test {
protected:
    // The objects made by a test live in the shared world and would otherwise still be there in
    // the next one.
    void TearDown() override { SceneWorld::Instance().Clear(); }
};

TEST_F(TemplateTest, BindsFieldsReferencesAndHandlers) {
    SceneObject& root = MakeObject(R"xml(
        <Rect name="Root" size="400 300">
            <Shop _tabs="Tabs/*" neighbour="Side" onBuy="Shop.OnBuy; Side:Shop.OnPick(tea, 1.5)">
                <_prizes>
                    <Item count="3" place="Tabs"/>
                    <Item count="4"/>
                </_prizes>
            </Shop>
            <Rect name="Tabs" anchor="wide top" size="0 50" margin="10 0 20 0"><Rect name="One"/><Rect name="Two"/></Rect>
            <Rect name="Side"><Shop/></Rect>
        </Rect>)xml");
    Ref<Shop> shop = root.GetComponent<Shop>();
    ASSERT_EQ(shop->Prizes().size(), 2u);
    EXPECT_EQ(shop->Prizes()[0].count, 3);
    EXPECT_EQ(shop->Prizes()[0].place, root.Find("Tabs"));
    ASSERT_EQ(shop->Tabs().size(), 2u);
    EXPECT_EQ(shop->Tabs()[1]->Name(), "Two");
    // The margins take 10 and 20 off the parent's width: 400 - 30 = 370.
    EXPECT_EQ(root.Find("Tabs")->GetRect().Size(), (Vector2{370, 50}));
    // OnBuy gets the 7 that the event brings, while OnPick gets the arguments written in the
    // template.
    shop->onBuy(7);
    EXPECT_EQ(shop->heard, "bought 7;");
    EXPECT_EQ(shop->neighbour->heard, "tea;");
}

class TeaShop : public Shop {
    COMPONENT(TeaShop, Shop)
};
DESCRIBE(TeaShop)

// What a style or an included template brought along is changed by its name, and components also by that of their base.
TEST_F(TemplateTest, ChangesGivenParts) {
    PackageWriter writer;
    writer.Add("Test/Street.xml",
               "<Rect name='Street'><TeaShop/><Rect name='Row'><Rect name='Corner'><Shop/></Rect></Rect></Rect>");
    auto package = ContentPackage::FromBytes(writer.Finish(), "test");
    Content::Mount(package);
    SceneObject& root = MakeObject(R"(
        <Rect name="Town"><Include template="Test/Street" Row.Corner.neighbour="Town" Corner.Shop.onBuy="Shop.OnBuy" Shop.onBuy="Shop.OnBuy">
            <Shop neighbour="Corner"/></Include><Shop/></Rect>)");
    Content::Unmount(*package);
    // The Shop inside the Include has changed the TeaShop that was there, found by its base's
    // name, instead of adding a second component.
    EXPECT_EQ(root.Children()[0]->GetComponents<Shop>().size(), 1u);
    Ref<Shop> street = root.Find("Street")->GetComponent<Shop>(),
              corner = root.Find("Street/Row/Corner")->GetComponent<Shop>();
    EXPECT_EQ(street->neighbour, corner);
    EXPECT_EQ(corner->neighbour, root.GetComponent<Shop>());
    // Corner's handler is written at the Include, which becomes Street, so "Shop.OnBuy" means
    // Street's shop and not Corner's own.
    corner->onBuy(7); // handlers are looked for from where they are named
    EXPECT_EQ(street->heard, "bought 7;");
}

// A count of zero or less gives an empty string.
std::string Repeated(const std::string& text, int count) {
    std::string all;
    while (count-- > 0) all += text;
    return all;
}

std::string Nested(int levels, const std::string& inside) {
    return Repeated("<Rect name='a'>", levels) + inside + Repeated("</Rect>", levels);
}

TEST_F(TemplateTest, FindsALongPathAmongEqualNamesAtOnce) {
    // If steps of a path may skip levels, 20 equal names fit onto 40 nested ones in about 138
    // thousand million ways. A search that tried them one by one would not come to an end here.
    SceneObject& root = MakeObject("<Rect><Shop neighbour='" + Repeated("a/", 20) + "x'/>" +
                                   Nested(40, "<Rect name='x'><Shop/></Rect>") + "</Rect>");
    EXPECT_EQ(root.GetComponent<Shop>()->neighbour->Name(), "x");
}

TEST_F(TemplateTest, ItemsReplaceWhatAnAttributeHasSaid) {
    SceneObject& root = MakeObject("<Rect><Shop _tabs='One One One'><_tabs><Item value='Two'/></_tabs></Shop>"
                                   "<Rect name='One'/><Rect name='Two'/></Rect>");
    // One entry, not four: the items take the place of the attribute's list and aren't added to
    // it.
    ASSERT_EQ(root.GetComponent<Shop>()->Tabs().size(), 1u);
    EXPECT_EQ(root.GetComponent<Shop>()->Tabs()[0]->Name(), "Two");
}

TEST_F(TemplateTest, RefusesIncludesWithoutEnd) {
    PackageWriter writer;
    writer.Add("Test/Deep.xml", Nested(60, ""));
    for (int i = 0; i < 5000; ++i)
        writer.Add("Test/" + std::to_string(i) + ".xml", "<Include template='Test/" + std::to_string(i + 1) + "'/>");
    Content::Mount(ContentPackage::FromBytes(writer.Finish(), "test"));
    // Depth has to be counted across the include: 60 levels outside and 60 inside make 120.
    EXPECT_THROW(MakeObject(Nested(60, "<Include template='Test/Deep'/>")), TemplateError);
    // Each file holds nothing but an include of the next, so no element is nested in the text, and
    // the includes themselves must count as depth.
    EXPECT_THROW(MakeObject("<Include template='Test/0'/>"), TemplateError);
}

TEST_F(TemplateTest, RefusesIncludesThatMultiply) {
    PackageWriter writer;
    auto include = [](int level) { return "<Include template='Test/" + std::to_string(level) + "'/>"; };
    writer.Add("Test/0.xml", "<Object/>");
    for (int level = 1; level <= 10; ++level)
        writer.Add("Test/" + std::to_string(level) + ".xml",
                   "<Object>" + Repeated(include(level - 1), 10) + "</Object>");
    Content::Mount(ContentPackage::FromBytes(writer.Finish(), "test"));
    // Level 3 makes 1 + 10 + 100 + 1000 = 1111 objects, which is allowed. The root has 10 children
    // because an include is replaced by the root of its template.
    EXPECT_EQ(MakeObject(include(3)).Children().size(), 10u);
    // The tree would be just 11 objects deep, so a limit on depth doesn't catch it: the number of
    // objects has to be limited as well.
    EXPECT_THROW(MakeObject(include(10)), TemplateError) << "ten thousand million objects";
}

TEST_F(TemplateTest, SaysWhatIsWrongAndWhere) {
    const std::pair<std::string, const char*> cases[] = {
        {"<Rect><Shop><_prizes><Item place='.'/></_prizes>\n<_prizes><Item/><Item/></_prizes></Shop></Rect>",
         "test.xml:2: \"_prizes\" stands twice"},
        {"<Rect>\n" + Nested(100'000, "") + "</Rect>", "test.xml:2: this is nested too deeply"},
        {"<Rect>\n<Shopp/></Rect>", "test.xml:2: there is no component \"Shopp\""},
        {"<Rect>\n<Shop\n price='3'/></Rect>", "test.xml:2: Shop has no field \"price\""},
        {"<Rect><Shop neighbour='Nobody'/></Rect>", "test.xml:1: there is no object \"Nobody\""},
        {"<Rect><Shop onBuy='Shop.OnSell'/></Rect>", "test.xml:1: there is no handler \"Shop.OnSell\""},
        {"<Rect><Shop onBuy='Shop.OnPick'/></Rect>", "test.xml:1: Shop.OnPick doesn't take what this event brings"},
        {"<Rect><Shop><_prizes><Item count='x'/></_prizes></Shop></Rect>", "test.xml:1: \"x\" is no int"},
        {"<Rect colour='red'/>", "test.xml:1: there is no field \"colour\""},
        {"<Rect>\n\n<Shop></Rect>", "test.xml:3: Start-end tags mismatch"},
        {"<Include template='Nothing/Here'/>", "test.xml:1: there is no template \"Nothing/Here\""},
    };
    for (const auto& [text, message] : cases) {
        try {
            MakeObject(text);
            // Reached when a wrong text is accepted. The loop goes on, so one run shows all the
            // cases that fail.
            ADD_FAILURE() << text;
        } catch (const TemplateError& error) {
            EXPECT_STREQ(error.what(), message);
        }
    }
}

} // namespace
