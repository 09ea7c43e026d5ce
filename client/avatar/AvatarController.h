#pragma once

#include "client/app/options/QualityManager.h"
#include "client/avatar/EquipAvatarInfo.h"
#include "client/base/CommonBehaviour.h"

class AnimationClip;
class AvatarCanvas;
class AvatarPartsController;
class CommonAnimation;
class SpringManager;

// An avatar: what it wears, where it is seen and what it does. AvatarManager lends them; a window of the 2D interface
// takes one through AvatarWindow.
//
//     avatar->SetAvatarEquipInfo(player.EquipAvatar);
//     avatar->EquipCostume(jacket->Index);                     // is seen at once
//     avatar->AvatarAnimator()->CrossFade(clip, CommonAnimation::DEFAULT_BLEND_TIME);
class AvatarController : public CommonBehaviour, public IQualityObject {
    COMPONENT(AvatarController, CommonBehaviour)
public:
    GenderType Gender() const;
    const Ref<AvatarPartsController>& PartsController() const { return _partsController; }
    const Ref<CommonAnimation>& AvatarAnimator() const { return _commonAnimation; }
    const Ref<::AvatarCanvas>& AvatarCanvas() const { return _avatarCanvas; }
    const Ref<Transform>& HeadBoneTransform() const { return _headBoneObject; }
    const EquipAvatarInfo& AvatarEquipInfo() const { return _avatarEquipInfo; }

    // For its pool: as new, in its gender's plainest clothes; and bare, before it goes back.
    void Initialized();
    void Clear();

    // With its own record it ends undressed: give a copy.
    void SetAvatarEquipInfo(const EquipAvatarInfo& avatarInfo);
    void SetAvatarEquipInfo(const Messages::AvatarInfo& netAvatarInfo);
    void EquipCostume(int64_t costumeIndex, int64_t costumeDecoIndex = 0);
    void RemoveCostume(int64_t costumeIndex);
    void RemoveAllCostume();
    void RefreshAllCostume(); // every part is made anew
    std::vector<TableRow<CostumeCSVData>> GetOverlapPartsList(int64_t costumeIndex) const;
    void SetSkinColor(Color skinColor); // of its own, which no longer changes with the player's

    // It moves to that object and is seen by who sees that. A canvas is drawn before the avatars of its own order.
    void SetAvatarParent(SceneObject* parent, int canvasSortingLayer = 0, int canvasSortingOrder = 0);
    void SetAvatarLayer(SceneObject* parent, int canvasSortingLayer = 0, int canvasSortingOrder = 0);
    void Show() { GetObject().SetActive(true); }
    void Hide() { GetObject().SetActive(false); }

    // Paused it stands still. Its springs and decorations pause with it, or go where that is wanted.
    void SetAniResumePause(bool isActive, bool springActiveControll, bool decoActiveControll);
    bool IsActiveSpringManager() const;
    void SetIsActiveSpringManager(bool isActive); // unless the phone is too slow
    void SetIsActiveCostumeDeco(bool isActive);

    // Shifts from one idle pose to another now and then.
    bool IsAutoDefaultIdleMotionChange() const { return _autoIdleMotionChangeCor.IsRunning(); }
    void SetIsAutoDefaultIdleMotionChange(bool isChanging);
    void MyMotion(); // the one that it wears
    void SetResultMotion(bool isSucces);
    // Both partners get the same seed, and so do the same. Or one pose, of which both have a half.
    void SetCoupleMotion(int randomSeed, bool isEquipCoupleMotion, bool isMale,
                         const std::string& coupleMotionAnimationName);
    void SetShowPuzzleMotion(int randomSeed);
    void PlayDanceMotion(int danceMotionIndex, bool isQueue, Shared<AnimationClip> danceMotionClip = nullptr,
                         Shared<AnimationClip> idleMotionClip = nullptr);

    void ShowEmoticon(int64_t costumeIndex);
    void HideEmoticon();

    void OnChangeQualityLevel(QualityLevelType qualityLevel) override;

protected:
    void LateUpdate() override;

private:
    void FollowPlayersSkin();
    Task<> AutoDefaultIdleMotionChange();
    Task<> AutoCoupleIdleMotionChange(int randomSeed, bool isMale);
    Task<> AutoShowPuzzleIdleMotionChange(int randomSeed);
    bool IsIdle() const;

    Ref<AvatarPartsController> _partsController;
    Ref<SpringManager> _springManager;
    Ref<CommonAnimation> _commonAnimation;
    Ref<::AvatarCanvas> _avatarCanvas;
    Ref<Transform> _headBoneObject;
    int _maxCoplueMotionCount = 4, _maxShowPuzzleMotionCount = 3; // clips of their idles

    EquipAvatarInfo _avatarEquipInfo;
    bool _isAvatarPause = false, _isActiveSpringManager = true, _isActiveCostumeDeco = true;
    TaskHandle _autoIdleMotionChangeCor, _coupleMotion, _showPuzzleMotion;
};
