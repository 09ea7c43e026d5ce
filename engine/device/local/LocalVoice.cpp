/*
 * Plays a voice service in memory: Login, Join and Leave take effect later, through StandIn's
 * Answer, while Logout changes the login state at once. Each login takes a new number, and an
 * answer that finds another number than its own is cancelled. Changes to people in the channel go
 * through Change, which tells the listener, so the list and the events stay in step.
 */
#include "engine/device/local/LocalVoice.h"

#include "engine/core/DateTime.h"
#include "engine/device/local/Secrets.h"

namespace {

// A token is the time until which it is valid, and a signature.
DeviceResult Check(DeviceResult result, const std::string& token) {
    // The number ends at the dot before the signature, where strtoll stops. An empty token reads
    // as 0 and is expired.
    bool isValid = std::strtoll(token.c_str(), nullptr, 10) > DateTime::UtcNow().ticks;
    return result && !isValid ? DeviceResult{DeviceResult::Failed, "The token is no longer valid."} : result;
}

} // namespace

std::string LocalVoice::MakeToken(const VoiceIdentity& identity, const std::string& key, int seconds) const {
    std::string end = std::to_string((DateTime::UtcNow() + TimeSpan::FromSeconds(seconds)).ticks);
    // The end is part of the signed text, so another end needs another signature.
    return end + "." + Secrets::Sign(identity.issuer + "/" + identity.name + "/" + identity.domain + "/" + end, key);
}

void LocalVoice::Login(std::string, VoiceIdentity account, std::string, std::string token, DeviceAnswer<> done) {
    _account = account.name;
    SetState(VoiceLoginState::LoggingIn);
    // The number is raised now, not when the answer comes: a second Login or a Logout in between
    // makes this answer stale.
    Answer(_settings.voiceLogin, [=, this, login = ++_login](DeviceResult result) {
        if (login != _login) return done({DeviceResult::Cancelled});
        result = Check(result, token);
        SetState(result ? VoiceLoginState::LoggedIn : VoiceLoginState::LoggedOut);
        done(result);
    });
}

void LocalVoice::Logout() {
    Leave();
    // Cancels a Login or Join that is still waiting for its answer.
    _login++;
    SetState(VoiceLoginState::LoggedOut);
}

void LocalVoice::Join(VoiceIdentity channel, std::string token, DeviceAnswer<> done) {
    Answer(_settings.voiceJoin, [=, this, login = _login](DeviceResult result) {
        if (login != _login || _state != VoiceLoginState::LoggedIn) return done({DeviceResult::Cancelled});
        result = Check(result, token);
        if (result) {
            // Must come before the new name is set, because Exit reports the removal under the old
            // channel. It also empties the list for Enter.
            Exit(_account); // from the channel before
            _channel = channel.name;
            Enter(_account);
        }
        done(result);
    });
}

void LocalVoice::Leave() {
    Answer({}, [this](DeviceResult) { Exit(_account); });
}

void LocalVoice::SetMuted(const std::string& account, bool isMuted) {
    Change(account, VoiceChange::Muted, [=](VoiceParticipant& participant) { participant.isMuted = isMuted; });
}

void LocalVoice::Enter(const std::string& account) {
    _participants.push_back({.account = account, .isSelf = account == _account});
    Change(account, VoiceChange::Added);
}

void LocalVoice::Speak(const std::string& account, bool isSpeaking) {
    Change(account, VoiceChange::Speaking, [=](VoiceParticipant& participant) { participant.isSpeaking = isSpeaking; });
    Change(account, VoiceChange::Energy, [=](VoiceParticipant& participant) { participant.energy = isSpeaking; });
}

void LocalVoice::Exit(const std::string& account) {
    // Reported first, since Change finds only those who are still in the list.
    Change(account, VoiceChange::Removed);
    std::erase_if(_participants, [&](const VoiceParticipant& other) {
        return other.account == account || account == _account; // who leaves sees nobody any more
    });
}

void LocalVoice::LoseConnection() {
    // The listener can still read who was there; the list is emptied afterwards, without an event
    // for each one.
    onDisconnected(_channel);
    _participants.clear();
}

void LocalVoice::SetState(VoiceLoginState state) {
    // The new state is stored before the listener hears of it, and setting the same state again is
    // silent.
    if (std::exchange(_state, state) != state) onLoginState(state);
}

// Sets the value before reporting it, so the listener gets the new one. An account that isn't in
// the channel is ignored without an event.
void LocalVoice::Change(const std::string& account, VoiceChange change, std::function<void(VoiceParticipant&)> set) {
    auto found = std::ranges::find(_participants, account, &VoiceParticipant::account);
    if (found == _participants.end()) return;
    if (set) set(*found);
    onParticipant(_channel, change, *found);
}
