/*
 * Builds the celebration from the player's couple data: OpenForPlayer checks that the members are
 * known and creates the pop-up, then Open fills it with both of them and the partner's name.
 */
#include "client/community/couple/CoupleAcceptPopUp.h"

#include "client/app/language/LanguageUtility.h"
#include "client/community/couple/CoupleUserUI.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(CoupleAcceptPopUp, _maleCoupleUserUI, _feMaleCoupleUserUI, _coupleAcceptText)

void CoupleAcceptPopUp::OpenForPlayer() {
    const CoupleInfo& couple = NetDataManager::PlayerData().Couple;
    // Open dereferences all three without a check of its own, so an incomplete couple gets no
    // pop-up at all.
    if (!couple.MaleUserInfo() || !couple.FeMaleUserInfo() || !couple.OtherUserInfo()) return;
    if (Ref<CoupleAcceptPopUp> popup = CreateFrom<CoupleAcceptPopUp>("Popup/Couple/CoupleAcceptPopUp"))
        popup->Open(couple);
}

void CoupleAcceptPopUp::Open(const CoupleInfo& couple) {
    Celebrate();
    _maleCoupleUserUI->SetUser(couple.MaleUserInfo()->UserInfo);
    _feMaleCoupleUserUI->SetUser(couple.FeMaleUserInfo()->UserInfo);
    _coupleAcceptText->SetText(
        LanguageUtility::GetDescriptionFormat("couple_requset_success_des", couple.OtherUserInfo()->UserInfo.UserNick));
}
