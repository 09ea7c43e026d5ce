#pragma once

#include "client/mall/gacha/CostumeGachaPanel.h"
#include "client/mall/gacha/PresentGachaUtility.h"
#include "client/player/FollowsPlayer.h"
#include "engine/tween/TweenHandle.h"
#include "protocol/Models.h"

class Button;
class CanvasGroup;
class Image;
class SkeletonGraphic;
class TextLabel;

// A box of presents, which the player opens with the points that he has got from the machines.
class PresentGachaUI : public FollowsPlayer<CostumeGachaPanel> {
    COMPONENT(PresentGachaUI, FollowsPlayer<CostumeGachaPanel>)
public:
    static const Ref<PresentGachaUI>& Instance() { return _instance; } // the open panel, or none
    void Open();
    void StartAction(const std::vector<Messages::GiftItemInfo>& obtainList); // the box opens

    void ClosePopUp(bool isUnconditional) override; // not while it opens

protected:
    void ClosePop() override;
    void OnPlayerChanged(const PlayerChanges& news) override;

private:
    using BuyType = PresentGachaUtility::BuyType;

    void UpdateUI();
    void UpdateUI_Point();
    void UpdateUI_BuyBtn();
    void SetInteractable(bool active);
    void ClearTweenAll();
    void Buy(BuyType buyType);

    void OnClickBuy1() { Buy(BuyType::Buy1); }
    void OnClickBuy2() { Buy(BuyType::Buy2); }
    void OnClickGachaRewardInfo();
    void OnClickProbInfo();

    static inline Ref<PresentGachaUI> _instance;

    Ref<CanvasGroup> _canvasGroup;
    Ref<SceneObject> _laycastBlockObject; // catches touches while the box opens
    Ref<Image> _pointIconImage;
    Ref<TextLabel> _pointNameText, _pointValueText;
    Ref<SkeletonGraphic> _boxAnimation, _effectAnimation;
    Ref<Button> _buy1Btn, _buy2Btn;
    Ref<TextLabel> _buy1PriceText, _buy2PriceText;
    float _effectDelayTime = 2;

    TweenHandle _effectDelayTween, _buyDelayTween;
    bool _isPlayingAction = false;
};
