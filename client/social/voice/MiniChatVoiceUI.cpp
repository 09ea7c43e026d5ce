/*
 * Runs the voice buttons of the small chat: one to connect, and two mutes that take its place once
 * the player is in a channel. A click on connect starts a task that asks for permission, logs in
 * and then joins the channel. The buttons are not set from that task's outcome but from the events
 * of VoiceChatManager, whose state is read afresh each time. Closing the panel stops the task and
 * the listening, but calls neither a logout nor a leave.
 */
#include "client/social/voice/MiniChatVoiceUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/data/PreferenceDataUtility.h"
#include "client/net/NetDataManager.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/social/voice/VoiceChatManager.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/ui/Selectable.h"

DESCRIBE(MiniChatVoiceUI, _voiceChatConnectButton, _voiceChatConnectingObject, _voiceChatAudioMuteButton, _audioMuteOn,
         _audioMuteOff, _voiceChatMicMuteButton, _micMuteOn, _micMuteOff, OnClickConnectVoiceChat, OnClcickAudioMute,
         OnClickMicMute)

static VoiceChatManager& Voice() { return VoiceChatManager::Instance(); }

void MiniChatVoiceUI::OpenUI() {
    // Starts from a closed panel, so that opening twice doesn't subscribe twice and a connection
    // task from before doesn't run on.
    CloseUI();
    Voice().OnLoggedInEvent.Add(this, &MiniChatVoiceUI::Event_LoggedIn);
    Voice().OnChannelConnectEvent.Add(this, &MiniChatVoiceUI::SetVoiceChatButtonUI);
    SetVoiceChatButtonUI();
}

void MiniChatVoiceUI::CloseUI() {
    Voice().OnLoggedInEvent.RemoveAll(this);
    Voice().OnChannelConnectEvent.RemoveAll(this);
    _connecting.Stop();
    _voiceChatConnectButton->GetObject().SetActive(false);
    _voiceChatAudioMuteButton->SetActive(false);
    _voiceChatMicMuteButton->SetActive(false);
}

// A missing setting counts as offered; only one that is there and false hides voice chat.
static bool IsVoiceChatOffered() {
    return !PreferenceDataUtility::IsContainKey(ContentsKey::VoiceChat) ||
           PreferenceDataUtility::IsGetValue(ContentsKey::VoiceChat);
}

void MiniChatVoiceUI::SetVoiceChatButtonUI() {
    // CloseUI has already hidden the buttons, so returning here leaves them hidden.
    if (!IsVoiceChatOffered()) return;
    const bool isConnected = Voice().IsConnectChannel();
    _voiceChatConnectButton->GetObject().SetActive(!isConnected);
    // Undoes what the click on connect has changed. Each way in which connecting ends has to come
    // through here, or the button would stay locked.
    _voiceChatConnectButton->SetInteractable(true);
    _voiceChatConnectingObject->SetActive(false);
    _voiceChatAudioMuteButton->SetActive(isConnected);
    _voiceChatMicMuteButton->SetActive(isConnected);
    ShowMutes();
}

void MiniChatVoiceUI::ShowMutes() {
    _audioMuteOn->SetActive(Voice().IsOutputDeviceMute());
    _audioMuteOff->SetActive(!Voice().IsOutputDeviceMute());
    _micMuteOn->SetActive(Voice().IsInputDeviceMute());
    _micMuteOff->SetActive(!Voice().IsInputDeviceMute());
}

void MiniChatVoiceUI::ShowFailure() {
    SetVoiceChatButtonUI();
    SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription("pop_voicechat_connect_fail"));
}

// Covers a login that is lost later. A success needs nothing here, because ConnectVoiceChatProcess
// waits for it and goes on by itself.
void MiniChatVoiceUI::Event_LoggedIn(bool isConnect) {
    if (!isConnect) ShowFailure();
}

void MiniChatVoiceUI::OnClickConnectVoiceChat() {
    const GameRoomNetData& room = NetDataManager::GameRoomNetData();
    const std::string accountName = room.MyVoiceChatAccountName();
    if (accountName.empty()) return; // he isn't in a room
    // Locked while the task runs, so that a second click can't start another.
    _voiceChatConnectButton->SetInteractable(false);
    _voiceChatConnectingObject->SetActive(true);
    // The task takes both names by value, since it outlives this method and its local string.
    _connecting = StartTask(ConnectVoiceChatProcess(accountName, room.VoiceChatRoomChannelName));
}

// Whether he is in the channel then shows by itself.
Task<> MiniChatVoiceUI::ConnectVoiceChatProcess(std::string accountName, std::string channelName) {
    // A refusal only brings the buttons back, without the failure message; CheckPermission itself
    // tells the player when he has to change the setting.
    if (!co_await Voice().CheckPermission()) co_return SetVoiceChatButtonUI();
    Voice().Login(accountName, {this, &MiniChatVoiceUI::ShowFailure});
    // When already logged in, Login does nothing and the wait is over at once. After a failure the
    // wait ends as well, but ConnectChannel does nothing unless logged in, so only ShowFailure has
    // an effect.
    co_await Wait::Until([] { return Voice().LoginState() != VoiceLoginState::LoggingIn; });
    Voice().ConnectChannel(channelName);
}

// Who hears nobody isn't heard either, and who wants to be heard hears the others.
void MiniChatVoiceUI::OnClcickAudioMute() {
    const bool isMute = !Voice().IsOutputDeviceMute();
    Voice().SetOutPutMute(isMute);
    // From both open, one click mutes both. The next opens only the speaker, and the microphone
    // stays muted until its own button is pressed.
    if (isMute) Voice().SetInPutMute(true);
    ShowMutes();
}
void MiniChatVoiceUI::OnClickMicMute() {
    const bool isMute = !Voice().IsInputDeviceMute();
    Voice().SetInPutMute(isMute);
    // From both muted, this opens both.
    if (!isMute) Voice().SetOutPutMute(false);
    ShowMutes();
}
