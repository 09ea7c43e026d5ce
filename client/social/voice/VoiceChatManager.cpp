/*
 * Keeps the login and channel state of voice chat and turns the device's reports into events for
 * the rest of the game. A successful login is learned from the device's state report and a joined
 * channel from the player's own arrival as a participant, while the answers to Login and
 * ConnectChannel matter only when they are failures. The counter _login ties such an answer to the
 * login it belongs to, so a late one can't disturb a newer login. ConnectChannel needs a finished
 * login, so callers have to wait for the state first.
 */
#include "client/social/voice/VoiceChatManager.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/phone/PermissionUtility.h"
#include "client/base/DeploymentSettings.h"
#include "client/social/voice/VoiceChatUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/device/Device.h"

VoiceChatManager& VoiceChatManager::Instance() {
    static VoiceChatManager instance;
    return instance;
}

// The device's reports arrive only from the first call of Instance on, as that creates the
// manager.
VoiceChatManager::VoiceChatManager() {
    Device::Voice().onLoginState.Add(this, &VoiceChatManager::OnLoginStateChanged);
    Device::Voice().onParticipant.Add(this, &VoiceChatManager::OnParticipant);
    Device::Voice().onDisconnected.Add(this, &VoiceChatManager::OnDisconnected);
}

Task<bool> VoiceChatManager::CheckPermission() {
    if (PermissionUtility::PermissionCheck(PermissionType::MicroPhone)) co_return true;
    // Shared between this coroutine and the callback, so the answer has a place to go even if one
    // of them is gone before the other.
    auto answer = std::make_shared<std::optional<PermissionState>>();
    auto take = Action<void(PermissionState)>::WithoutOwner([answer](PermissionState state) { *answer = state; });
    PermissionUtility::PermissionRequest(PermissionType::MicroPhone, take);
    co_await Wait::Until([answer] { return answer->has_value(); });
    // Only a lasting refusal gets a message, because asking again wouldn't help then. A simple
    // refusal just returns false.
    if (**answer == PermissionState::DeniedAndDontAsk)
        SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription("pop_voicechat_connect_fail_apprights"));
    co_return **answer == PermissionState::Granted;
}

// Accounts and channels are named the same way, with the issuer and domain of the current
// deployment.
static VoiceIdentity IdentityOf(const std::string& name) {
    const VoiceChatInfo& settings = DeploymentSettings::Get().VoiceChat;
    return {.issuer = settings.TokenIssuer, .name = name, .domain = settings.Domain};
}

static std::string TokenFor(const VoiceIdentity& identity) {
    const std::string& key = DeploymentSettings::Get().VoiceChat.TokenKey;
    return Device::Voice().MakeToken(identity, key, VoiceChatUtility::TokenExpiration);
}

void VoiceChatManager::Login(const std::string& accountName, Action<void()> loginFailCallback) {
    if (_loginState == VoiceLoginState::LoggedIn || _loginState == VoiceLoginState::LoggingIn) return;
    // Set before the device is called, so that another Login in the meantime is turned away.
    _loginState = VoiceLoginState::LoggingIn;
    auto done = [this, login = ++_login, loginFailCallback](DeviceResult result) {
        // Success is left to OnLoginStateChanged. The number sorts out old answers: if login 1 is
        // followed by a Logout and a new Login, the counter stands at 3, and a late failure of 1
        // changes nothing.
        if (result || login != _login) return;
        _loginState = VoiceLoginState::LoggedOut;
        loginFailCallback();
    };
    const VoiceIdentity account = IdentityOf(accountName);
    Device::Voice().Login(DeploymentSettings::Get().VoiceChat.Server, account, "", TokenFor(account), {this, done});
}

void VoiceChatManager::Logout() {
    DisconnectAllChannels();
    // Raised even when there is nothing to log out of, so that answers still under way are ignored
    // from here on.
    _login++;
    if (_loginState == VoiceLoginState::LoggedOut || _loginState == VoiceLoginState::LoggingOut) return;
    // Set before the device is told, so a report of LoggedOut that follows directly is no change
    // and raises no event.
    _loginState = VoiceLoginState::LoggedOut;
    _isConnectChannel = false;
    Device::Voice().Logout();
}

