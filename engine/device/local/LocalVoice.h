/*
 * Declares a voice service that keeps its channel in memory. The overridden methods are the game's
 * side; Enter, Speak, Exit and LoseConnection play what other people and the network do, and take
 * effect at once. Both sides work on the same list of participants.
 */
#pragma once

#include "engine/device/Voice.h"
#include "engine/device/local/StandIn.h"

// A voice service without sound. The others of a channel come, speak and go as they are told.
class LocalVoice : public Voice, StandIn {
public:
    using StandIn::StandIn;
    std::string MakeToken(const VoiceIdentity& identity, const std::string& key, int seconds) const override;
    void Login(std::string server, VoiceIdentity account, std::string displayName, std::string token,
               DeviceAnswer<> done) override;
    void Logout() override;
    void Join(VoiceIdentity channel, std::string token, DeviceAnswer<> done) override;
    void Leave() override;
    std::vector<VoiceParticipant> Participants() const override { return _participants; }

    void SetMuted(const std::string& account, bool isMuted) override;
    // The two mute switches are only kept and given back; they change no participant and raise no
    // event.
    bool IsMicrophoneMuted() const override { return _isMicrophoneMuted; }
    void SetMicrophoneMuted(bool isMuted) override { _isMicrophoneMuted = isMuted; }
    bool IsSpeakerMuted() const override { return _isSpeakerMuted; }
    void SetSpeakerMuted(bool isMuted) override { _isSpeakerMuted = isMuted; }

    void Enter(const std::string& account);
    void Speak(const std::string& account, bool isSpeaking);
    void Exit(const std::string& account);
    void LoseConnection();

private:
    void SetState(VoiceLoginState state);
    // Without a setter it only reports the change.
    void Change(const std::string& account, VoiceChange change, std::function<void(VoiceParticipant&)> set = {});

    VoiceLoginState _state = VoiceLoginState::LoggedOut;
    // Raised by Login and Logout; Join only notes it.
    int _login = 0; // tells an answer that its login is over
    // The account is set as soon as Login is called, the channel only when a Join succeeds.
    std::string _account, _channel;
    std::vector<VoiceParticipant> _participants;
    bool _isMicrophoneMuted = false, _isSpeakerMuted = false;
};
