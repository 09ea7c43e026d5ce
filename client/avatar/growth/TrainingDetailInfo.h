#pragma once

#include "client/avatar/growth/TrainingUtility.h"
#include "client/base/CommonBehaviour.h"

class Animator;
class Button;
class Image;
class ObtainItemListUI;
class TextLabel;

// A skill: what it gives now and at the next level, and what that costs or waits for.
class TrainingDetailInfo : public CommonBehaviour {
    COMPONENT(TrainingDetailInfo, CommonBehaviour)
public:
    void Show(const Messages::TrainingInfo& skill, bool isLock, const TrainingUtility::LockProgress& progress);

private:
    void SetUIInfo();
    void SetLevelUpObtainUI();
    void ShowMaterials(const TrainingUtility::MaterialList& materials);
    void SetLockUI(bool isLock, const TrainingUtility::LockProgress& progress);
    void OnClickLevelUp();
    SharedDefine_Skill::SkillType Type() const { return _trainingInfo.SkillType; }

    Ref<Image> _bg, _skillImage;
    Ref<Animator> _skillAnimator;
    Ref<TextLabel> _nameText, _levelText, _currentLevelText, _currentText, _nextLevelText, _nextText;
    Ref<TextLabel> _lockTitleText, _lockConditionText;
    Ref<SceneObject> _nextLevelUpObjectGroup, _lockObjectGroup, _levelUpButtonObject;
    Ref<SceneObject> _arrowImage, _freeObject; // the arrow runs while the player can pay
    Ref<Button> _levelUpBtn;
    Ref<ObtainItemListUI> _materials;
    Color _enoughColor, _scarceColor;     // of their counts
    Messages::TrainingInfo _trainingInfo; // with the present level
};
