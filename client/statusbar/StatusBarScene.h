#pragma once

#include "client/app/scenes/SceneBase.h"

class AppearDisappearMoveObject;

// A scene below the status bar, to which the lobby leads. It lights up once it is ready, and then its parts slide in.
// The bar's arrow, the home button and the back key lead back:
//
//     class FamScene : public StatusBarScene { … Task<> Prepare() override; … };
//
//     <FamScene _titleKey="back_fam" _appearDisappearObjectList="Panels"/>
class StatusBarScene : public SceneBase {
    COMPONENT(StatusBarScene, SceneBase)
public:
    explicit StatusBarScene(SceneType sceneType = SceneType::None) : SceneBase(sceneType) {}
    void SceneExit() override;
    bool HasRoomForChat() const { return _hasRoomForChat; }

protected:
    void Start() override;
    void EscapeInput() override { Leave(); }

    virtual Task<> Prepare() { co_return; } // while it is still dark
    virtual Task<> Greet() { co_return; }   // once everything has slid in
    virtual void Leave();                   // to the lobby

private:
    Task<> Begin();
    void SetStatusBar();

    std::vector<Ref<AppearDisappearMoveObject>> _appearDisappearObjectList;
    std::string _titleKey;       // of the way back; without one the scene sets it itself
    bool _hasChatButton = true;  // in the bar
    bool _hasRoomForChat = true; // for the small one, in the lower left corner
};
