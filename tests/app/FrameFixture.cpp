/*
 * Brings up a client without window or graphics for a test, and lets the test move its time by
 * hand. SetUp writes three scenes as XML, mounts their folder, starts the engine, loads DressUp
 * and lets the fade end; TearDown takes the same things away. In between, time moves through
 * Frames, a tenth of a second a step, and the helpers for the message box and the back key build
 * on that. TestPopUp writes its name to a log when it is closed, which shows a test the order of
 * closing.
 */
#include "tests/app/FrameFixture.h"

#include "client/app/GameManager.h"
#include "client/app/scenes/FadeInOut.h"
#include "engine/app/Engine.h"
#include "engine/app/Screen.h"
#include "engine/content/Content.h"
#include "engine/content/Files.h"
#include "engine/core/Clock.h"
#include "engine/input/Input.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(DressUpScene)
DESCRIBE(ResultScene)
DESCRIBE(TestPopUp)

static const char* const Survivors = R"x(
    <Object name="GameManager"><GameManager/></Object>
    <Rect name="SceneLoader"><Image/><SceneLoader _rayCastImage="."/></Rect>
    <Rect name="Fade"><Image/><FadeInOut _fadeImage="." _fadeDurationTime="0.5"/></Rect>
    <Rect name="LoadingBlock"><LoadingUIController _uiObject="Spinner"/><Rect name="Spinner"/></Rect>
    <Rect name="MessageBox">
        <MessageBox _back="Back" _messageGroup="Box" _exitBtnImage="Exit" _notifyText="Text"
            _confirmBtsGroup="Confirm" _cancelBtsGroup="Cancel" _confirmText="Confirm" _progressImage="Spinner"/>
        <Rect name="Back"/>
        <Rect name="Box">
            <Rect name="Title"><TextLabel/></Rect>
            <Rect name="Text"><TextLabel/></Rect>
            <Rect name="Exit"><Image/></Rect>
            <Rect name="Confirm"><TextLabel/><Button onClick="MessageBox.ClickConfirmBtn"/></Rect>
            <Rect name="Cancel"><TextLabel/></Rect>
            <Rect name="Spinner"><Image/></Rect>
        </Rect>
    </Rect>)x";

void FrameFixture::SetUp() {
    std::string folder = Files::DataFolder() + "/Scenes/";
    auto write = [&](std::string name, std::string others) {
        Files::Write(folder + "Scene/" + name + ".xml",
                     "<Scene>" + others + "<Object name=\"" + name + "\"><" + name + "Scene/></Object></Scene>");
    };
    // Only the first scene gets the shared objects; the other two hold just their scene component.
    write("DressUp", Survivors);
    write("Result", "");
    write("Loading", "");
    _scenes = ContentPackage::FromFolder(folder);
    Content::Mount(_scenes);
    Engine::Start({.title = "Test", .hasWindow = false, .hasGraphics = false});
    Scenes::Load("DressUp");
    FadeInOut::Instance()->FadeIn();
    // Seven frames, for a fade of 0.5 seconds that needs five.
    Pass(0.7f);
}

void FrameFixture::TearDown() {
    // The engine ends first, while the scenes it loaded are still mounted.
    Engine::Shutdown();
    Screen::Reset();
    Content::Unmount(*_scenes);
    Clock::Reset();
}

void FrameFixture::Frames(int count) {
    for (int i = 0; i < count; ++i) Engine::Step(0.1);
}

std::string FrameFixture::ShownMessage() {
    // The box is found while hidden too, so its activity tells whether a message is up.
    Ref<SceneObject> box = Scenes::Find("MessageBox/Box");
    return box->IsActive() ? box->Find("Text")->GetComponent<TextLabel>()->Text() : "";
}

void FrameFixture::PressBack() {
    // Press and release both arrive before the next frame; the second frame leaves time for what
    // they set off.
    Input::Feed({.kind = Input::Event::Kind::KeyDown, .key = KeyCode::Escape});
    Input::Feed({.kind = Input::Event::Kind::KeyUp, .key = KeyCode::Escape});
    Frames(2);
}

Ref<TestPopUp> TestPopUp::Open(std::string* log, const std::string& name) {
    Ref<TestPopUp> popup = SceneObject::Create(name).AddComponent<TestPopUp>();
    // Set before the popup is registered, as ClosePopUp writes through it. The string must outlive
    // the popup.
    popup->_log = log;
    popup->AddPopUpIInterface();
    return popup;
}

// Names are joined without a separator: closing "a", then "b" leaves "ab".
void TestPopUp::ClosePopUp(bool) {
    *_log += Name();
    // Comes first, while the object still exists.
    RemovePopUpIInterface();
    DestroyNow(GetObject());
}
