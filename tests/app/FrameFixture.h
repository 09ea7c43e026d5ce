#pragma once

#include "client/app/scenes/IPopUp.h"
#include "client/app/scenes/SceneBase.h"
#include "engine/content/ContentPackage.h"

#include <gtest/gtest.h>

// Two scenes that the game itself never shows.
class DressUpScene : public SceneBase {
    COMPONENT(DressUpScene, SceneBase)
    SCENE_INFO(DressUpScene, DressUp)
};
class ResultScene : public SceneBase {
    COMPONENT(ResultScene, SceneBase)
    SCENE_INFO(ResultScene, Result)
};

class TestPopUp : public CommonBehaviour, public IPopUp {
    COMPONENT(TestPopUp, CommonBehaviour)
public:
    static Ref<TestPopUp> Open(std::string* log, const std::string& name);
    void ClosePopUp(bool isUnconditional) override;

private:
    std::string* _log = nullptr;
};

// The frame of the client as it runs, without graphics: it begins in DressUp, faded in, a tenth of a second a frame.
class FrameFixture : public testing::Test {
protected:
    void SetUp() override;
    void TearDown() override;
    static void Frames(int count);
    static void Pass(float seconds) { Frames(static_cast<int>(std::lround(seconds * 10))); }
    static void PressBack();
    static SceneBase& Scene() { return *SceneBase::Current(); }
    static std::string ShownMessage(); // of the message box; empty while none is up

private:
    std::shared_ptr<ContentPackage> _scenes;
};
