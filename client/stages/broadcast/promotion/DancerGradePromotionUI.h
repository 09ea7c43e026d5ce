#pragma once

#include "client/base/CommonBehaviour.h"

class DancerGradePromotion_DancerGradeScrollController;
class DancerGradePromotion_StageScrollController;
class Image;
class ObtainItemListUI;

// The grades that have a promotion, and of the selected one the rewards of the next grade and the stages that lead to
// it.
class DancerGradePromotionUI : public CommonBehaviour {
    COMPONENT(DancerGradePromotionUI, CommonBehaviour)
public:
    void Open();
    void SetSelectDancerGrade(int dancerGrade, bool moveCell); // and brings its tab into the middle
    void OnSelectDancerGrade(int dancerGrade) { SetSelectDancerGrade(dancerGrade, /*moveCell=*/false); }
    void RefreshStages();
    void EndFeast(); // the player has been told that he has passed

private:
    void ShowPassed();
    void ShowRewards(int dancerGrade);
    void OnClickDancerPromotionGuide();

    Ref<Image> _dancerGradeImage; // of the next grade
    Ref<DancerGradePromotion_DancerGradeScrollController> _dancerGradeScroll;
    Ref<ObtainItemListUI> _rewards;
    Ref<SceneObject> _rewardClearObject; // over what a passed grade has brought
    Ref<DancerGradePromotion_StageScrollController> _stageScroll;

    bool _isFeastDue = false;
};
