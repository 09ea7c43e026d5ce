/*
 * Draws the couple's page in one of two forms, the pair with its card or the player alone with his
 * proposals, by asking the player's data whether he is in a couple. Prepare reads that data anew
 * and then UpdateUI sets the figures, the panels and the slide menu. Later packets and player
 * changes either repeat the whole update or replace just the name or the comment. Changes that
 * need the servers go through ReadAnew, which waits for a quiet moment and runs Prepare again.
 */
#include "client/community/couple/CoupleScene.h"

#include "client/app/scenes/SceneLoader.h"
#include "client/avatar/AvatarController.h"
#include "client/avatar/AvatarUtility.h"
#include "client/avatar/AvatarWindow.h"
#include "client/community/CoupleStoreUtility.h"
#include "client/community/CoupleWindow.h"
#include "client/community/couple/CoupleInfoUI.h"
#include "client/community/couple/CouplePacket.h"
#include "client/community/couple/CoupleSceneSlideUI.h"
#include "client/community/couple/CoupleSceneSoloUI.h"
#include "client/lobby/GuideController.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/motion/CommonAnimation.h"
#include "engine/render/Sprite.h"
#include "engine/ui/Image.h"

DESCRIBE(CoupleScene, _couple, _solo, _coupleWallpaperImage, _coupleSceneSlideUI, _coupleSceneSoloUI, _coupleInfoUI,
         OnClickCoupleGuide)

static PlayerInfo& Player() { return NetDataManager::PlayerData(); }

// ---- Coming and going

Task<> CoupleScene::Prepare() {
    // The outcome is awaited but not looked at, so UpdateUI runs after a failure too and draws
    // from the data already held.
    co_await PacketManager::GetPacketProc<CouplePacket>().RequestGetInitCoupleData().Succeeds(); // or what is known
    UpdateUI();
}

void CoupleScene::SceneExit() {
    Base::SceneExit();
    // Hides both windows, so it needn't know which form the page had last.
    _couple->Hide();
    _solo->Hide();
}

// ---- What is seen

void CoupleScene::UpdateUI() {
    SetCharacter();
    SetUIType();
    _coupleSceneSlideUI->SetSlideUI(Player().Couple.IsCouple());
}

// Of his own half, which can still be missing after the login, the player himself knows enough.
static CoupleUIInfo CoupleToShow() {
    // Dereferences CommonCoupleInfo, so both callers ask IsCouple first.
    const CoupleInfo& couple = Player().Couple;
    // Stands in where a half is missing. Just its UserInfo is filled in; the other fields keep
    // their defaults.
    Messages::UserCoupleInfo me;
    me.UserInfo = Player().UserSimpleNetData();
    return {*couple.CommonCoupleInfo(), couple.MaleUserInfo().value_or(me), couple.FeMaleUserInfo().value_or(me)};
}

void CoupleScene::SetCharacter() {
    const bool isCouple = Player().Couple.IsCouple();
    // Exactly one of the two objects is active, and the window of the other is hidden before the
    // new one is shown.
    _couple->GetObject().SetActive(isCouple);
    _solo->GetObject().SetActive(!isCouple);
    if (isCouple) {
        const CoupleUIInfo couple = CoupleToShow();
        _solo->Hide();
        _couple->Show(CoupleWindow::OutfitOf(couple.MaleUserInfo), CoupleWindow::OutfitOf(couple.FemaleUserInfo));
        // The pose comes from what the couple wears; without one, motion 0 is set.
        const auto pose = Player().EquipCoupleAvatar.GetEquipCostumeInfo(CoupleCostumeSlotType::PoseMotion);
        return _couple->SetCoupleMotion(pose ? pose->Index : 0);
    }
    _couple->Hide();
    _solo->Show(Player().EquipAvatar);
    const bool isMale = Player().Gender == GenderType::M;
    auto clip = AvatarUtility::GetAvatarAnimationClip(Player().Gender, isMale ? "Solo_M_0001" : "Solo_F_0001",
                                                      AvatarUtility::AnimationSubFolderType::CoupleMotion,
                                                      /*isDefaultResource=*/false);
    // Without a clip or an avatar the figure simply keeps the motion it has.
    if (clip && _solo->Avatar())
        _solo->Avatar()->AvatarAnimator()->CrossFade(clip, CommonAnimation::DEFAULT_BLEND_TIME);
}

