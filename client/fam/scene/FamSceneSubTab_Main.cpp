/*
 * Fills the main page from the stored fam data: the fam's card, the player's own part and the
 * message. Open and UpdateUI draw all three, while a server answer redraws only the part it is
 * about. The message field is the delicate one, since the player may be typing when news arrives:
 * UpdateFamMessage compares the field with _shownMessage and the stored Comments before it
 * overwrites anything, and OnInputEnd_FamMessage sends what has really changed.
 */
#include "client/fam/scene/FamSceneSubTab_Main.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/profile/UserProfileUI.h"
#include "client/community/mail/PopFamMailWrite.h"
#include "client/data/StringFilterUtility.h"
#include "client/fam/FamCrestUI.h"
#include "client/fam/FamJoinNetData.h"
#include "client/fam/FamLevelUtility.h"
#include "client/fam/FamPacket.h"
#include "client/fam/FamUtility.h"
#include "client/fam/scene/PopFamCoinTimeLine.h"
#include "client/fam/scene/PopFamSetting.h"
#include "client/items/InventoryUtility.h"
#include "client/items/MonetaryUtility.h"
#include "client/items/bag/PopMyBag.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "engine/core/Format.h"
#include "engine/core/Text.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/TextLabel.h"
#include "protocol/Limits.h"

DESCRIBE(FamSceneSubTab_Main, _famCrest, _famNameText, _famLevelText, _famExpGagueImage, _famExpText,
         _famCoinThumbImage, _famCoinText, _famMasterNickText, _famRegDtText, _famMemberCountText, _famJoinTypeText,
         _userProfileUI, _myDancerGradeImage, _myNickText, _dailyFamPointText, _weeklyFamPointText, _famMessageInput,
         _famMessagePlaceholderText, _famSettingBtn, _famMailBtn, OnInputEnd_FamMessage, OnClickFamSetting,
         OnClickFamMail, OnClickFamStorage, OnClickFamCoinTimeLine)

using FamUtility::CheckPermission;
using enum FamUtility::ManagementType;

static const FamInfo& Fam() { return NetDataManager::FamJoinNetData().Fam; }

void FamSceneSubTab_Main::Open() {
    // This has to come before the base's Open, which runs UpdateFamMessage: that would take the
    // old text for an unsent one and keep it.
    _famMessageInput->SetTextWithoutNotify(_shownMessage); // nothing of what was typed in vain before
    FamSceneSubTab::Open();
    _famMessageInput->SetCharacterLimit(Limits::FamMessage);
}

void FamSceneSubTab_Main::UpdateUI() {
    UpdateFamInfo();
    UpdateFamMessage();
    UpdateMyInfo();
}

// Of the answers this page listens to, ChangeFamComment is the one that reaches the last branch.
void FamSceneSubTab_Main::PacketResultCallback(PacketHeader header, int) {
    if (header == FAM_MINOR::FamUserInfo)
        UpdateMyInfo();
    else if (header == FAM_MINOR::ChangeFamSetting)
        UpdateFamInfo();
    else
        UpdateFamMessage();
}

void FamSceneSubTab_Main::UpdateFamInfo() {
    _famCrest->SetFam(Fam().FamSeq);
    _famNameText->SetText(Fam().FamName);
    _famLevelText->SetText(Fam().GetLanguage_FamLevel());
    UpdateFamExp();
    _famCoinThumbImage->SetSprite(MonetaryUtility::GetSprite_ObtainItemThumb(MonetaryPointType::FamCoin));
    _famCoinText->SetText(Format("{0:n0}", InventoryUtility::FamInventory().GetValue(MonetaryPointType::FamCoin)));
    // The master's record may be absent, and the name is then left empty.
    _famMasterNickText->SetText(Fam().MasterInfo ? Fam().MasterInfo->NickName : "");
    _famRegDtText->SetText(Fam().GetLanguage_RegDt());
    _famMemberCountText->SetText(Fam().GetLanguage_MemberCount());
    _famJoinTypeText->SetText(Fam().GetLanguage_JoinType());
    // The buttons are hidden from those who may not use them, but only as of the last redraw, so
    // the click handlers ask for the permission again.
    _famSettingBtn->GetObject().SetActive(CheckPermission(FamSetting));
    _famMailBtn->GetObject().SetActive(CheckPermission(FamMail));
}

