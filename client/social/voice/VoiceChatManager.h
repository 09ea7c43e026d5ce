#pragma once

#include "engine/core/Action.h"
#include "engine/device/Voice.h"
#include "engine/task/Task.h"

// Talking with the others of a room: first Login, then ConnectChannel, and Logout when the room is left. A call that
// doesn't fit the state does nothing. Everybody has a voice account in the room, and is a participant of its channel
// under that name.
class VoiceChatManager : public Object {
public:
    static VoiceChatManager& Instance();

    // Whether the microphone may be used; asks the player when that is still open.
    Task<bool> CheckPermission();

    void Login(const std::string& accountName, Action<void()> loginFailCallback);
    void Logout(); // leaves every channel; nobody hears of it
    void ConnectChannel(const std::string& channelName);
    void DisconnectAllChannels();

    VoiceLoginState LoginState() const { return _loginState; }
    bool IsConnectChannel() const { return _loginState == VoiceLoginState::LoggedIn && _isConnectChannel; }
    std::optional<VoiceParticipant> GetChannelParticipant(const std::string& channelName,
                                                          const std::string& accountName) const;
    bool IsParticipant(const std::string& channelName, const std::string& accountName) const {
        return GetChannelParticipant(channelName, accountName).has_value();
    }

    // The player himself is muted for all, the others on this phone.
    void SetParticipantMute(const std::string& channelName, const std::string& accountName, bool isMute);
    bool IsInputDeviceMute() const;
    void SetInPutMute(bool isMute); // the microphone
    bool IsOutputDeviceMute() const;
    void SetOutPutMute(bool isMute); // the speaker

    Event<bool> OnLoggedInEvent;       // logged in, or out
    Event<bool> OnChannelConnectEvent; // the player is in a channel, or no longer
    // By the account and the channel.
    Event<std::string, std::string, VoiceParticipant> OnParticipantAddedEvent, OnParticipantRemovedEvent;
    Event<std::string, std::string, bool> OnSpeechDetectedEvent, OnMuteChangeEvent;
    Event<std::string, std::string, double> OnAudioEnergyChangedEvent;

private:
    VoiceChatManager();
    void OnLoginStateChanged(VoiceLoginState state);
    void OnParticipant(std::string channelName, VoiceChange change, VoiceParticipant participant);
    void OnDisconnected(std::string channelName);
    void SetConnected(bool isConnected);

    VoiceLoginState _loginState = VoiceLoginState::LoggedOut;
    bool _isConnectChannel = false;
    std::string _channelName;
    int _login = 0; // tells an answer that its login is over
};
