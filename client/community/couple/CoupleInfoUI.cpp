/*
 * Fills the card of one couple from its own copy of the data and sends the comment the player
 * writes on it. SetUI stores the copy first, because the steps that draw days, grade, name and
 * comment read it from there. The two Change methods later replace the name or the comment in that
 * copy without drawing the rest again. _shownComment remembers what the data last put into the
 * comment field, and comparing the field with it tells the player's own typing from text that may
 * be overwritten.
 */
#include "client/community/couple/CoupleInfoUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/community/CoupleStoreUtility.h"
#include "client/community/couple/CoupleGradeUtility.h"
#include "client/community/couple/CoupleNickNameChangePopUp.h"
#include "client/community/couple/CouplePacket.h"
#include "client/community/couple/CoupleUserUI.h"
#include "client/data/StringFilterUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/widgets/Countdown.h"
#include "client/ui/widgets/ImageUtility.h"
#include "engine/core/Format.h"
#include "engine/render/Sprite.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextLabel.h"
#include "protocol/Limits.h"

DESCRIBE(CoupleInfoUI, _coupleNicknameText, _coupleDayText, _coupleAnniversaryText, _weddingAnniversaryText,
         _coupleNickNameChangeButton, _weddingButton, _lovePartyButton, _coupleRingImage, _coupleGradeImage,
         _coupleGradeBGImage, _coupleCPGaugeImage, _maleCoupleUserUI, _feMaleCoupleUserUI, _coupleCPText,
         _coupleCPGaugeFullImage, _weddingValidUI, _lovePartyValidUI, _weddingAnniversaryUI, _coupleCommentInputField,
         _profileFrameImages, _cpFrameImage, _dateFrameImage, OnClickCoupleNIckNameChange, OnClickWeddingParty,
         OnClickLoveParty, OnChangeComment)

using ImageUtility::ShowSprite;
using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;

// When something is being tried on, the worn costumes aren't consulted at all: a slot left empty
// there gives the default, not the piece the couple wears.
int64_t CoupleInfoUI::IndexOf(const CoupleUIInfo& couple, const EquipCoupleAvatarInfo* tryingOn,
                              CoupleCostumeSlotType slotType, int64_t otherwise) {
    int64_t index = 0;
    if (!tryingOn)
        index = CoupleStoreUtility::GetEquipCoupleCostumeIndex(couple.CommonCoupleInfo.Equips, slotType);
    else if (TableRow<Couple_CostumeCSVData> costume = tryingOn->GetEquipCostumeInfo(slotType))
        index = costume->Index;
    // Anything below 1 counts as an empty slot. With otherwise = 4, an index of 0 gives 4, while 7
    // stays 7.
    return index < 1 ? otherwise : index;
}

static std::string DateOf(int64_t ticks) {
    return GetDescriptionFormat("couple_day_couple_date", DateTime(ticks).ToLocalTime());
}

void CoupleInfoUI::OnEnabled() {
    CommonBehaviour::OnEnabled();
    _coupleCommentInputField->SetTextWithoutNotify(_shownComment); // nothing of what was typed to a former partner
}

// The options are used only during this call. tryingOn isn't kept, so what it points to need not
// outlive it.
void CoupleInfoUI::SetUI(const CoupleUIInfo& coupleUIInfo, Options options) {
    _coupleUIInfo = coupleUIInfo;
    const Messages::CoupleInfo& couple = _coupleUIInfo.CommonCoupleInfo;
    ChangeCoupleNickName(couple.NickName);
    // With nothing in the slot this is DEFAULT_RING, so a couple without a ring of its own still
    // gets a picture. If the table has no row for the index, the image keeps what it had.
    const int64_t ring = IndexOf(_coupleUIInfo, options.tryingOn, CoupleCostumeSlotType::Ring, DEFAULT_RING);
    if (TableRow<Couple_CostumeCSVData> costume = CoupleStoreUtility::GetCoupleCostumeTableData(ring))
        ShowSprite(_coupleRingImage, CoupleStoreUtility::GetCoupleCostumeThumb(*costume));
    // In the couple scene the worn registration is ignored, even one that is tried on.
    SetFrame(options.isCoupleScene
                 ? DEFAULT_REGISTRATION
                 : IndexOf(_coupleUIInfo, options.tryingOn, CoupleCostumeSlotType::Registration, DEFAULT_REGISTRATION));

    ShowDays();
    _coupleAnniversaryText->SetText(DateOf(couple.RegDt));
    _weddingAnniversaryUI->SetActive(couple.IsWedding);
    if (couple.IsWedding) _weddingAnniversaryText->SetText(DateOf(couple.WeddingRegDt));

    _maleCoupleUserUI->SetUser(_coupleUIInfo.MaleUserInfo.UserInfo);
    _feMaleCoupleUserUI->SetUser(_coupleUIInfo.FemaleUserInfo.UserInfo);
    SetGrade();
    // The limit has to stand before the comment goes in, because ShowComment reads the text back
    // from the field and remembers it in that form.
    _coupleCommentInputField->SetCharacterLimit(Limits::CoupleComment);
    ChangeCoupleComment(couple.Comments);
    _coupleCommentInputField->SetInteractable(options.validChangeInfo);
    _coupleNickNameChangeButton->GetObject().SetActive(options.validChangeInfo);
    // From here on it is the card as others see it.
    if (options.validChangeInfo) return;
    if (couple.Comments.empty()) _coupleCommentInputField->SetTextWithoutNotify("-"); // the hint is for who may write
    for (const Ref<Button>& party : {_weddingButton, _lovePartyButton}) party->GetObject().SetActive(false);
}

