#pragma once

#include "client/ui/PopUpBase.h"
#include "engine/tween/Tween.h"

// A part of the lobby that lies over the rest of it. The status bar shows its title and the way back, as the back key
// does.
class MainPanelBase : public PopUpBase {
    COMPONENT(MainPanelBase, PopUpBase)
public:
    void Close() { ClosePop(); }
    void SetHiddenObjects(std::vector<Ref<SceneObject>> objects) { _hiddenObjects = std::move(objects); }

protected:
    void OpenPanel(const std::string& titleKey);
    void ClosePop() override;

private:
    std::vector<Ref<SceneObject>> _hiddenObjects;    // are not seen meanwhile
    std::vector<Ref<SceneObject>> _appearObjectList; // grow in
    float _appearScaleTime = 0.2f;
    TweenEaseType _appearTweenType = TweenEaseType::linear;
};
