/*
 * Lets the couple type a new name, has the server check it and sends the change if the name is
 * free and the player holds the item for it. Typing drops the running check and its message; a
 * finished text passes the filter and the comparison with the present name before the server is
 * asked. SetState turns each outcome into text, pictures and _isValidChangeNick, which alone
 * decides whether a click on confirm sends anything. What gets sent is _changeNickName, the name
 * last given to the check, not the text in the field.
 */
#include "client/community/couple/CoupleNickNameChangePopUp.h"

#include "client/app/language/LanguageUtility.h"
#include "client/community/couple/CouplePacket.h"
#include "client/data/ItemDefine.h"
#include "client/data/StringFilterUtility.h"
#include "client/items/InventoryUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/render/Sprite.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/TextLabel.h"
#include "protocol/Limits.h"

DESCRIBE(CoupleNickNameChangePopUp, _changeStateText, _changeStateImage, _checkingObject, _validSprite, _inValidSprite,
         _inputField, _confirmButtonImage, _confirmButtonOnSprite, _confirmButtonOffSprite, OnTypeNickname,
         OnChangeNickname, OnClickConfirm)

static CouplePacket& Service() { return PacketManager::GetPacketProc<CouplePacket>(); }
static int64_t CoupleSeq() { return NetDataManager::PlayerData().Couple.CoupleUserSeq(); }

void CoupleNickNameChangePopUp::OpenPop(const std::string& currentCoupleNick) {
    PopUpBase::OpenPop();
    _currentNickName = currentCoupleNick;
    _inputField->SetCharacterLimit(Limits::CoupleName);
    _inputField->SetTextWithoutNotify(currentCoupleNick);
    // A couple without a name has nothing that could equal the empty field, so no message is shown
    // yet.
    if (currentCoupleNick.empty())
        SayNothing();
    else
        SetState(CoupleNIckNameState::Equal);
}

static bool HasChangeItem() {
    const ItemDefine::Item& item = ItemDefine::COUPLE_NICKNAME_CHANGE_ID;
    return InventoryUtility::MyInventory().GetItemTotalQty(item.ObtainType, item.Index) > 0;
}

void CoupleNickNameChangePopUp::SetState(CoupleNIckNameState state) {
    using enum CoupleNIckNameState;
    // None and Checking have no entry, so the label is emptied for them.
    static const std::map<CoupleNIckNameState, const char*> texts{{Valid, "couple_nickname_change_able"},
                                                                  {Used, "couple_nickname_change_notable2"},
                                                                  {Equal, "couple_nickname_change_notable3"}};
    _curNickNameState = state;
    // The item is looked up here, not at the click. Without it a free name still gets its good
    // message and sprite, but the confirm button stays off.
    _isValidChangeNick = state == Valid && HasChangeItem();
    _changeStateText->SetText(texts.contains(state) ? LanguageUtility::GetDescription(texts.at(state)) : "");
    _changeStateImage->GetObject().SetActive(state != Checking);
    _changeStateImage->SetSprite(state == Valid ? _validSprite : _inValidSprite);
    _checkingObject->SetActive(state == Checking);
    _confirmButtonImage->SetSprite(_isValidChangeNick ? _confirmButtonOnSprite : _confirmButtonOffSprite);
}

void CoupleNickNameChangePopUp::SayNothing() {
    SetState(CoupleNIckNameState::None);
    // Has to follow SetState, which switches this image on for None. Without it an untouched field
    // would look like a refused name.
    _changeStateImage->GetObject().SetActive(false);
}

// What has been said was of the name before.
void CoupleNickNameChangePopUp::OnTypeNickname(const std::string&) {
    // If the old check went on, its answer could say Valid beneath the newer text, and a click
    // would then send the older _changeNickName.
    _nickNameCheck.Drop();
    SayNothing();
}

void CoupleNickNameChangePopUp::OnChangeNickname(const std::string& msg) {
    _nickNameCheck.Drop();
    if (msg.empty()) return SetState(CoupleNIckNameState::None); // the last one that was free mustn't be taken
    if (!StringFilterUtility::IsValidString(StringFilterUtility::FilterType::Name, msg,
                                            {.useErrorMsg = true, .limitLength = Limits::CoupleName}))
        return SetState(CoupleNIckNameState::None);
    // The present name is settled here without asking the server.
    if (msg == _currentNickName) return SetState(CoupleNIckNameState::Equal);
    // Kept for the click on confirm. It can't be sent too early, because the state Checking below
    // holds _isValidChangeNick at false.
    _changeNickName = msg;
    SetState(CoupleNIckNameState::Checking);
    _nickNameCheck.Begin(
        *this, msg, [](const std::string& name) { return Service().RequestVerifyCoupleNickName(CoupleSeq(), name); },
        [this](const RequestResult& result) { OnNicknameChecked(result); });
}

// After a loss the name can be typed again.
void CoupleNickNameChangePopUp::OnNicknameChecked(const RequestResult& result) {
    using State = CoupleNIckNameState;
    using enum Messages::VerifyCoupleNickNameResult;
    // The order matters: a request without an answer must become None before the last case, which
    // takes any other answer as Used. After a loss the button therefore stays off and the name
    // isn't called taken.
    SetState(result.IsSuccess()                           ? State::Valid
             : result.Is(Equal)                           ? State::Equal
             : !result.IsAnswered() || result.Is(Invalid) ? State::None
                                                          : State::Used);
}

void CoupleNickNameChangePopUp::OnClickConfirm() {
    using enum CoupleNIckNameState;
    // Valid gets here only when the item is missing, since otherwise the first branch has sent the
    // request; hence the text about the ticket. Checking has no entry, so a click during the check
    // does nothing.
    static const std::map<CoupleNIckNameState, const char*> reasons{{None, "couple_nickname_change_notable1"},
                                                                    {Valid, "item_need_ticket"},
                                                                    {Used, "couple_nickname_change_notable2"},
                                                                    {Equal, "couple_nickname_change_notable3"}};
    if (_isValidChangeNick)
        Service().RequestUpdateCoupleNickName(CoupleSeq(), _changeNickName);
    else if (reasons.contains(_curNickNameState))
        SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription(reasons.at(_curNickNameState)));
}

void CoupleNickNameChangePopUp::PacketResultCallback(PacketHeader header, int result) {
    // RecvNTFDeleteCouple leaves the couple standing when the notice is about an earlier one, and
    // then this popup stays open, too.
    if (header == COUPLE_MINOR::NTFDeleteCouple && NetDataManager::PlayerData().Couple.IsCouple()) return;
    // TooLate closes it like a success. After other refusals, such as a name taken meanwhile, it
    // stays open for another try.
    if (Succeeded(result) || IsResult(result, Messages::UpdateCoupleNickNameResult::TooLate)) ClosePop();
}

// The couple has got it, though the answer was lost.
void CoupleNickNameChangePopUp::OnPlayerChanged(const PlayerChanges& news) {
    const CoupleInfo& couple = NetDataManager::PlayerData().Couple;
    // Only a name that could have been sent counts, not one that was merely typed. If the partner
    // has chosen the same name, closing is right as well, as there is nothing left to change.
    if (news.Everything && _isValidChangeNick && couple.IsCouple() &&
        couple.CommonCoupleInfo()->NickName == _changeNickName)
        ClosePop();
}
