/*
 * Fills the label over an avatar's head and keeps it in place. The setters write texts and
 * pictures, while UpdateTracker scales the canvas, moves it to its target and turns it to the
 * camera, in every LateUpdate and when the label is shown. The canvas hangs below the avatar or at
 * the root of the scene, and Scale depends on which, by the flag that SetAvatarCanvasPosition
 * keeps. Initialize and Clear lead to the same empty state.
 */
#include "client/avatar/AvatarCanvas.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/AvatarController.h"
#include "client/community/CoupleStoreUtility.h"
#include "client/fam/FamSimpleInfo.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "client/social/emoticons/AvatarChatController.h"
#include "client/social/emoticons/AvatarEmoticonController.h"
#include "client/ui/widgets/ImageUtility.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(AvatarCanvas, _myAvatarController, _canvas, _scaleRate, _fixedScaleRate, _isFixedScale, _target, _tracker,
         _avatarHudGroup, _levelText, _nicknameText, _dancerGradeImage, _coupleRingImage, _famNameObjectGroup,
         _famMarkObjectGroup, _famNameText, _emoticonController, _chatController)

void AvatarCanvas::Initialize() {
    GetObject().SetActive(true);
    Empty();
}

void AvatarCanvas::Clear() { Empty(); }

void AvatarCanvas::Empty() {
    // A canvas left at the root would not go along when the avatar is moved or put away.
    SetAvatarCanvasPosition(/*avatarControllerChild=*/true);
    HideAvatarInfo();
    _emoticonController->Hide();
    _chatController->Hide();
    // In its pool it would keep pictures of packages that are closed meanwhile, and others open these anew.
    DancerGradeUtility::SetSpriteDancerGrade(_dancerGradeImage, 0);
    SetCoupleRing(0);
}

void AvatarCanvas::SetAvatarCanvasPosition(bool avatarControllerChild) {
    _isAvatarControllerChildPosition = avatarControllerChild;
    // The scale that suits the new parent comes with the next UpdateTracker.
    GetObject().SetParent(avatarControllerChild ? &_myAvatarController->GetObject() : nullptr, /*keepWorld=*/false);
}

void AvatarCanvas::SetSorting(int sortingLayerId, int sortingOrder) {
    _canvas->SetSortingLayerId(sortingLayerId);
    _canvas->SetSortingOrder(sortingOrder);
}

void AvatarCanvas::SetAvatarInfo(const std::string& nickname, int userLevel, int dancerGrade, int64_t coupleRingID,
                                 const FamSimpleInfo& famInfo) {
    SetNickName(nickname);
    SetLevel(userLevel);
    DancerGradeUtility::SetSpriteDancerGrade(_dancerGradeImage, dancerGrade);
    SetCoupleRing(coupleRingID);
    SetFamInfo(famInfo);
}

void AvatarCanvas::SetNickName(const std::string& nickName) { _nicknameText->SetText(nickName); }

void AvatarCanvas::SetLevel(int userLevel) {
    _levelText->SetText(LanguageUtility::GetDescriptionFormat("avatar_hud_level", userLevel));
}

void AvatarCanvas::SetCoupleRing(int64_t coupleRingID) {
    ImageUtility::ShowSprite(_coupleRingImage, CoupleStoreUtility::GetCoupleRingIconSprite(coupleRingID));
}

void AvatarCanvas::SetFamInfo(const FamSimpleInfo& famInfo) {
    for (const Ref<SceneObject>& part : {_famNameObjectGroup, _famMarkObjectGroup}) part->SetActive(famInfo.IsJoined);
    if (famInfo.IsJoined) _famNameText->SetText("<" + famInfo.FamName + ">");
}

void AvatarCanvas::ShowAvatarInfo(int side) {
    constexpr float Aside = 56;
    RectTransform& place = _avatarHudGroup->GetRect();
    // The shift follows the label's own scale: at 0.5 and side -1 it is 56 * 0.5 * -1 = -28.
    place.SetAnchoredPosition({Aside * place.LocalScale().x * static_cast<float>(side), 0});
    _avatarHudGroup->SetActive(true);
    // Doesn't wait for LateUpdate, so that the label doesn't first appear where it last was.
    UpdateTracker();
}

void AvatarCanvas::HideAvatarInfo() { _avatarHudGroup->SetActive(false); }

void AvatarCanvas::LateUpdate() {
    CommonBehaviour::LateUpdate();
    UpdateTracker();
}

Vector3 AvatarCanvas::Scale() const {
    const Vector3 avatar = _myAvatarController->GetTransform().LossyScale(), one(1, 1, 1);
    const float fixed = _fixedScaleRate * BASE_CANVAS_SCALE, free = _scaleRate * BASE_CANVAS_SCALE;
    // A child inherits the avatar's scale, so it is divided out by the mean of the three axes. For
    // an avatar of scale 2 and a rate of 1 that gives 0.0178 * 3 / 6 = 0.0089, which the parent
    // doubles to 0.0178 again.
    if (_isFixedScale)
        return _isAvatarControllerChildPosition ? one * (fixed * 3 / (avatar.x + avatar.y + avatar.z)) : one * fixed;
    // Here the label grows with the avatar: a child inherits that, at the root it must be
    // multiplied in.
    return _isAvatarControllerChildPosition ? one * free : avatar * free;
}

void AvatarCanvas::UpdateTracker() {
    if (!_myAvatarController) return;
    GetTransform().SetLocalScale(Scale());
    // Without a target the canvas stays where it is, but is still scaled and turned.
    if (_target) _tracker.Follow(GetTransform(), *_target, _myAvatarController->GetTransform());
    HeadTracker::Face(GetTransform(), _targetCamera);
}
