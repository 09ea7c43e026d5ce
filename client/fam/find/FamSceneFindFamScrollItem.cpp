/*
 * Draws one fam of the list and lets the player look at it or ask to join. The join button depends
 * on FamFindNetData and not on the fam itself, so the row has to be refreshed after a request for
 * the button to change. Joining is confirmed in a message box first.
 */
#include "client/fam/find/FamSceneFindFamScrollItem.h"

#include "client/app/language/LanguageUtility.h"
#include "client/fam/FamCrestUI.h"
#include "client/fam/FamFindNetData.h"
#include "client/fam/FamPacket.h"
#include "client/fam/find/PopFamInfo.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/core/Format.h"
#include "engine/ui/Button.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(FamSceneFindFamScrollItem, _famCrest, _famNameText, _famLevelText, _dailyFamPointText, _weeklyFamPointText,
         _famMemberCountText, _famJoinTypeText, _famJoinBtn, _famJoinBtnText, OnClickFamInfo, OnClickJoin)

void FamSceneFindFamScrollItem::UpdateContent(const ScrollItemFamInfo& item) {
    // Kept for the clicks and for RefreshContent, which need the fam after this call.
    _curItem = item;
    const FamInfo& fam = *item;
    _famCrest->SetFam(fam.FamSeq);
    _famNameText->SetText(fam.FamName);
    _famLevelText->SetText(fam.GetLanguage_FamLevel());
    _dailyFamPointText->SetText(Format("{0:n0}", fam.DailyFp));
    _weeklyFamPointText->SetText(Format("{0:n0}", fam.WeeklyFp));
    _famMemberCountText->SetText(fam.GetLanguage_MemberCount());
    _famJoinTypeText->SetText(fam.GetLanguage_JoinType());
    const bool hasAsked = NetDataManager::FamFindNetData().ContainsJoinRequestFam(fam.FamSeq);
    _famJoinBtn->SetInteractable(!hasAsked);
    _famJoinBtnText->SetText(
        LanguageUtility::GetDescription(hasAsked ? "fam_application_complete" : "fam_application_in"));
}

void FamSceneFindFamScrollItem::OnClickFamInfo() {
    if (auto popup = PopFamInfo::CreatePopup()) popup->Open(*_curItem);
}

void FamSceneFindFamScrollItem::OnClickJoin() {
    // The question holds its own pointer to the fam. The row may be given another fam while the
    // box is open, and _curItem would then send the request to the wrong one.
    MessageBoxUtility::MessageBoxConfirmCancel(
        LanguageUtility::GetDescriptionFormat("fam_join_confirm", _curItem->FamName),
        {this, [fam = _curItem] {
             PacketManager::GetPacketProc<FamPacket>().RequestJoinFam(fam->FamSeq, fam->FamJoinType);
         }});
}
