/*
 * Shows the slide menu just to couples, and opens the couple's card or the pop-up for breaking up
 * from its two buttons.
 */
#include "client/community/couple/CoupleSceneSlideUI.h"

#include "client/avatar/wardrobe/dressroom/DressroomScene_FoldoutGroupUI.h"
#include "client/community/couple/CoupleBreakPopUp.h"
#include "client/community/couple/CoupleInfoPopUp.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"

DESCRIBE(CoupleSceneSlideUI, _foldout, OnClickCoupleRegistration, OnClickCoupleBreak)

void CoupleSceneSlideUI::SetSlideUI(bool isCouple) {
    GetObject().SetActive(isCouple);
    // Done at every update for a couple, so a redraw of the page also resets the fold.
    if (isCouple) _foldout->FoldoutAction(/*action=*/false, /*appear=*/true);
}

void CoupleSceneSlideUI::OnClickCoupleRegistration() {
    // If no pop-up could be created, the touch does nothing. The couple's number is read at the
    // touch, not kept from SetSlideUI.
    if (Ref<CoupleInfoPopUp> popup = CoupleInfoPopUp::CreatePopup())
        popup->OpenPop(NetDataManager::PlayerData().Couple.CoupleUserSeq(), /*isPreview=*/false, {});
}

void CoupleSceneSlideUI::OnClickCoupleBreak() {
    if (Ref<CoupleBreakPopUp> popup = CoupleBreakPopUp::CreatePopup()) popup->OpenPop();
}
