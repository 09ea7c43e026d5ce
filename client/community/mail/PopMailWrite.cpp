#include "client/community/mail/PopMailWrite.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/LoadingBlock.h"
#include "client/community/mail/MailBoxPacket.h"
#include "client/community/mail/MailBoxUtility.h"
#include "client/community/mail/MailTexts.h"
#include "client/community/mail/MailWrite_UserScrollItem.h"
#include "client/community/mail/PopMailWriteTargetSelector.h"
#include "client/data/StringFilterUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/TextLabel.h"
#include "protocol/Limits.h"

DESCRIBE(PopMailWrite, _targetNicknameInputField, _titleInputField, _msgInputField, _targetUserScrollObject, _addButton,
         _msgCountText, _msgPlaceHolder, _sendBtn, _baseTargetUser, OnInputFieldEnd_Nickname,
         OnInputFieldValueChanged_Title, OnInputFieldValueChanged_Message, OnClickTargetSelector, OnClickSend)

using LanguageUtility::GetDescription;

void PopMailWrite::Open() {
    Prepare();
    SetTargetMode(TargetModeType::Empty);
}

void PopMailWrite::Open(const std::string& targetNickname) {
    Prepare();
    _targetNickname = targetNickname;
    SetTargetMode(TargetModeType::Nickname);
}

void PopMailWrite::Open(int64_t userSeq, const std::string& targetNickname, TargetModeType targetMode) {
    Prepare();
    AddTarget(userSeq, targetNickname);
    SetTargetMode(targetMode);
}

void PopMailWrite::Prepare() {
    OpenPop();
    _openTime = NetDataManager::ServerTime();
    _baseTargetUser->GetObject().SetActive(false);
    _targetNicknameInputField->SetCharacterLimit(Limits::Nickname);
    MailTexts::Prepare(*_titleInputField, *_msgInputField, *_msgCountText);
    _msgPlaceHolder->SetText(GetDescription("mail_letter_notice_3"));
}

// ---- To whom

void PopMailWrite::SetTargetMode(TargetModeType mode) {
    using enum TargetModeType;
    _targetMode = mode;
    if (mode == Empty || mode == Nickname) ClearTargets();
    if (mode != Nickname) _targetNickname.clear();
    const bool isAnonymous = mode == Anonymous;
    _targetNicknameInputField->GetObject().SetActive(mode != Id);
    _targetNicknameInputField->SetInteractable(!isAnonymous);
    _targetNicknameInputField->SetTextWithoutNotify(isAnonymous ? GetDescription("character_nickname_secrect")
                                                                : _targetNickname);
    _targetUserScrollObject->SetActive(mode == Id);
    _addButton->SetActive(!isAnonymous);
    if (isAnonymous) _msgPlaceHolder->SetText(GetDescription("board_pop_mail_secrect_des"));
    UpdateSendBtn();
}

void PopMailWrite::AddTarget(int64_t userSeq, const std::string& nickname) {
    Ref<MailWrite_UserScrollItem> item = Instantiate(_baseTargetUser, _baseTargetUser->GetObject().Parent());
    item->GetObject().SetActive(true);
    item->SetData(userSeq, nickname);
    _useTargetUserList.push_back(item);
}

void PopMailWrite::ClearTargets() {
    for (const Ref<MailWrite_UserScrollItem>& item : _useTargetUserList) DestroyNow(item->GetObject());
    _useTargetUserList.clear();
}

static int64_t UserSeqOf(const Ref<MailWrite_UserScrollItem>& item) { return item->UserSeq(); }

void PopMailWrite::RemoveTargetUser(int64_t userSeq) {
    auto item = std::ranges::find(_useTargetUserList, userSeq, &UserSeqOf);
    if (item == _useTargetUserList.end()) return;
    DestroyNow((*item)->GetObject());
    _useTargetUserList.erase(item);
    if (_useTargetUserList.empty()) SetTargetMode(TargetModeType::Empty);
}

