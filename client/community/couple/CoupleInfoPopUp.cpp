/*
 * Shows the details of a couple, the player's own or another, optionally as a preview. OpenPop
 * stores the mode and starts Open, which hides the content, fetches the couple and draws it only
 * once the data is there. The drawing methods read the result through Viewed, from shared net
 * data, and look up most costume slots through CoupleInfoUI::IndexOf with a default to fall back
 * on.
 */
#include "client/community/couple/CoupleInfoPopUp.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/AvatarCanvas.h"
#include "client/avatar/AvatarController.h"
#include "client/community/CoupleNameTag.h"
#include "client/community/CoupleStoreUtility.h"
#include "client/community/CoupleWindow.h"
#include "client/community/couple/CoupleInfoUI.h"
#include "client/community/couple/CouplePacket.h"
#include "client/fam/FamSimpleInfo.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/widgets/ImageUtility.h"
#include "engine/render/Sprite.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(CoupleInfoPopUp, _uiGroup, _couple, _coupleInfoUI, _previewGroupObject, _previewDescText, _coupleNickNameText,
         _wallpaperImage, _titleDescBGImage, _bgImage, _frameImage, _nameTag)

using ImageUtility::ShowSprite;

// Only valid after a successful request: OtherCoupleInfo may be empty, and Open tests it before
// anything is drawn.
static const CoupleUIInfo& Viewed() { return *NetDataManager::CoupleData().OtherCoupleInfo; }

void CoupleInfoPopUp::OpenPop(int64_t coupleSeq, bool isPreview, const EquipCoupleAvatarInfo& equipCoupleAvatarInfo) {
    PopUpBase::OpenPop();
    _isPreview = isPreview;
    // Remembered now, because once the couple is gone CoupleUserSeq gives -1 and the comparison
    // would no longer match.
    _isOwn = coupleSeq == NetDataManager::PlayerData().Couple.CoupleUserSeq();
    _equipCoupleAvatarInfo = equipCoupleAvatarInfo;
    StartTask(Open(coupleSeq));
}

Task<> CoupleInfoPopUp::Open(int64_t coupleSeq) {
    _uiGroup->SetActive(false);
    // A success without data closes the pop-up too, since Viewed dereferences it.
    if (!co_await PacketManager::GetPacketProc<CouplePacket>().RequestDetailInfo(coupleSeq).Succeeds() ||
        !NetDataManager::CoupleData().OtherCoupleInfo)
        co_return ClosePop();
    _uiGroup->SetActive(true);
    _coupleInfoUI->SetUI(Viewed(), {.tryingOn = TryingOn()});
    SetCoupleCharacter();
    SetEquipCoupleCostumeUI();
}

void CoupleInfoPopUp::PacketResultCallback(PacketHeader, int) {
    // The end of the player's couple doesn't concern a pop-up that shows somebody else's.
    if (_isOwn && !NetDataManager::PlayerData().Couple.IsCouple()) ClosePop();
}

static void ShowNamePlate(const Ref<AvatarController>& avatar, const Messages::UserCoupleInfo& member, int64_t ring,
                          int side) {
    if (!avatar) return;
    const Messages::UserSimple& user = member.UserInfo;
    AvatarCanvas& plate = *avatar->AvatarCanvas();
    plate.SetAvatarInfo(user.UserNick, user.Level, user.UserGrade, ring, FamSimpleInfo(member.UserFamInfo));
    plate.ShowAvatarInfo(side);
}

void CoupleInfoPopUp::SetCoupleCharacter() {
    _couple->Show(CoupleWindow::OutfitOf(Viewed().MaleUserInfo), CoupleWindow::OutfitOf(Viewed().FemaleUserInfo));
    // Without a pose in that slot the motion index is 0.
    _couple->SetCoupleMotion(CoupleInfoUI::IndexOf(Viewed(), TryingOn(), CoupleCostumeSlotType::PoseMotion, 0));
    const int64_t ring = CoupleStoreUtility::GetEquipCoupleRingIndex(Viewed().CommonCoupleInfo.Equips);
    ShowNamePlate(_couple->Male(), Viewed().MaleUserInfo, ring, /*side=*/-1);
    ShowNamePlate(_couple->Female(), Viewed().FemaleUserInfo, ring, /*side=*/1);
}

void CoupleInfoPopUp::SetEquipCoupleCostumeUI() {
    using enum CoupleCostumeSlotType;
    auto index = [&](CoupleCostumeSlotType slot, int64_t otherwise) {
        return CoupleInfoUI::IndexOf(Viewed(), TryingOn(), slot, otherwise);
    };
    const int64_t registration = index(Registration, CoupleInfoUI::DEFAULT_REGISTRATION);
    // For the default registration the title, background and frame are given no sprite; the
    // wallpaper is a slot of its own and is looked up either way.
    const bool isPlain = registration == CoupleInfoUI::DEFAULT_REGISTRATION;
    ShowSprite(_wallpaperImage,
               CoupleStoreUtility::GetCoupleWallpaperSprite(index(Wallpaper, CoupleInfoUI::DEFAULT_WALLPAPER)));
    ShowSprite(_titleDescBGImage,
               isPlain ? nullptr : CoupleStoreUtility::GetCoupleRegestrationTitleSprite(registration));
    ShowSprite(_bgImage, isPlain ? nullptr : CoupleStoreUtility::GetCoupleRegistrationBGSprite(registration));
    ShowSprite(_frameImage, isPlain ? nullptr : CoupleStoreUtility::GetCoupleRegistrationFrameSprite(registration));
    _coupleNickNameText->SetText(Viewed().CommonCoupleInfo.NickName);
    _nameTag->Show(index(Ring, CoupleInfoUI::DEFAULT_RING));
    _previewGroupObject->SetActive(_isPreview);
    // The text needs the item's name, so an id without a table row leaves the label as it was.
    if (auto costume = CoupleStoreUtility::GetCoupleCostumeTableData(registration); costume && _isPreview)
        _previewDescText->SetText(
            LanguageUtility::GetDescriptionFormat("couplestore_pop_registration_preview_des", costume->ItemName()));
}
