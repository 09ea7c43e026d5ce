#pragma once

#include "engine/app/Engine.h"
#include "engine/app/Screen.h"
#include "engine/core/Clock.h"
#include "engine/input/Input.h"
#include "engine/render/Camera.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Canvas.h"
#include "tests/MakeObject.h"

#include <gtest/gtest.h>

// A screen of 1280 by 720 with a canvas, and a player who touches it. Whole frames run, each of a 50th of a second.
class WidgetTest : public testing::Test {
protected:
    using Kind = Input::Event::Kind;

    void SetUp() override {
        Engine::Start({.hasWindow = false, .hasGraphics = false});
        SceneObject& eye = SceneObject::Create("eye");
        eye.SetTag("MainCamera");
        eye.AddComponent<Camera>();
        heard.clear();
    }
    void TearDown() override { Engine::Shutdown(); }

    static SceneObject& Make(const std::string& content) {
        std::string text = "<Rect name='canvas'><Canvas/>" + content + "</Rect>";
        SceneObject& canvas = MakeObject(text);
        Frames(1);
        return canvas;
    }
    // By the path below the canvas, "list/row".
    static SceneObject& At(const std::string& path) {
        Ref<SceneObject> found = Scenes::Find("canvas/" + path);
        if (!found) throw std::runtime_error("there is no " + path);
        return *found;
    }
    template <class T> static T& Get(const std::string& path) { return *At(path).GetComponent<T>(); }

    static void Frames(int count) {
        for (int i = 0; i < count; ++i) Engine::Step(0.02);
    }
    static void Touch(Kind kind, Vector2 place) {
        Input::Feed({.kind = kind, .position = place});
        Frames(1);
    }
    // The middle of an object on the screen.
    static Vector2 Place(const std::string& path) {
        const RectTransform& rect = At(path).GetRect();
        return Canvas::WorldToScreen(rect, rect.ToWorld(rect.GetRectangle().Center()));
    }
    static void Tap(Vector2 place) {
        Touch(Kind::TouchDown, place);
        Touch(Kind::TouchUp, place);
    }
    static void Tap(const std::string& path) { Tap(Place(path)); }
    // Moves evenly, and lets go at the end unless it shall hold.
    static void Drag(Vector2 from, Vector2 way, int frames = 10, bool holds = false) {
        Touch(Kind::TouchDown, from);
        for (int i = 1; i <= frames; ++i) Touch(Kind::TouchMove, from + way * (static_cast<float>(i) / frames));
        if (!holds) Touch(Kind::TouchUp, from + way);
    }

    // What events said since the last look.
    std::string heard;
    void Hear(const std::string& what) { heard += (heard.empty() ? "" : " ") + what; }
    std::string TakeHeard() { return std::exchange(heard, ""); }
};
