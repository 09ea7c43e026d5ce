#pragma once

#include "client/app/CommonBehaviour.h"

// The screens of the title.
class TitleSceneUI : public CommonBehaviour {
    COMPONENT(TitleSceneUI, CommonBehaviour)
public:
    static const Ref<TitleSceneUI>& Instance() { return _instance; } // of the title that is shown; otherwise none

    void Initialize();
    void ClearTitle();    // hides all of them
    void TouchToScreen(); // the login is done: a touch begins the game

protected:
    void Wake() override;

private:
    void OnClickStartGame();

    inline static Ref<TitleSceneUI> _instance;
    Ref<SceneObject> _touchToScreen;
};
