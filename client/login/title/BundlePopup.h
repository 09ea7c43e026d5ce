#pragma once

#include "client/base/CommonBehaviour.h"

class TextLabel;

// Asks the player to download the game's content, and then shows how far it is.
class BundlePopup : public CommonBehaviour {
    COMPONENT(BundlePopup, CommonBehaviour)
public:
    void OpenPopup(int64_t fileSize); // in bytes
    void ChagePhase();                // from the question to the progress
    void ClosePopup();

private:
    void OnClickBundleDownLoad();

    Ref<SceneObject> _bundlePopup, _phase01, _phase02;
    Ref<TextLabel> _phase01Text;
};
