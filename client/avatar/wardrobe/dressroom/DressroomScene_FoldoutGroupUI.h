#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/tween/TweenHandle.h"

class CanvasGroup;

// A small menu that folds out of its arrow.
class DressroomScene_FoldoutGroupUI : public CommonBehaviour {
    COMPONENT(DressroomScene_FoldoutGroupUI, CommonBehaviour)
public:
    void FoldoutAction(bool action, bool appear); // without action at once

private:
    void SetOpenness(float openness); // 0 to 1
    void SetButtonsVisible(float visibility);
    void OnClickFoldOutBtn();

    Ref<RectTransform> _foldoutBgImage;
    Vector2 _foldoutStartVec2{60, 60}, _foldoutendVec2{230, 80}; // its size, closed and open
    Ref<SceneObject> _foldoutObject;                             // the buttons
    float _foldoutduration = 0.3f;                               // seconds
    Ref<Transform> _foldoutArrowTransform;
    Ref<RectTransform> _foldOutBtnGroupParentTransform;
    Ref<CanvasGroup> _foldOutBtnCanvasGroup;
    TweenHandle _bgTween, _btnGroupTween;
    float _openness = 0;
    bool _isFoldoutBtnGroup = false;
};
