/*
 * Holds the parts of the help popup and ties its ways of closing together: the button, ClosePopUp
 * and a direct call end in the same Close.
 */
#pragma once

#include "client/app/scenes/IPopUp.h"
#include "client/base/DontDestroyOnLoadObject.h"
#include "client/data/tables/TutorialTables.h"

class CommonText;
class Image;
class ScrollView;
class Sprite;

// The help behind every "?": `GuideController::Instance()->Show(GuideType::vip_guide_btn)`.
class GuideController : public DontDestroyOnLoadObject<GuideController>, public IPopUp {
    COMPONENT(GuideController, DontDestroyOnLoadObject<GuideController>)
public:
    void Show(GuideType guideType);
    void Close();
    // isUnconditional makes no difference: the guide closes either way.
    void ClosePopUp(bool isUnconditional) override { Close(); }

private:
    void OnClickClosePopup() { Close(); }
    void ShowLuna(Shared<Sprite> picture);

    Ref<SceneObject> _canvas;
    Ref<ScrollView> _guideScrollRect;
    Ref<CommonText> _titleText, _descriptionText;
    Ref<Image> _lunaImage; // who explains it
};
