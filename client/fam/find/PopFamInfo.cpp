/*
 * Shows the details of one fam, with its master and points, and lets a player without a fam ask to
 * join. It opens either with a FamInfo at hand or with a number, for which Load fetches the data
 * first. Both ways end in UpdateUI, which draws _curFamInfo. The answer to the join request closes
 * the popup, or switches its button off if it was refused.
 */
#include "client/fam/find/PopFamInfo.h"

#include "client/app/GameManager.h"
#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneControllManager.h"
#include "client/avatar/profile/UserProfileUI.h"
#include "client/fam/FamCrestUI.h"
#include "client/fam/FamFindNetData.h"
#include "client/fam/FamPacket.h"
#include "client/fam/FamUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/core/Format.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopFamInfo, _uiGroup, _famCrest, _famNameText, _famLevelText, _famRegDtText, _famMemberCountText,
         _famJoinTypeText, _userProfileUI, _masterDancerGradeImage, _masterNickText, _dailyFamPointText,
         _weeklyFamPointText, _famMessageText, _famJoinBtn, _famJoinBtnText, OnClickJoinBtn)

void PopFamInfo::Open(const FamInfo& famInfo) {
    OpenPop();
    // A copy, so the popup doesn't depend on the caller's object while it is open.
    _curFamInfo = famInfo;
    UpdateUI();
}

void PopFamInfo::Open(int64_t famSeq) {
    OpenPop();
    // Hidden until UpdateUI runs, or the fam shown before would be seen during loading. If loading
    // fails, the popup closes.
    _uiGroup->SetActive(false);
    StartTask(Load(famSeq));
}
Task<> PopFamInfo::Load(int64_t famSeq) {
    if (!co_await PacketManager::GetPacketProc<FamPacket>().RequestFamInfo(famSeq).Succeeds()) co_return ClosePop();
    _curFamInfo = NetDataManager::FamInfoPopupNetData();
    UpdateUI();
}

// Only the fam's scene shows by itself what has changed, and asks for the new fam.
void PopFamInfo::PacketResultCallback(PacketHeader header, int result) {
    if (!Succeeded(result)) return _famJoinBtn->SetInteractable(false);
    if (GameManager::SceneCtr().CurrentScene() != SceneType::Fam) {
        // Tells the two good outcomes apart: the player is a member at once, or his request now
        // waits for approval. Only a member has a fam to enter.
        const bool isMember = NetDataManager::FamFindNetData().IsFreeTypeFamJoinSuccess;
        if (isMember) PacketManager::GetPacketProc<FamPacket>().RequestFamEnter();
        SnackMessageUtility::SetSnackMessage(
            LanguageUtility::GetDescription(isMember ? "chat_talk_msg_system10" : "fam_application_complete"));
    }
    ClosePop();
}

void PopFamInfo::UpdateUI() {
    const FamInfo& fam = _curFamInfo;
    _uiGroup->SetActive(true);
    _famCrest->SetFam(fam.FamSeq);
    _famNameText->SetText(fam.FamName);
    _famLevelText->SetText(fam.GetLanguage_FamLevel());
    _famRegDtText->SetText(fam.GetLanguage_RegDt());
    _famMemberCountText->SetText(fam.GetLanguage_MemberCount());
    _famJoinTypeText->SetText(fam.GetLanguage_JoinType());
    // A fam may come without its master, and default values are then shown in his place.
    const UserInfo master = fam.MasterInfo.value_or(UserInfo());
    _userProfileUI->SetProfile(master.UserSimpleNetData(), /*useLevel=*/true);
    DancerGradeUtility::SetSpriteDancerGrade(_masterDancerGradeImage, master.DancerGrade);
    _masterNickText->SetText(master.NickName);
    _dailyFamPointText->SetText(Format("{0:n0}", fam.DailyFp));
    _weeklyFamPointText->SetText(Format("{0:n0}", fam.WeeklyFp));
    _famMessageText->SetText(fam.Comments);
    UpdateJoinButton();
}

static bool HasAsked(int64_t famSeq) { return NetDataManager::FamFindNetData().ContainsJoinRequestFam(famSeq); }
static bool IsInFam() { return NetDataManager::PlayerData().Fam.IsJoined; }

void PopFamInfo::UpdateJoinButton() {
    // A player who is in a fam sees the usual text on a button that is switched off, even if he
    // had asked this fam before.
    const bool hasAsked = !IsInFam() && HasAsked(_curFamInfo.FamSeq);
    _famJoinBtn->SetInteractable(!IsInFam() && !hasAsked);
    _famJoinBtnText->SetText(
        LanguageUtility::GetDescription(hasAsked ? "fam_application_complete" : "fam_application_in"));
}

void PopFamInfo::OnClickJoinBtn() {
    // Tested again at the click, since he may have joined or asked elsewhere after the button was
    // drawn.
    if (IsInFam() || HasAsked(_curFamInfo.FamSeq)) return;
    PacketManager::GetPacketProc<FamPacket>().RequestJoinFam(_curFamInfo.FamSeq, _curFamInfo.FamJoinType);
}