// A day counts from its middle on, also while the page is open.
void CoupleInfoUI::ShowDays() {
    // Adding 0.5 before the cut to a whole number moves the change of day to the middle. After 2.3
    // days, 2.8 becomes 2 and the card says day 3. After 2.5 days, 3.0 becomes 3 and it says day
    // 4. A new couple starts with day 1.
    const DateTime since(_coupleUIInfo.CommonCoupleInfo.RegDt);
    const int days = static_cast<int>((NetDataManager::ServerTime() - since).TotalDays() + 0.5);
    const std::string text = GetDescriptionFormat("couple_day_count", days + 1);
    // The countdown serves as a timer: its format ignores the time left and returns the fixed
    // text, and its end calls this method again, which sets the next one. With days = 2 it ends
    // 2.5 days after the start, just when the sum above reaches 3. That end lies after the present
    // moment, so the calls don't chase each other. The lambda holds its own copy of the text, as
    // it runs after this method has returned.
    Countdown::Show(*_coupleDayText, {.end = since.AddDays(days + 0.5),
                                      .format = {this, [text](TimeSpan) { return text; }},
                                      .onEnd = {this, &CoupleInfoUI::ShowDays}});
}

// Draws the grade and how far the couple has come within it. The last two marks say which party is
// open to it now.
void CoupleInfoUI::SetGrade() {
    const Messages::CoupleInfo& couple = _coupleUIInfo.CommonCoupleInfo;
    ShowSprite(_coupleGradeImage, CoupleGradeUtility::GetCoupleGradeSprite(couple.Grade));
    ShowSprite(_coupleGradeBGImage, CoupleGradeUtility::GetCoupleGradeBGSprite(couple.Grade));
    TableRow<CoupleGradeCSVData> grade = CoupleGradeUtility::GetCoupleGradeInfo(couple.Grade);
    _coupleCPText->SetText(grade ? GetDescriptionFormat("couple_cp", couple.Exp, Format("{0:n0}", grade->CoupleMaxEXP))
                                 : "");
    // Without a table row there is no upper bound to measure against, so the gauge and the marks
    // aren't touched.
    if (!grade) return;
    // CoupleMaxEXP counts from the very beginning, not from the start of the grade, so the maximum
    // of the grade before is where this one begins. With 1000 before, 3000 now and an Exp of 1500,
    // the gauge stands at 500 / 2000 = 0.25. The first grade has no row before it and begins at 0.
    TableRow<CoupleGradeCSVData> before = CoupleGradeUtility::GetCoupleGradeInfo(couple.Grade - 1);
    const double begin = before ? static_cast<double>(before->CoupleMaxEXP) : 0;
    // At least 1, so two grades with the same maximum don't lead to a division by zero.
    const double room = std::max(1.0, static_cast<double>(grade->CoupleMaxEXP) - begin);
    _coupleCPGaugeImage->SetValue(static_cast<float>((static_cast<double>(couple.Exp) - begin) / room));
    const bool isFull = couple.Exp >= grade->CoupleMaxEXP;
    _coupleCPGaugeFullImage->SetActive(isFull);
    // A full gauge opens the wedding to a couple that isn't wedded and the love party to one that
    // is, so the two marks are never on together. A wedded couple in the highest grade sees
    // neither.
    _weddingValidUI->SetActive(isFull && !couple.IsWedding);
    _lovePartyValidUI->SetActive(isFull && couple.IsWedding && !CoupleGradeUtility::IsMaxCoupleGrade(couple.Grade));
}

