#pragma once

#include "client/mall/gacha/CostumeGachaObtainItem_ItemUI.h"
#include "client/ui/PopUpBase.h"

class CostumeGachaBuyButton;
class Graphic;

// What a draw has given: a closed door for each thing, which the player touches, or skips, to see them open. After that
// he can draw again, and the doors are closed again. There is one at a time.
class PopCostumeGachaObtainItem : public PopUpBase {
    COMPONENT(PopCostumeGachaObtainItem, PopUpBase)
public:
    static const Ref<PopCostumeGachaObtainItem>& Instance() { return _instance; } // the open one, or none
    static Ref<PopCostumeGachaObtainItem> CreatePopup() {
        return CreateFrom<PopCostumeGachaObtainItem>("Popup/CostumeGacha/PopCostumeGachaObtainItem");
    }
    void Open(const std::vector<Messages::GiftItemInfo>& obtainList);
    void IntroAction(const std::vector<Messages::GiftItemInfo>& obtainList); // from the beginning, with other things

    void ClosePopUp(bool isUnconditional) override; // not before all is seen

protected:
    void ClosePop() override;

private:
    using DoorState = CostumeGachaObtainItem_ItemUI::DoorState;

    void Reset();
    void FillItems(const std::vector<Messages::GiftItemInfo>& obtainList);
    void SetDoors(DoorState state);
    void UpdateUI_CostumeGachaBuyBtn();
    void InviteTouch();
    void ObtainActionEnd();
    Task<> ShowResult();

    void OnClickTouchStart();
    void OnClickSkip() { ObtainActionEnd(); }
    void OnClickConfirm() { ClosePop(); }

    static inline Ref<PopCostumeGachaObtainItem> _instance;

    Ref<CostumeGachaObtainItem_ItemUI> _baseObtainObject; // hidden; the others are its copies
    std::vector<Ref<CostumeGachaObtainItem_ItemUI>> _obtainPool;
    size_t _useObtainCount = 0;
    Ref<Transform> _useObtainRootObject;
    float _oneDoorScale = 1.35f; // it has more room
    Ref<SceneObject> _fadeBackgroundObject, _touchStartObject, _skipBtnObject, _resultBtnGroup;
    Ref<SceneObject> _backgroundParticleObject, _getParticleEffectObject;
    Ref<Graphic> _touchStartText;
    std::vector<Ref<CostumeGachaBuyButton>> _buyButtons;

    float _doorActionAnimationTime = 1.6f;
    float _touchStartDelayTime = 0.5f;
    float _screenTouchTextEffectStartAlpha = 1, _screenTouchTextEffectEndAlpha = 0.5f;
    float _screenTouchTextEffectActionTime = 0.5f;
    // After the doors are open, each from there.
    float _getParticleEffectActiveDelayTime = 0.15f, _obtainListActiveDelayTime = 0.2f;
    float _obtainListEffectDelayTime = 0.6f, _resultBtnGroupDelayTime = 2;
    float _obtainListFlashbarActionTime = 0.7f;
    TweenEaseType _obtainListFlashbarTweenType = TweenEaseType::easeInOutCubic;

    TweenHandle _touchStartTween, _touchStartActionEndTween, _touchStartTextEffectTween;
    TaskHandle _result;
    bool _isEndAction = false;
};