void PopMailWrite::OnClickTargetSelector() {
    if (Ref<PopMailWriteTargetSelector> popup = PopMailWriteTargetSelector::CreatePopup())
        popup->Open(PopMailWriteTargetSelector::OpenType::MailBox, {this, &PopMailWrite::OnTargetSelect});
}

// They join those who are there. Who picks nobody changes nothing.
void PopMailWrite::OnTargetSelect(const std::vector<Messages::UserSimple>& users) {
    for (const Messages::UserSimple& user : users)
        if (!std::ranges::count(_useTargetUserList, user.UserSeq, &UserSeqOf)) AddTarget(user.UserSeq, user.UserNick);
    if (users.empty()) return;
    SetTargetMode(TargetModeType::Id);
    _targetUserScrollObject->GetComponent<ScrollView>()->SetHorizontalNormalizedPosition(1); // where the new ones are
}

void PopMailWrite::OnInputFieldEnd_Nickname(const std::string& nickname) {
    _targetNickname.clear();
    if (nickname.empty()) return SetTargetMode(TargetModeType::Empty);
    std::string changed;
    if (StringFilterUtility::IsValidString(StringFilterUtility::FilterType::Name, nickname, changed,
                                           {.useErrorMsg = true, .limitLength = Limits::Nickname})) {
        _targetNickname = changed;
        return SetTargetMode(TargetModeType::Nickname);
    }
    UpdateSendBtn();
}

// ---- What

void PopMailWrite::OnInputFieldValueChanged_Title(const std::string& title) {
    _title = MailTexts::Title(title);
    UpdateSendBtn();
}

void PopMailWrite::OnInputFieldValueChanged_Message(const std::string& msg) {
    _msg = MailTexts::Message(msg);
    MailTexts::ShowCount(*_msgCountText, msg);
    UpdateSendBtn();
}

// ---- Sending

bool PopMailWrite::HasValidTarget() const {
    const PlayerInfo& player = NetDataManager::PlayerData();
    if (_targetMode == TargetModeType::Nickname)
        return _targetNickname.find_first_not_of(" \t") != std::string::npos && _targetNickname != player.NickName;
    return !_useTargetUserList.empty() && std::ranges::none_of(_useTargetUserList, [&](const auto& item) {
        return item->UserSeq() == player.UserSeq;
    });
}

bool PopMailWrite::IsValidSend(bool useErrorMsg) const {
    return HasValidTarget() && MailTexts::IsValid(_title, _msg, useErrorMsg);
}

void PopMailWrite::UpdateSendBtn() { _sendBtn->SetInteractable(IsValidSend(/*useErrorMsg=*/false)); }

void PopMailWrite::OnClickSend() {
    if (!IsValidSend(/*useErrorMsg=*/true)) return;
    _titleInputField->EndEdit();
    const PlayerInfo& player = NetDataManager::PlayerData();
    std::vector<int64_t> targets;
    for (const Ref<MailWrite_UserScrollItem>& item : _useTargetUserList) targets.push_back(item->UserSeq());
    const bool isAnonymous = _targetMode == TargetModeType::Anonymous;
    if (!isAnonymous && (player.IsBlockUser(_targetNickname) ||
                         std::ranges::any_of(targets, [&](int64_t user) { return player.IsBlockUser(user); })))
        return MessageBoxUtility::MessageBoxConfirm(GetDescription("mail_send_fail_6"));
    StartTask(Send(std::move(targets)));
}

// What couldn't be sent stays here, for another try.
Task<> PopMailWrite::Send(std::vector<int64_t> targets) {
    const LoadingBlock block;
    if (!co_await MailBoxUtility::Connect()) co_return;
    const MailIconType icon =
        _targetMode == TargetModeType::Anonymous ? MailIconType::Anonymous : MailIconType::NormalMail;
    if (co_await PacketManager::GetPacketProc<MailBoxPacket>()
            .RequestSendMail(_title, _msg, icon, _targetNickname, targets)
            .Arrives(MailBoxUtility::HasSent(_title, _msg, MailCategory::UserSent, _openTime)))
        ClosePop();
}