// The profile sprite is looked up for the plain registration, too; only the CP and date frames go
// without a sprite then.
void CoupleInfoUI::SetFrame(int64_t registration) {
    const Shared<Sprite> profile = CoupleStoreUtility::GetCoupleInfoProfileSprite(registration);
    for (const Ref<Image>& frame : _profileFrameImages) ShowSprite(frame, profile);
    const bool isPlain = registration == DEFAULT_REGISTRATION;
    ShowSprite(_cpFrameImage, isPlain ? nullptr : CoupleStoreUtility::GetCoupleInfoCPSprite(registration));
    ShowSprite(_dateFrameImage, isPlain ? nullptr : CoupleStoreUtility::GetCoupleInfoDateSprite(registration));
}

void CoupleInfoUI::ChangeCoupleNickName(const std::string& coupleNickName) {
    // The copy keeps an empty name empty, though the label shows a placeholder. The popup for
    // changing the name is opened with the copy and so doesn't offer the placeholder as a name.
    _coupleUIInfo.CommonCoupleInfo.NickName = coupleNickName;
    _coupleNicknameText->SetText(coupleNickName.empty() ? GetDescription("couple_no_name") : coupleNickName);
}

// What the player is typing, or couldn't send, is his: the partner may write meanwhile, too.
void CoupleInfoUI::ChangeCoupleComment(const std::string& comment) {
    _coupleUIInfo.CommonCoupleInfo.Comments = comment;
    const std::string& typed = _coupleCommentInputField->Text();
    // If the field showed "hi", the player has typed "hi there" and the partner's "yo" arrives,
    // the field keeps "hi there" and only the copy changes. The second comparison is for a new
    // comment that equals what was typed: _shownComment must catch up with it, or the text would
    // go on counting as unsent.
    if (typed == _shownComment || typed == comment) ShowComment();
}

void CoupleInfoUI::ShowComment() {
    _coupleCommentInputField->SetTextWithoutNotify(_coupleUIInfo.CommonCoupleInfo.Comments);
    // Read back from the field rather than taken from the copy: should the field alter or shorten
    // the text, a comparison with the copy would take that for typing.
    _shownComment = _coupleCommentInputField->Text();
}

// ---- What the couple does with it

void CoupleInfoUI::OnClickCoupleNIckNameChange() {
    if (Ref<CoupleNickNameChangePopUp> popup = CoupleNickNameChangePopUp::CreatePopup())
        popup->OpenPop(_coupleUIInfo.CommonCoupleInfo.NickName);
}

void CoupleInfoUI::OnClickWeddingParty() { MessageBoxUtility::MessageBoxConfirm(GetDescription("couple_pop_wedding")); }
void CoupleInfoUI::OnClickLoveParty() { MessageBoxUtility::MessageBoxConfirm(GetDescription("couple_pop_loveparty")); }

void CoupleInfoUI::OnChangeComment(const std::string& msg) {
    if (!IsActiveAndEnabled()) return;              // the field has ended with its screen
    if (msg == _shownComment) return ShowComment(); // who has changed nothing doesn't undo what his partner has written
    // SendComment takes the text by value, because a reference to msg might not outlive the wait
    // for the answer.
    StartTask(SendComment(msg));
}

// What isn't taken gives way to the words that still hold. What gets lost stays, to be sent again.
Task<> CoupleInfoUI::SendComment(std::string msg) {
    using Filter = StringFilterUtility::FilterType;
    auto& service = PacketManager::GetPacketProc<CouplePacket>();
    const int64_t couple = _coupleUIInfo.CommonCoupleInfo.CoupleSeq;
    std::string changed;
    // The filter writes the text to be sent into changed, and that is sent, not msg. If it
    // refuses, no request goes out and the field returns to the stored comment.
    if (StringFilterUtility::IsValidString(Filter::BoardMessageCannotNewLine, msg, changed, {.useErrorMsg = true})) {
        const RequestResult result = co_await service.RequestUpdateCoupleComments(couple, changed);
        result.ShowLoss();
        // Neither the field nor _shownComment changes here. They still differ, so OnChangeComment
        // will send the same text again instead of taking it for unchanged.
        if (result.IsLost()) co_return;
    }
    ShowComment();
}
