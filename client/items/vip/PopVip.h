#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/PlayerTables.h"
#include "client/ui/PopUpBase.h"

class Button;
class Image;
class ObtainItemListUI;
class Slider;
class TextLabel;
class VipRewardInfoScrollController;

// The player's VIP grade, and page by page what each grade brings. Its rewards are claimed here, once.
class PopVip : public PopUpBase {
    COMPONENT(PopVip, PopUpBase)
public:
    static Ref<PopVip> CreatePopup();
    void OpenPop(); // shows itself when the servers have answered

private:
    Task<> Enter();
    Task<> GetReward();
    void ShowPlayer();
    void ShowGrade();
    void ShowRewardState();
    void OnClickLeftArrow();
    void OnClickRightArrow();
    void OnClickGetReward();
    void OnClickGuide();

    Ref<SceneObject> _uiGroup;
    Ref<Image> _vipImage;
    Ref<Slider> _progressGauge;
    Ref<TextLabel> _progressText, _nextLevelText, _maxLevelText, _vipRewardTitleText;
    Ref<VipRewardInfoScrollController> _vipRewardInfoScrollController;
    Ref<ObtainItemListUI> _vipRewardItemList;
    Ref<SceneObject> _leftArrowGroup, _leftRedDot, _rightArrowGroup, _rightRedDot;
    Ref<Button> _rewardGetButton;
    Ref<SceneObject> _rewardCompleteGroup;
    TableRow<VIPMasterCSVData> _currentData; // of the grade that is shown
    TaskHandle _claiming;
};
