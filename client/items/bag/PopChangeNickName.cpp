/*
 * Takes a new nickname, has the servers check it and then asks for the change. Ending an edit
 * filters the name here first and then starts the check; the answer becomes a state, and the state
 * sets the text, the marks and the button. Only Avaliable enables the button, and typing goes back
 * to Init, so an enabled button speaks for the name now in the field.
 */
#include "client/items/bag/PopChangeNickName.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/AvatarPacket.h"
#include "client/data/StringFilterUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/core/Text.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "engine/ui/TextLabel.h"
#include "protocol/Limits.h"

DESCRIBE(PopChangeNickName, _nickNameInputField, _validMark, _invalidMark, _inputNameDescText, _changeButton,
         OnTypeNickName, OnEndEditEvent, OnClickChange)

using LanguageUtility::GetDescription;

Ref<PopChangeNickName> PopChangeNickName::CreatePop() {
    return CreateFrom<PopChangeNickName>("Popup/MyBag/PopChangeNickName");
}

void PopChangeNickName::OpenPop() {
    PopUpBase::OpenPop();
    _nickNameInputField->SetCharacterLimit(Limits::Nickname);
    _nickNameInputField->SetTextWithoutNotify(NetDataManager::PlayerData().NickName);
    SetNickNameState(NickNameState::Init);
}

void PopChangeNickName::SetNickNameState(NickNameState state) {
    using enum NickNameState;
    // Slang falls through to the empty text; for that case IsValidString has been called with
    // useErrorMsg.
    _inputNameDescText->SetText(state == Init        ? GetDescription("character_creation_creation_pop_name_guide_05")
                                : state == Overlap   ? GetDescription("pop_nick_change_overlap")
                                : state == Avaliable ? GetDescription("pop_nick_change_possible")
                                                     : "");
    _validMark->SetActive(state == Avaliable);
    _invalidMark->SetActive(state != Avaliable);
    _changeButton->SetInteractable(state == Avaliable);
}

// What has been said was of the name before.
void PopChangeNickName::OnTypeNickName(const std::string&) {
    // Without this, an answer still on its way could enable the button for a name that has been
    // altered since.
    _nameCheck.Drop();
    SetNickNameState(NickNameState::Init);
}

void PopChangeNickName::OnEndEditEvent(const std::string& str) {
    _nameCheck.Drop();
    const std::string& current = NetDataManager::PlayerData().NickName;
    // Blank input brings back the current name. The trimmed text serves that test alone, so a name
    // typed with spaces around it goes on to the filter with them.
    std::string name = Text::Trim(str).empty() ? current : str;
    _nickNameInputField->SetTextWithoutNotify(name);
    if (!StringFilterUtility::IsValidString(StringFilterUtility::FilterType::Name, name,
                                            {.useErrorMsg = true, .limitLength = Limits::Nickname}))
        return SetNickNameState(NickNameState::Slang);
    SetNickNameState(NickNameState::Init);
    // His own name needs no check; the state stays Init and the button off.
    if (name == current) return;
    _nameCheck.Begin(
        *this, name,
        [](const std::string& asked) {
            return PacketManager::GetPacketProc<AvatarPacket>().RequestAvatarCheckNick(asked);
        },
        [this](const RequestResult& result) { OnNickNameChecked(result); });
}

void PopChangeNickName::OnNickNameChecked(const RequestResult& result) {
    result.ShowLoss(); // who finishes the same name once more has it checked again
    if (result.Is(Messages::CheckNickResult::Taken))
        SnackMessageUtility::SetSnackMessage(GetDescription("character_creation_creation_pop_name_guide_03"));
    // Whatever is neither a success nor Taken, a lost answer included, ends in Init, so the button
    // stays off until a further check succeeds.
    SetNickNameState(result.IsSuccess()                            ? NickNameState::Avaliable
                     : result.Is(Messages::CheckNickResult::Taken) ? NickNameState::Overlap
                                                                   : NickNameState::Init);
}

void PopChangeNickName::OnClickChange() {
    PacketManager::GetPacketProc<AvatarPacket>().RequestChangeNick(_nickNameInputField->Text());
}

// He has got it, though the answer was lost.
void PopChangeNickName::OnPlayerChanged(const PlayerChanges& news) {
    const bool isHis = _nickNameInputField->Text() == NetDataManager::PlayerData().NickName;
    // The field opens with his present name, so a match alone proves nothing. The enabled button
    // adds that a name was checked and found free, which his old one can't be, as it is not sent
    // for a check.
    if (news.Everything && isHis && _changeButton->IsInteractable()) ClosePop();
}

void PopChangeNickName::PacketResultCallback(PacketHeader, int result) {
    if (Succeeded(result)) return ClosePop();
    // A name that was free at the check can be gone by the time of the change. Either failure
    // disables the button, so the name has to pass a new check.
    const bool isTaken = IsResult(result, Messages::ChangeNickResult::NickTaken);
    SetNickNameState(isTaken ? NickNameState::Overlap : NickNameState::Init);
}
