#pragma once

#include "engine/core/Format.h"
#include "tests/engine/WidgetTest.h"

// Notes what handlers of a template tell it, with the time.
class MotionEar : public Component {
    COMPONENT(MotionEar, Component)
public:
    void Hear(std::string what) { heard += Format("{0}@{1:0.00} ", what, Clock::Time() - begin); }
    static inline std::string heard;
    static inline double begin = 0;
};

// Something that moves on a canvas, seen in frames of a 50th of a second.
class MotionFixture : public WidgetTest {
protected:
    void SetUp() override {
        WidgetTest::SetUp();
        Listen();
    }
    // On a canvas of its own, in place of the last one.
    void Show(const std::string& content) {
        if (canvas) DestroyNow(canvas);
        canvas = &Make("<Rect name='ear'><MotionEar/></Rect>" + content);
        Listen();
    }
    static void Pass(double seconds) { Frames(static_cast<int>(std::lround(seconds * 50))); }
    static void Listen() {
        MotionEar::heard.clear();
        MotionEar::begin = Clock::Time();
    }
    static Action<void()> Note(const std::string& what) {
        return Action<void()>::WithoutOwner([what] { MotionEar().Hear(what); });
    }
    static std::string Heard() { return std::exchange(MotionEar::heard, ""); }
    Ref<SceneObject> canvas;
};