void CoupleScene::SetUIType() {
    const CoupleInfo& couple = Player().Couple;
    _coupleSceneSoloUI->SetEnableUI(!couple.IsCouple());
    _coupleInfoUI->GetObject().SetActive(couple.IsCouple());
    // The card is filled just for a couple, since CoupleToShow needs one.
    if (couple.IsCouple()) _coupleInfoUI->SetUI(CoupleToShow(), {.validChangeInfo = true, .isCoupleScene = true});
    // Without a sprite the image keeps its present picture.
    if (auto wallpaper = CoupleStoreUtility::GetCoupleWallpaperSprite(CoupleInfoUI::DEFAULT_WALLPAPER))
        _coupleWallpaperImage->SetSprite(wallpaper);
}

void CoupleScene::OnClickCoupleGuide() { GuideController::Instance()->Show(GuideType::couple_guide_btn); }

// ---- What changes meanwhile

void CoupleScene::OnPacketResult(PacketHeader header, int result) {
    Base::OnPacketResult(header, result);
    // A failed request changes nothing on the page.
    if (!Succeeded(result)) return;
    const CoupleInfo& couple = Player().Couple;
    // These decide whether there is a couple at all, so the figures and panels must be swapped
    // together. A new name or comment needs only its own text replaced.
    if (header == COUPLE_MINOR::AcceptCoupleRequest || header == COUPLE_MINOR::NTFAcceptCoupleRequest ||
        header == COUPLE_MINOR::DeleteCouple || header == COUPLE_MINOR::NTFDeleteCouple) {
        UpdateUI();
    } else if (header == COUPLE_MINOR::UpdateCoupleNickName || header == COUPLE_MINOR::NTFChangedCoupleNick) {
        // Covers the player's own change and the announced one alike, as the name is read from the
        // stored couple and not from the packet.
        ShowName();
    } else if ((header == COUPLE_MINOR::UpdateCoupleComments || header == COUPLE_MINOR::NTFChangedCoupleComments) &&
               couple.IsCouple()) {
        _coupleInfoUI->ChangeCoupleComment(couple.CommonCoupleInfo()->Comments);
    }
}

void CoupleScene::ShowName() {
    const CoupleInfo& couple = Player().Couple;
    // Checked here because the callers don't: without a couple there may be no common data to
    // dereference.
    if (couple.IsCouple()) _coupleInfoUI->ChangeCoupleNickName(couple.CommonCoupleInfo()->NickName);
}

void CoupleScene::OnPlayerChanged(const PlayerChanges& news) {
    // Costumes are drawn from the player's data at hand, so no request is needed.
    if (news.Costumes) UpdateUI();
    const bool hasNewPoints = news.Items && CoupleInfo::NewPoints() > 0; // they count once the servers are asked
    if ((news.Profile || hasNewPoints) && Player().Couple.IsCouple()) {
        // A newer change replaces a reading that still waits. If the profile changes twice while a
        // pop-up is open, the first wait is stopped and one request goes out after the pop-up
        // closes.
        _readingAnew.Stop();
        _readingAnew = StartTask(ReadAnew());
    }
    if (news.Everything) ShowName();
}

// Not while he still looks at what he has got, nor on his way elsewhere: the loading block would cover it.
Task<> CoupleScene::ReadAnew() {
    // Both conditions must hold at the same moment: closing a pop-up isn't enough while another
    // scene is loading.
    co_await Wait::Until([this] { return !HasPopUp() && !SceneLoader::IsSceneLoad(); });
    co_await Prepare();
}

void CoupleScene::OnNetworkError(PacketHeader header, const std::string& errorMsg) {
    Base::OnNetworkError(header, errorMsg);
    // Other packets' errors get just the base class's handling. The cast is needed because Major
    // is compared as a byte.
    if (header.Major == static_cast<uint8_t>(MAJOR::Couple)) NetworkUtility::RecvPacketError(header, errorMsg);
}
