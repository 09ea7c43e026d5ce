/*
 * Drives text fields through the input queue, as a player would, and checks their text, their
 * label, their events and where the caret lies. MakeField builds a field with a hint and a masked
 * label and records its events; Type turns a short script into key, text and composing events and
 * lets frames pass, so that the field takes them in. A field takes typing only while it has the
 * focus, so the tests tap it or call Focus first.
 */
#include "engine/ui/InputField.h"
#include "engine/core/Text.h"
#include "engine/device/Device.h"
#include "engine/device/OperatingSystem.h"
#include "engine/text/TextPlaces.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/TextCaret.h"
#include "engine/ui/TextLabel.h"
#include "tests/engine/WidgetTest.h"

namespace {

class InputFieldTest : public WidgetTest {
protected:
    // The given attributes go straight into the InputField tag, so they must be in markup form,
    // such as characterLimit='5'. Calling it again points field and label at the new objects.
    void MakeField(const std::string& fields = "") {
        Make("<Rect name='field' size='300 90'><Image/><InputField label='Text' placeholder='Hint' " + fields +
             R"(/>
            <Rect name="Hint" anchor="fill" TextLabel.text="Say something"/>
            <Rect name="Area" anchor="fill" margin="10 5 10 5"><RectMask/><Rect name="Text" anchor="fill"><TextLabel/></Rect></Rect></Rect>)");
        field = &Get<InputField>("field");
        label = &Get<TextLabel>("field/Area/Text");
        // The marks tell the events apart in what TakeHeard returns: ~ for a changed value, ! for
        // a submit and . for the end of editing, each followed by the text.
        auto hear = [this](const char* mark) {
            // The inner lambda outlives the call of hear, so it copies mark; that is a pointer,
            // which stays valid because the marks are literals.
            return Action<void(const std::string&)>::WithoutOwner(
                [=, this](const std::string& text) { Hear(mark + text); });
        };
        field->onValueChanged.Add(hear("~"));
        field->onSubmit.Add(hear("!"));
        field->onEndEdit.Add(hear("."));
    }
    // Words are typed and {texts} still composed; [names] are keys, [+names] go down only and [-names] up.
    static void Type(const std::string& script) {
        for (size_t at = 0; at < script.size();) {
            // Traced with "ab[left]": the plain part runs from 0 to the bracket at 2 and gives
            // "ab"; the next one starts at 2, ends at 7, gives the 4 characters "left" and goes on
            // at 8, behind the closing bracket.
            bool isPlain = script[at] != '[' && script[at] != '{';
            // A last plain part has no bracket after it, so npos is cut down to the end of the
            // script.
            size_t end = std::min(script.find_first_of(isPlain ? "[{" : "]}", at), script.size());
            std::string part = script.substr(at + !isPlain, end - at - !isPlain);
            if (script[at] == '[')
                Press(part);
            else
                Input::Feed({.kind = isPlain ? Kind::Text : Kind::Editing, .text = part});
            // A release gets a frame of its own after the press, so two frames let both edges of a
            // key pass before the next part.
            Frames(2);
            at = end + !isPlain;
        }
    }
    static void Press(std::string name) {
        // clang-format off
        static const std::map<std::string, KeyCode> keys = {
            {"return", KeyCode::Return}, {"esc", KeyCode::Escape}, {"back", KeyCode::Backspace},
            {"del", KeyCode::Delete}, {"left", KeyCode::Left}, {"right", KeyCode::Right}, {"up", KeyCode::Up},
            {"down", KeyCode::Down}, {"home", KeyCode::Home}, {"end", KeyCode::End}, {"a", KeyCode::A},
            {"x", KeyCode::X}, {"v", KeyCode::V}, {"shift", KeyCode::LeftShift}, {"ctrl", KeyCode::LeftControl}, {"tab", KeyCode::Tab}};
        // clang-format on
        char edge = name[0] == '+' || name[0] == '-' ? name[0] : 0;
        // The sign is skipped only where there is one: "+shift" looks up "shift" and "a" looks up
        // "a". A name that isn't in the table throws.
        KeyCode key = keys.at(name.substr(edge != 0));
        // A name without a sign passes both conditions and is a whole press, down and then up.
        if (edge != '-') Input::Feed({.kind = Kind::KeyDown, .key = key});
        if (edge != '+') Input::Feed({.kind = Kind::KeyUp, .key = key});
    }
    Ref<InputField> field;
    Ref<TextLabel> label;
};

TEST_F(InputFieldTest, TakesWhatIsTyped) {
    MakeField();
    Type("x");
    EXPECT_EQ(field->Text(), "") << "without the focus";
    Tap("field");
    ASSERT_TRUE(field->IsFocused());
    struct Case {
        const char *typed, *text;
    };
    // Typing replaces a selection, while an arrow without shift drops it and leaves the caret at
    // its edge: with bc selected, X gives aX, but left and then X gives aXbc. Backspace takes just
    // the last code point of the Thai syllable, yet the joined family goes as a whole, and the
    // arrows step over it as one character.
    const Case cases[] = {
        {"abc[left][left]X[back][back]", "bc"},
        {"abc[home]1[end]2[left][del]", "1abc"},
        {"abc[+shift][left][left][-shift]X", "aX"},
        {"abc[+shift][left][left][-shift][left]X", "aXbc"},
        {"ก้ำ[back]", "ก้"},
        {"a👨‍👩‍👧[back]", "a"},
        {"a👨‍👩‍👧b[left][left]X", "aX👨‍👩‍👧b"},
        {"line\nbreak\t[return]", "line break"},
    };
    for (const Case& each : cases) {
        // Each case starts from an empty, focused field, whatever the one before left behind.
        field->Focus();
        field->SetTextWithoutNotify("");
        Type(each.typed);
        EXPECT_EQ(field->Text(), each.text) << each.typed;
        EXPECT_EQ(label->Text(), each.text);
    }
}

// A slow machine has many keys in a frame.
TEST_F(InputFieldTest, TakesAllThatIsTypedInOneFrame) {
    MakeField();
    Tap("field");
    auto press = [](KeyCode key) {
        Input::Feed({.kind = Kind::KeyDown, .key = key});
        Input::Feed({.kind = Kind::KeyUp, .key = key});
    };
    for (const char* text : {"a", "a", "b"}) {
        press(KeyCode::A);
        Input::Feed({.kind = Kind::Text, .text = text});
    }
    // Shift goes down and up again within the frame, so Left must be taken with the shift state at
    // its place in the queue. It selects the b, Backspace removes it, and aab becomes aa.
    Input::Feed({.kind = Kind::KeyDown, .key = KeyCode::LeftShift});
    press(KeyCode::Left);
    Input::Feed({.kind = Kind::KeyUp, .key = KeyCode::LeftShift});
    press(KeyCode::Backspace);
    press(KeyCode::Return);
    Frames(1);
    EXPECT_EQ(field->Text(), "aa");
    EXPECT_TRUE(field->WasSubmitted());
}

TEST_F(InputFieldTest, TabLeadsToTheNextFieldInReach) {
    // The cover has the same place as the covered field and comes later, so it lies on top; Tab
    // must pass from one to two without stopping there.
    Make(R"(<Rect name="one" size="100 50" position="0 200"><Image/><InputField/></Rect>
            <Rect name="covered" size="100 50"><Image/><InputField/></Rect>
            <Rect name="cover" size="100 50"><Image/></Rect>
            <Rect name="two" size="100 50" position="0 -200"><Image/><InputField/></Rect>)");
    Tap("one");
    Type("a[tab]b");
    EXPECT_EQ(Get<InputField>("one").Text(), "a");
    EXPECT_EQ(Get<InputField>("two").Text(), "b");
    // The focus is on two here. Shift and Tab lead back to one, which gets the c, and Tab leads to
    // two again.
    Type("[+shift][tab][-shift]c[tab]");
    // Tab on the last field wraps round to the first, and the d that follows in the same frame
    // must already go there.
    Input::Feed({.kind = Kind::KeyDown, .key = KeyCode::Tab});
    Input::Feed({.kind = Kind::Text, .text = "d"});
    Frames(1);
    EXPECT_EQ(Get<InputField>("one").Text(), "acd") << "also what comes in the same frame";
    EXPECT_EQ(Get<InputField>("two").Text(), "b");
}

TEST_F(InputFieldTest, TellsOfChangesAndOfTheEnd) {
    MakeField();
    auto& hint = Get<TextLabel>("field/Hint");
    EXPECT_TRUE(hint.IsEnabled());
    Tap("field");
    Type("a[back]b");
    // The lone ~ in the middle is the change to an empty text, made by the backspace.
    EXPECT_EQ(TakeHeard(), "~a ~ ~b");
    EXPECT_FALSE(hint.IsEnabled());
    Type("[return]");
    EXPECT_EQ(TakeHeard(), "!b .b");
    EXPECT_TRUE(field->WasSubmitted() && !field->IsFocused());

    Tap("field");
    Type("c[+esc]");
    EXPECT_FALSE(Input::KeyDown(KeyCode::Escape)) << "the back key only closed the keyboard";
    // Escape keeps what was typed and ends the edit, but unlike return it sends no submit.
    EXPECT_EQ(TakeHeard(), "~bc .bc");
    EXPECT_FALSE(field->WasSubmitted());
    Tap("field");
    // The touch outside ends the edit as the finger goes down, before it lifts. The text hasn't
    // changed, so there is no ~.
    Touch(Kind::TouchDown, {10, 10});
    EXPECT_EQ(TakeHeard(), ".bc");
    Touch(Kind::TouchUp, {10, 10});
    EXPECT_FALSE(Input::TypingPlace());

    field->SetText("new");
    // Setting the text it already has isn't a change, so one ~new is heard for both calls.
    field->SetText("new");
    field->SetTextWithoutNotify("silent");
    EXPECT_EQ(TakeHeard(), "~new");
    field->Focus();
    field->SetInteractable(false);
    Frames(1);
    EXPECT_EQ(TakeHeard(), ".silent");
    Tap("field");
    EXPECT_FALSE(field->IsFocused());
    field->SetInteractable(true);
    field->Focus();
    // Turning the object off ends the edit at once; no frame passes before the check.
    At("field").SetActive(false);
    EXPECT_EQ(TakeHeard(), ".silent");
}

TEST_F(InputFieldTest, HoldsOnlyWhatItMay) {
    struct Case {
        const char *fields, *typed, *text;
    };
    // The limit refuses what doesn't fit: the family is five code points joined into one
    // character, and it is left out whole rather than cut. Selecting the c frees one place, which
    // x takes, so y and z are refused. An integer takes a minus only at its front. Where return
    // submits, the edit is over and the b reaches nobody.
    const Case cases[] = {
        {"characterLimit='5'", "abcdefg", "abcde"},
        {"characterLimit='5'", "abc👨‍👩‍👧", "abc"},
        {"characterLimit='3'", "abc[+shift][left][-shift]xyz", "abx"},
        {"contentType='Integer'", "-1x2-3", "-123"},
        {"contentType='Email'", "a b@c.d", "ab@c.d"},
        {"multiLine='true'", "a[return]b", "a\nb"},
        {"multiLine='true' returnSubmits='true'", "a[return]b", "a"},
    };
    for (const Case& each : cases) {
        MakeField(each.fields);
        Tap("field");
        Type(each.typed);
        EXPECT_EQ(field->Text(), each.text) << each.fields;
        // The next case makes a canvas of its own with the same names, so this one has to go at
        // once.
        DestroyNow(Scenes::Find("canvas"));
    }
    // The limit holds for a text from the markup too, and the label shows one dot for each
    // character that was kept.
    MakeField("characterLimit='4' text='12345' contentType='Password'");
    EXPECT_EQ(field->Text(), "1234");
    EXPECT_EQ(label->Text(), "••••");
    field->Focus();
    Type("[+ctrl][a][x][-ctrl]");
    EXPECT_EQ(field->Text(), "1234") << "a password isn't copied";
}

TEST_F(InputFieldTest, ComposesAtTheCaret) {
    MakeField();
    Tap("field");
    // What is still composed shows in the label at the caret, between a and b, but isn't part of
    // the field's text yet.
    Type("ab[left]{ㅎ}");
    EXPECT_EQ(label->Text(), "aㅎb");
    Type("{한}[back]");
    EXPECT_EQ(label->Text(), "a한b") << "the key belongs to the keyboard";
    EXPECT_EQ(field->Text(), "ab");
    TakeHeard();
    // The typed syllable is final and is told as a change; the one in the second braces is still
    // open, so nothing is heard of it here.
    Type("한{}{글}");
    EXPECT_EQ(TakeHeard(), "~a한b");
    // Nobody loses the last syllable by tapping a button.
    Tap(Vector2{10, 10});
    // The end of the edit takes the open syllable in first, so its change is heard before the end
    // and both carry the full text.
    EXPECT_EQ(TakeHeard(), "~a한글b .a한글b");
}

TEST_F(InputFieldTest, CopiesAndPastes) {
    MakeField();
    Tap("field");
    // Ctrl stays down from [+ctrl] to [-ctrl], so a selects everything and x cuts it.
    Type("one[+ctrl][a][x]");
    EXPECT_EQ(field->Text(), "");
    EXPECT_EQ(Device::System().Clipboard(), "one");
    Type("[v][v][-ctrl]");
    EXPECT_EQ(field->Text(), "oneone");
}

// A copied password often ends with a break, and must go on working.
TEST_F(InputFieldTest, PutsPastedLinesIntoOne) {
    struct Case {
        const char *fields, *typed, *clipboard, *text;
    };
    // In a single line a run of breaks, tabs and spaces becomes one space, and a break at the very
    // end is dropped. Several lines keep their breaks, with \r\n and U+2028 turned into \n.
    // Integer, email and password fields drop breaks without a space, so "sec\nret\n" gives
    // "secret".
    for (const Case& c :
         {Case{"", "", "one\ntwo\n", "one two"}, Case{"", "", "one \r\n\r\ntwo\tthree\r\n", "one two three"},
          Case{"", "one", "\ntwo", "one two"}, Case{"", "", "one\u2028two\u2029", "one two"},
          Case{"multiLine='true'", "", "one\r\ntwo\n", "one\ntwo\n"},
          Case{"multiLine='true'", "", "one\u2028two", "one\ntwo"}, Case{"contentType='Integer'", "", "1\n2", "12"},
          Case{"contentType='Email'", "", "a@b\n.c", "a@b.c"},
          Case{"contentType='Password'", "", "sec\nret\n", "secret"}}) {
        MakeField(c.fields);
        Tap("field");
        Type(c.typed);
        Device::System().SetClipboard(c.clipboard);
        Type("[+ctrl][v][-ctrl]");
        EXPECT_EQ(field->Text(), c.text) << c.fields;
        DestroyNow(Scenes::Find("canvas"));
    }
}

// A finger puts the caret between the characters and selects; the text moves so that the caret stays in sight.
TEST_F(InputFieldTest, FollowsTheFingerAndTheCaret) {
    MakeField("text='WWWWW'");
    // Gives the screen position of the caret at a place in the text. The layout measures from the
    // label's upper left corner, so that is added before going to world and screen. It reads the
    // present layout, so the result moves along with the text.
    auto right = [&](int place) {
        const RectTransform& rect = label->GetRect();
        Vector2 corner{rect.GetRectangle().x, rect.GetRectangle().YMax()};
        Rect caret = TextPlaces::Caret(label->Layout(), place);
        return Canvas::WorldToScreen(rect, rect.ToWorld(corner + caret.Center()));
    };
    // Three units to the right of place 2 is still nearest to that place, so the dash goes in
    // after two letters.
    Tap(right(2) + Vector2{3, 0});
    Type("-");
    EXPECT_EQ(field->Text(), "WW-WWW");
    // The text is now WW-WWW, and dragging from place 3 to 6 selects the last three letters, which
    // the plus replaces.
    Drag(right(3), right(6) - right(3), 4);
    Type("+");
    EXPECT_EQ(field->Text(), "WW-+");
    EXPECT_NEAR(Input::TypingPlace()->x, right(4).x, 1);

    field->SetText(std::string(40, 'W'));
    Type("[end]");
    Rect area = At("field/Area").GetRect().GetRectangle();
    // The area has equal margins left and right, so its centre is the field's, and half its width
    // further lies its right edge.
    float edge = Place("field").x + area.width / 2;
    EXPECT_NEAR(right(40).x, edge - TextCaret::Width, 0.1f);
    Type("[left]");
    EXPECT_NEAR(right(40).x, edge - TextCaret::Width, 0.1f) << "it moves only when it has to";
    Type("[home]");
    EXPECT_NEAR(right(0).x, edge - area.width, 0.1f);
    // Return ends the edit, and with no caret to follow the text goes back to its beginning.
    Type("[end][return]");
    EXPECT_NEAR(right(0).x, edge - area.width, 0.1f) << "the beginning is seen when nobody types";
}

TEST_F(InputFieldTest, GoesFromLineToLine) {
    MakeField("multiLine='true' text='one&#10;two&#10;three&#10;four&#10;'");
    field->Focus();
    // The caret starts on the empty last line. Up from the first line goes to the start of the
    // text, so the third up after B puts C before "one"; down from the last line goes to the end,
    // where F lands.
    Type("[up]A[up]B[up][up][up]C[down]D[home]E[down][down][down][down]F");
    EXPECT_EQ(field->Text(), "Cone\nEtDwo\ntBhree\nAfour\nF");
    Rect area = At("field/Area").GetRect().GetRectangle();
    float bottom = Place("field").y - area.height / 2;
    EXPECT_NEAR(Input::TypingPlace()->y, bottom, 0.1f);
}

// A field in a list doesn't keep the list from being scrolled.
TEST_F(InputFieldTest, LetsTheListAroundItScroll) {
    Make(R"(<Rect name="list" size="400 300"><Image/><ScrollView content="rows" horizontal="false"/>
        <Rect name="rows" anchor="wide top" size="0 900"><Rect name="field" anchor="top" size="300 50"><Image/><InputField/></Rect></Rect></Rect>)");
    // The drag starts on the field, but the list takes it over and moves its rows up, and the
    // field doesn't treat it as a tap.
    Drag(Place("list/rows/field"), {0, 100}, 4);
    EXPECT_GT(At("list/rows").GetRect().AnchoredPosition().y, 50);
    EXPECT_FALSE(Get<InputField>("list/rows/field").IsFocused());
}

} // namespace
