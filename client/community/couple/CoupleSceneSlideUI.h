#pragma once

#include "client/base/CommonBehaviour.h"

class DressroomScene_FoldoutGroupUI;

// The small menu of a couple: its card, and its end.
class CoupleSceneSlideUI : public CommonBehaviour {
    COMPONENT(CoupleSceneSlideUI, CommonBehaviour)
public:
    void SetSlideUI(bool isCouple); // it begins open

private:
    void OnClickCoupleRegistration();
    void OnClickCoupleBreak();

    Ref<DressroomScene_FoldoutGroupUI> _foldout;
};
