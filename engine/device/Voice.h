#pragma once

#include "engine/device/DeviceResult.h"

#include <vector>

// Names an account or a channel at the voice service.
struct VoiceIdentity {
    std::string issuer, name, domain;
};

struct VoiceParticipant {
    std::string account;
    bool isSelf = false;
    bool isMuted = false; // on this phone
    bool isSpeaking = false;
    double energy = 0; // how loud, 0 to 1
};

enum class VoiceLoginState { LoggedOut, LoggedIn, LoggingIn, LoggingOut };
enum class VoiceChange { Added, Removed, Muted, Speaking, Energy };

// Talking with the others of a room. The player is in one channel at a time.
class Voice {
public:
    virtual ~Voice() = default;
    // Proves to the service for some seconds that the application with this key lets the player log in (an account) or
    // join (a channel).
    virtual std::string MakeToken(const VoiceIdentity& identity, const std::string& key, int seconds) const = 0;

    virtual void Login(std::string server, VoiceIdentity account, std::string displayName, std::string token,
                       DeviceAnswer<> done) = 0;
    virtual void Logout() = 0; // leaves the channel, too
    virtual void Join(VoiceIdentity channel, std::string token, DeviceAnswer<> done) = 0;
    virtual void Leave() = 0;
    virtual std::vector<VoiceParticipant> Participants() const = 0; // with the player himself

    virtual void SetMuted(const std::string& account, bool isMuted) = 0; // on this phone
    virtual bool IsMicrophoneMuted() const = 0;
    virtual void SetMicrophoneMuted(bool isMuted) = 0;
    virtual bool IsSpeakerMuted() const = 0;
    virtual void SetSpeakerMuted(bool isMuted) = 0;

    Event<VoiceLoginState> onLoginState;
    // By the name of the channel. The player himself is in it from his Added to his Removed.
    Event<std::string, VoiceChange, VoiceParticipant> onParticipant;
    Event<std::string> onDisconnected; // the connection to the channel was lost, and with it all participants
};
