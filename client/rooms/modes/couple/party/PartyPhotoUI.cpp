/*
 * Sets up the commemorative photo of a party, with the couple, their guests, a decoration and a
 * text, and lets the player save a picture of it. SetPhotoUI activates the object that Wake had
 * hidden, and then fills it from the party's results. Couple and guests both go through Place,
 * which dresses an avatar and freezes it in a pose. A click on the screenshot button leads to
 * Capture, at once or after a permission has been granted.
 */
#include "client/rooms/modes/couple/party/PartyPhotoUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/phone/PermissionUtility.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/avatar/AvatarController.h"
#include "client/avatar/AvatarUtility.h"
#include "client/avatar/AvatarWindow.h"
#include "client/avatar/profile/CaptureScreenShotUtility.h"
#include "client/base/UniqueRandom.h"
#include "client/net/NetReason.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/motion/CommonAnimation.h"
#include "engine/app/Screen.h"
#include "engine/core/DateTime.h"
#include "engine/core/Format.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"
#include "protocol/Ingame.h"

using namespace Messages;
using LanguageUtility::GetDescriptionFormat;

DESCRIBE(DecoSpriteInfo, _leftTopSprite, _rightBottomSprite)
DESCRIBE(PartyPhotoUI, _leftTopDecoImage, _rightBottomDecoImage, _decoSpriteInfoList, _descriptionText, _dayText,
         _descriptionKey, _dayKey, _screenshotActivateObjectList, _maleAvatar, _femaleAvatar, _observerAvatars,
         OnClickScreenShot, OnClickConfirm)

void PartyPhotoUI::Wake() {
    CommonBehaviour::Wake();
    GetObject().SetActive(false);
}

// In the first moment of the pose. One that isn't there leaves him as he stands.
static void Place(AvatarWindow& window, const RoomUserAvatar& user, const Shared<AnimationClip>& pose) {
    EquipAvatarInfo outfit(user.UserInfo.AvatarGender);
    outfit.SetEquipAvatarInfo(user.AvatarInfo);
    window.Show(outfit);
    Ref<AvatarController> avatar = window.Avatar();
    // The window may have no avatar even after Show; then there is nothing to pose.
    if (!avatar) return;
    // The pose has to be started before the pause on the next line, which then holds it still. The
    // springs and decorations of the avatar are stopped along with it.
    if (pose) avatar->AvatarAnimator()->Play(pose);
    avatar->SetAniResumePause(/*isActive=*/false, /*springActiveControll=*/false, /*decoActiveControll=*/false);
}

static constexpr auto PhotoFolder = AvatarUtility::AnimationSubFolderType::WeddingPhoto;

static Shared<AnimationClip> CouplePose(GenderType gender) {
    // The clips differ by gender, and the name ends with that of the gender. One that can't be
    // loaded is left to Place, which takes an empty pose.
    return AvatarUtility::GetAvatarAnimationClip(gender, Format("animation_wedding_photo_03_{0}", EnumName(gender)),
                                                 PhotoFolder, /*isDefaultResource=*/false);
}

void PartyPhotoUI::SetPhotoUI(const PartyIngameResultsNtf& party) {
    GetObject().SetActive(true);
    ShowDecoration();
    std::string maleName, femaleName;
    for (const RoomUserAvatar& dancer : party.Dancers) {
        const GenderType gender = dancer.UserInfo.AvatarGender;
        // There is one place for a man and one for a woman, so a dancer of any other gender value
        // is left out. Should two have the same gender, the later one replaces the earlier in both
        // avatar and name.
        if (gender != GenderType::M && gender != GenderType::F) continue;
        const bool isMale = gender == GenderType::M;
        Place(isMale ? *_maleAvatar : *_femaleAvatar, dancer, CouplePose(gender));
        (isMale ? maleName : femaleName) = dancer.UserInfo.UserNick;
    }
    ShowGuests(party.Observers);
    // Comes after the loop, which collects the names. A name stays empty if no dancer of that
    // gender was in the list.
    ShowText(maleName, femaleName);
}

void PartyPhotoUI::ShowDecoration() {
    // With no decorations the images keep what they have; the draw below needs at least one to
    // choose from.
    if (_decoSpriteInfoList.empty()) return;
    // The upper bound is the size of the list, so the drawn number has to stay below it to be a
    // valid index. Both corners come from the same entry, which keeps them matching.
    UniqueRandom decorations(0, static_cast<int>(_decoSpriteInfoList.size()), _randomSeed);
    const DecoSpriteInfo& deco = _decoSpriteInfoList[decorations.Get()];
    _leftTopDecoImage->SetSprite(deco._leftTopSprite);
    _rightBottomDecoImage->SetSprite(deco._rightBottomSprite);
}

void PartyPhotoUI::ShowGuests(const std::vector<RoomUserAvatar>& guests) {
    // Stops at the shorter of the two lists. With 3 guests and 5 windows, the first 3 are filled
    // and the others are left alone; with 7 guests, the last 2 don't appear. Windows count from 0
    // but clips from 1, so the first guest gets the pose ending in 01.
    for (size_t i = 0; i < std::min(guests.size(), _observerAvatars.size()); ++i)
        Place(*_observerAvatars[i], guests[i],
              AvatarUtility::GetAvatarAnimationClip(Format("animation_wedding_guest_photo_{0:00}", i + 1), PhotoFolder,
                                                    /*isDefaultResource=*/false));
}

void PartyPhotoUI::ShowText(const std::string& maleName, const std::string& femaleName) {
    // The date is taken when the photo is shown, not from the party's results.
    const DateTime today = DateTime::Now();
    _descriptionText->SetText(GetDescriptionFormat(_descriptionKey, maleName, femaleName));
    _dayText->SetText(GetDescriptionFormat(_dayKey, today.Year(), today.Month(), today.Day()));
}

// ---- The player's own picture of it

void PartyPhotoUI::OnClickScreenShot() {
    // With the permission there, the picture is taken right away. Otherwise the request runs as a
    // task, and its answer decides; a refusal takes no picture.
    if (PermissionUtility::PermissionCheck(PermissionType::Read)) return Capture();
    StartTask(PermissionUtility::RequestCompulsoryPermission(PermissionType::ReadWrite, {this, [this](bool isGranted) {
                                                                                             if (isGranted) Capture();
                                                                                         }}));
}

void PartyPhotoUI::Capture() {
    // Hides the parts that shouldn't be in the picture. They must stay hidden until the callback,
    // as the result is only reported there.
    for (const Ref<SceneObject>& part : _screenshotActivateObjectList) part->SetActive(false);
    CaptureScreenShotUtility::CaptureScreenShotPicture(
        {0, 0, static_cast<float>(Screen::Width()), static_cast<float>(Screen::Height())}, {.useDefaultCamera = true},
        {this, [this](bool isSuccess, const std::string& message) {
             if (!isSuccess) MessageBoxUtility::MessageBoxConfirm(NetReason::Translate(message));
             // Runs after success and failure alike, or a failed capture would leave these parts
             // hidden.
             for (const Ref<SceneObject>& part : _screenshotActivateObjectList) part->SetActive(true);
         }});
}

void PartyPhotoUI::OnClickConfirm() { SceneLoader::SceneLoad(SceneType::ZivOzozEzudUvud); }
