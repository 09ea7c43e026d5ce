#pragma once

#include "client/events/EventDetailUIBase.h"
#include "client/events/EventNetData.h"
#include "engine/tween/TweenHandle.h"

class Button;
class Image;
class MissionRewardUI_DenGacha;
class SkeletonGraphic;
class TextLabel;

// A draw of den: free from time to time, and otherwise so many times for rubies.
class MissionDetailUI_DenGacha : public EventDetailUIBase {
    COMPONENT(MissionDetailUI_DenGacha, EventDetailUIBase)
public:
    MissionDetailUI_DenGacha() : EventDetailUIBase({EventGroupType::DenGacha}) {}
    void DisableDetailUI() override;

protected:
    void OpenDetailUI() override;
    void RefreshDetailUI() override;

private:
    void OnClickDenGacha();
    void OnClickProbInfo();
    Task<> Draw();
    Task<> DenGachaAction(int goalPoint);
    void ShowPrize();
    void Release();

    Ref<MissionRewardUI_DenGacha> _missionRewardUI_DenGacha;
    Ref<TextLabel> _freeDenGachaRemainTimeText, _freeDenGacharemainCountText, _denGachaRubyNeedCount;
    Ref<Button> _denGachaButton;
    Ref<SceneObject> _freeBtnGroup, _rubyBtnGroup; // its two faces
    Ref<Image> _rubyImage;

    Ref<SceneObject> _boderImg_on;       // glows while the light runs
    Ref<SceneObject> _fxImg_1, _fxImg_2; // blink by turns
    Ref<SkeletonGraphic> _dj;
    float _borderAlphaStartValue = 0.627f, _borderAnimaionDuration = 0.16f, _fxBlinkTime = 0.1f;
    TweenHandle _boderTween, _starFxTween;

    bool _isFree = false;
    int _needRubyCount = 0;
    EventDrawInfo _draw; // the last one
    TaskHandle _drawTask;
};
