/*
 * Handles two kinds of settings that are stored differently. Chat invites and mail are gathered in
 * _choice, and OptionPopUp calls Send when they differ from what the servers hold. Push and
 * condition notices are stored on the phone at once, each followed by a message about the phone's
 * own settings.
 */
#include "client/lobby/options/OptionTabReceiveUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/options/OptionDataManager.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/LocalUserData.h"
#include "client/player/PlayerPacket.h"
#include "client/storage/local/OffLineDataManager.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/ui/Toggle.h"

DESCRIBE(OptionTabReceiveUI, _chatInviteToggles, _mailToggles, _pushToggle, _conditionToggle, OnSelectChatInvite,
         OnSelectMail, OnTogglePush, OnToggleCondition)

OptionTabReceiveUI::Choice OptionTabReceiveUI::OnServer() {
    const Messages::PlayerOptions& options = NetDataManager::PlayerOption();
    return {options.ChatInvite, options.Mail};
}

static void Select(const std::vector<Ref<Toggle>>& toggles, SharedDefine_Option::GameReceiveOptionType type) {
    // The types count from 1, so type 1 is the first toggle. Type 0 wraps round to a huge number,
    // fails the check below and selects nothing.
    const size_t place = static_cast<size_t>(type) - 1;
    if (place < toggles.size()) toggles[place]->SetOnWithoutNotify(true);
}

void OptionTabReceiveUI::SetOptionTabUI() {
    // Taken from the servers only at the first showing, so picks not yet sent survive a change of
    // tabs.
    if (!_choice) _choice = OnServer();
    Select(_chatInviteToggles, _choice->chatInvite);
    Select(_mailToggles, _choice->mail);
    _pushToggle->SetOnWithoutNotify(OptionDataManager::Instance().IsSystemNotification());
    _conditionToggle->SetOnWithoutNotify(
        OffLineDataManager::LocalUserData.IsAllowLocaNotifiCationType(LocalNotificationType::Condition));
}

// ---- Kept by the servers

void OptionTabReceiveUI::OnSelectChatInvite(GameReceiveOptionType type) { _choice->chatInvite = type; }
// Writes without checking _choice, which is filled as soon as the page is enabled and before a
// toggle can be pressed.
void OptionTabReceiveUI::OnSelectMail(GameReceiveOptionType type) { _choice->mail = type; }
// Picking something else and then the old value again counts as no change. Before the page was
// seen it is false.
bool OptionTabReceiveUI::IsChangeRequestOption() const { return _choice && *_choice != OnServer(); }

// Needs a filled _choice, so call it only after IsChangeRequestOption has returned true.
void OptionTabReceiveUI::Send() const {
    // The language is passed on as the servers have it, because the request carries all three
    // options and this page changes two.
    PacketManager::GetPacketProc<PlayerPacket>().RequestSetPlayerOptions(NetDataManager::PlayerOption().Language,
                                                                         _choice->chatInvite, _choice->mail);
}

// ---- Kept by the phone, whose own settings count as well

static void TellOfPhoneSettings() {
    MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription("pop_setting_check_device"));
}

void OptionTabReceiveUI::OnTogglePush(bool isOn) {
    OptionDataManager::Instance().SetSystemNotification(isOn);
    TellOfPhoneSettings();
}

void OptionTabReceiveUI::OnToggleCondition(bool isOn) {
    LocalUserData& data = OffLineDataManager::LocalUserData;
    // The setting is a type's presence among the allowed ones, so on and off are adding and
    // removing. Both need the Save below.
    if (isOn)
        data.AddLocaNotifiCationType(LocalNotificationType::Condition);
    else
        data.RemoveLocaNotifiCationType(LocalNotificationType::Condition);
    data.Save();
    TellOfPhoneSettings();
}
