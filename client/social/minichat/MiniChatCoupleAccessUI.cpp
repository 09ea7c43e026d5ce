/*
 * Shows or hides the couple's group, and switches on exactly one of two signs for the partner's
 * presence.
 */
#include "client/social/minichat/MiniChatCoupleAccessUI.h"

DESCRIBE(MiniChatCoupleAccessUI, _coupleAccessUIGroup, _coupleOnUIGroup, _coupleOffUIGroup)

void MiniChatCoupleAccessUI::SetEnableCoupleAccessUI(bool isCouple, bool isCoupleAccess) {
    _coupleAccessUIGroup->SetActive(isCouple);
    _coupleOnUIGroup->SetActive(isCoupleAccess);
    _coupleOffUIGroup->SetActive(!isCoupleAccess);
}
