#pragma once

#include "client/base/CommonBehaviour.h"

class CommonText;

// The way back out of a screen, with the screen's title. Screens lie above each other, and so do their entries.
class StatusBarBackMoveUI : public CommonBehaviour {
    COMPONENT(StatusBarBackMoveUI, CommonBehaviour)
public:
    struct BackMoveInfo {
        std::string key;         // of the title
        Action<void()> callback; // closes the screen, which then takes its entry away
    };

    void SetBackMove(std::string key, Action<void()> callback); // one without a callback doesn't count
    void PopBackMove();
    void Clear() { _backMoveCallbackStack.clear(); }
    bool RefreshUI(); // whether there is anything to go back from
    void OnBackAction();

    void AppearAction() { GetObject().SetActive(true); }
    void DisappearAction() { GetObject().SetActive(false); }

private:
    void OnClickBack() { OnBackAction(); }

    Ref<CommonText> _text;
    std::vector<BackMoveInfo> _backMoveCallbackStack; // the newest last
};