void VoiceChatManager::OnLoginStateChanged(VoiceLoginState state) {
    const VoiceLoginState before = std::exchange(_loginState, state);
    // Repeated reports stop here. That includes a LoggedOut after the failed answer in Login has
    // already set this state, so the failure isn't told twice.
    if (state == before) return;
    if (state == VoiceLoginState::LoggedIn) OnLoggedInEvent(true);
    // Who has asked for a login hears of its failure himself.
    if (state == VoiceLoginState::LoggedOut && before != VoiceLoginState::LoggingIn) OnLoggedInEvent(false);
}

// Success shows only later, when OnParticipant reports the player himself as added. A failure
// raises the event without touching _isConnectChannel, and is dropped when a logout or a new login
// has come in between.
void VoiceChatManager::ConnectChannel(const std::string& channelName) {
    if (_loginState != VoiceLoginState::LoggedIn) return;
    auto done = [this, login = _login](DeviceResult result) {
        if (!result && login == _login) OnChannelConnectEvent(false); // or its buttons would wait for ever
    };
    const VoiceIdentity channel = IdentityOf(channelName);
    Device::Voice().Join(channel, TokenFor(channel), {this, done});
}

void VoiceChatManager::DisconnectAllChannels() { Device::Voice().Leave(); }

std::optional<VoiceParticipant> VoiceChatManager::GetChannelParticipant(const std::string& channelName,
                                                                        const std::string& accountName) const {
    // Only the channel joined last is known here. Its name stays stored after leaving, so the flag
    // has to be checked as well.
    if (!_isConnectChannel || channelName != _channelName) return std::nullopt;
    for (const VoiceParticipant& participant : Device::Voice().Participants())
        if (participant.account == accountName) return participant;
    return std::nullopt;
}

void VoiceChatManager::SetParticipantMute(const std::string& channelName, const std::string& accountName, bool isMute) {
    // The lookup tells whether the name is the player's own, which decides between his microphone
    // and a mute of someone else. An account that isn't in the channel is ignored.
    std::optional<VoiceParticipant> participant = GetChannelParticipant(channelName, accountName);
    if (!participant) return;
    if (participant->isSelf)
        SetInPutMute(isMute);
    else
        Device::Voice().SetMuted(accountName, isMute);
}

bool VoiceChatManager::IsInputDeviceMute() const { return Device::Voice().IsMicrophoneMuted(); }
void VoiceChatManager::SetInPutMute(bool isMute) { Device::Voice().SetMicrophoneMuted(isMute); }
bool VoiceChatManager::IsOutputDeviceMute() const { return Device::Voice().IsSpeakerMuted(); }
void VoiceChatManager::SetOutPutMute(bool isMute) { Device::Voice().SetSpeakerMuted(isMute); }

// The player's own arrival and departure stand for the state of the connection; those of others
// are merely passed on. In both cases the connection event comes before the participant event.
void VoiceChatManager::OnParticipant(std::string channelName, VoiceChange change, VoiceParticipant participant) {
    const std::string& account = participant.account;
    switch (change) {
    case VoiceChange::Added:
        if (participant.isSelf) {
            // Stored before SetConnected, so that its listeners can already look up participants
            // of the new channel.
            _channelName = channelName;
            SetConnected(true);
        }
        return OnParticipantAddedEvent(account, channelName, participant);
    case VoiceChange::Removed:
        if (participant.isSelf) SetConnected(false);
        return OnParticipantRemovedEvent(account, channelName, participant);
    case VoiceChange::Muted: return OnMuteChangeEvent(account, channelName, participant.isMuted);
    case VoiceChange::Speaking: return OnSpeechDetectedEvent(account, channelName, participant.isSpeaking);
    case VoiceChange::Energy: return OnAudioEnergyChangedEvent(account, channelName, participant.energy);
    }
}

void VoiceChatManager::OnDisconnected(std::string channelName) {
    // Whoever the device still lists is reported as silent, so that no listener goes on showing
    // him as speaking after the channel is gone.
    for (const VoiceParticipant& participant : Device::Voice().Participants())
        OnSpeechDetectedEvent(participant.account, channelName, false);
    SetConnected(false);
}

void VoiceChatManager::SetConnected(bool isConnected) {
    // The flag must be set before the event: MiniChatVoiceUI asks IsConnectChannel in its handler
    // and would otherwise draw the old state.
    _isConnectChannel = isConnected;
    OnChannelConnectEvent(isConnected);
}
