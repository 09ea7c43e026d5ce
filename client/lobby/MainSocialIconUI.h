#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/tween/TweenHandle.h"

// Spare: no screen uses it yet.
// A button that opens a small menu beside it, and closes it again.
class MainSocialIconUI : public CommonBehaviour {
    COMPONENT(MainSocialIconUI, CommonBehaviour)
public:
    void SetActiveSubMenu(bool isOpen);

protected:
    void Wake() override;

private:
    void OnClickSocialIcon() { SetActiveSubMenu(!_isOpenSubMenu); }

    Ref<SceneObject> _subMenuGroup;
    float _actionTime = 0.25f;
    bool _isOpenSubMenu = false;
    TweenHandle _openTween;
};