void FamSceneSubTab_Main::UpdateFamExp() {
    const int need = FamLevelUtility::GetMaxExpFromCurrentLevel(Fam().Level);
    // At the highest level, or where no experience is needed, the bar is full and its text hidden.
    // The test for less than 1 also keeps zero out of the division below. With Exp 30 and a need
    // of 120 the bar fills to 0.25.
    const bool isFull = FamLevelUtility::IsMaxLevel(Fam().Level) || need < 1;
    _famExpText->GetObject().SetActive(!isFull);
    _famExpText->SetText(LanguageUtility::GetDescriptionFormat("fam_level_current", Fam().Exp, need));
    _famExpGagueImage->SetFillAmount(isFull ? 1 : static_cast<float>(Fam().Exp) / static_cast<float>(need));
}

void FamSceneSubTab_Main::UpdateFamMessage() {
    const bool mayWrite = CheckPermission(FamMessage);
    _famMessageInput->SetInteractable(mayWrite);
    _famMessagePlaceholderText->SetText(mayWrite ? LanguageUtility::GetDescription("fam_hi_notice") : "");
    const std::string& typed = _famMessageInput->Text();
    // A text is unsent when it differs both from what the player found and from what the fam has
    // now. If he found "A" and typed "B" while the fam's message became "C", "B" stays. Once
    // Comments is "B" too, it no longer counts as unsent and becomes the shown message. Without
    // the permission nothing counts as unsent, and the fam's message replaces it.
    const bool isUnsent = mayWrite && typed != _shownMessage && typed != Fam().Comments;
    if (isUnsent || _famMessageInput->IsFocused()) return; // what the player types is his, whatever happens meanwhile
    _famMessageInput->SetTextWithoutNotify(Text::IsEmptyOrBlank(Fam().Comments) ? "" : Fam().Comments);
    // Read back from the field, not from Comments, so that later comparisons are with what the
    // field really holds: a message of blanks is remembered as empty.
    _shownMessage = _famMessageInput->Text();
}

void FamSceneSubTab_Main::UpdateMyInfo() {
    const FamUserInfo* own = NetDataManager::FamJoinNetData().MyFamUserInfo();
    // Without a record of the player among the members, what was drawn before stays.
    if (!own) return;
    _userProfileUI->SetProfile(own->UserSimpleNetData(), /*useLevel=*/true);
    DancerGradeUtility::SetSpriteDancerGrade(_myDancerGradeImage, own->DancerGrade);
    _myNickText->SetText(own->NickName);
    _dailyFamPointText->SetText(Format("{0:n0}", own->DailyFamPoint));
    _weeklyFamPointText->SetText(Format("{0:n0}", own->WeeklyFamPoint));
}

static bool IsValidMessage(const std::string& message) {
    return StringFilterUtility::IsValidString(StringFilterUtility::FilterType::BoardMessageCannotNewLine, message,
                                              {.useErrorMsg = true, .limitLength = Limits::FamMessage});
}

// Who has changed nothing doesn't undo what somebody else has written meanwhile. What is refused or lost stays, to
// be mended.
void FamSceneSubTab_Main::OnInputEnd_FamMessage(const std::string& message) {
    // _shownMessage isn't changed on sending. Until Comments matches the new text,
    // UpdateFamMessage sees it as unsent and leaves it in the field, so a refusal doesn't cost the
    // player his words.
    if (message == _shownMessage || !CheckPermission(FamMessage)) return UpdateFamMessage();
    if (IsValidMessage(message)) PacketManager::GetPacketProc<FamPacket>().RequestChangeFamComment(message);
}

void FamSceneSubTab_Main::OnClickFamSetting() {
    if (!CheckPermission(FamSetting)) return;
    if (auto popup = PopFamSetting::CreatePopup()) popup->Open();
}
void FamSceneSubTab_Main::OnClickFamMail() {
    if (!CheckPermission(FamMail)) return;
    if (auto popup = PopFamMailWrite::CreatePopup()) popup->Open();
}
// The storage and the coin history open without a permission, unlike the settings and the mail.
void FamSceneSubTab_Main::OnClickFamStorage() {
    if (auto popup = PopMyBag::CreatePopup()) popup->Open(ItemInventoryType::Fam);
}
void FamSceneSubTab_Main::OnClickFamCoinTimeLine() {
    if (auto popup = PopFamCoinTimeLine::CreatePopup()) popup->Open();
}
