#include "client/community/couple/CoupleAcceptPopUp.h"

#include "client/app/language/LanguageUtility.h"
#include "client/community/couple/CoupleUserUI.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(CoupleAcceptPopUp, _maleCoupleUserUI, _feMaleCoupleUserUI, _coupleAcceptText)

void CoupleAcceptPopUp::OpenForPlayer() {
    const PlayerInfo& player = NetDataManager::PlayerData();
    if (!player.Couple.MaleUserInfo() || !player.Couple.FeMaleUserInfo()) return;
    if (Ref<CoupleAcceptPopUp> popup = CreatePopup())
        popup->OpenPop(*player.Couple.MaleUserInfo(), *player.Couple.FeMaleUserInfo(), player.Gender);
}

void CoupleAcceptPopUp::OpenPop(const Messages::UserCoupleInfo& male, const Messages::UserCoupleInfo& female,
                                GenderType myGender) {
    Celebrate();
    _maleCoupleUserUI->SetUser(male.UserInfo);
    _feMaleCoupleUserUI->SetUser(female.UserInfo);
    const Messages::UserSimple& partner = myGender == GenderType::M ? female.UserInfo : male.UserInfo;
    _coupleAcceptText->SetText(LanguageUtility::GetDescriptionFormat("couple_requset_success_des", partner.UserNick));
}
