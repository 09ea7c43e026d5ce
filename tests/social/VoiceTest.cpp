/*
 * Checks voice chat and voice recording against the local device, which stands in for the phone
 * and the voice service. The voice tests write the manager's events into a log as words and
 * compare them in order; the recording tests receive clips through a callback or make them by
 * hand, and look at their length, rate and samples. Results come some time after a call, so the
 * tests let time go by with Frames or Pass before they look.
 */
#include "client/social/voice/MicrophoneUtility.h"
#include "client/social/voice/VoiceChatManager.h"
#include "client/social/voice/VoiceChatUtility.h"
#include "engine/content/Files.h"
#include "engine/device/local/LocalDevice.h"
#include "tests/ReportedErrors.h"
#include "tests/app/FrameFixture.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;
using Samples = std::vector<int16_t>;

class VoiceChat : public FrameFixture {
protected:
    void SetUp() override {
        FrameFixture::SetUp();
        Voice().OnLoggedInEvent.Add([](bool isConnect) { log.push_back(isConnect ? "in" : "out"); });
        Voice().OnChannelConnectEvent.Add([](bool isConnect) { log.push_back(isConnect ? "joined" : "left"); });
        Voice().OnSpeechDetectedEvent.Add([](std::string account, std::string, bool isSpeaking) {
            log.push_back(account + (isSpeaking ? " speaks" : " is silent"));
        });
    }
    static VoiceChatManager& Voice() { return VoiceChatManager::Instance(); }
    static LocalVoice& Phone() { return LocalDevice::Instance().voice; }
    // The login has to be through before a channel can be joined, hence the frames between the two
    // calls as well as after them.
    void Join() {
        Voice().Login("me", {});
        Frames(2);
        Voice().ConnectChannel("Live_a1b2_3_12_45");
        Frames(2);
    }
    // Empties the log while reading it, so each look finds only what is new. The log is static and
    // outlives a test: what is left in it would turn up in the next one.
    static std::vector<std::string> TakeLog() { return std::exchange(log, {}); }
    inline static std::vector<std::string> log;
};

TEST_F(VoiceChat, TheChannelIsNamedAfterTheRoom) {
    EXPECT_EQ(VoiceChatUtility::GetGameRoomChannelName("a1b2", 3, 12, 45), "Live_a1b2_3_12_45");
    EXPECT_EQ(VoiceChatUtility::GetGameRoomChannelName("", 3, 12, 45), "Live__3_12_45");
}

TEST_F(VoiceChat, SpeaksOfWhatHappensInTheRoom) {
    // Without a login this does nothing and leaves no word in the log, which begins with "in"
    // below.
    Voice().ConnectChannel("too early");
    Join();
    EXPECT_TRUE(Voice().IsConnectChannel());
    Phone().Enter("mina");
    Phone().Speak("mina", true);
    EXPECT_THAT(TakeLog(), ElementsAre("in", "joined", "mina speaks"));
    EXPECT_TRUE(Voice().IsParticipant("Live_a1b2_3_12_45", "mina"));
    // Upper and lower case count in the name of a channel.
    EXPECT_FALSE(Voice().IsParticipant("live_a1b2_3_12_45", "mina"));

    // Muting somebody else is a mark on that participant and leaves the microphone alone. Muting
    // one's own account becomes a mute of the input device.
    Voice().SetParticipantMute("Live_a1b2_3_12_45", "mina", true);
    EXPECT_TRUE(Voice().GetChannelParticipant("Live_a1b2_3_12_45", "mina")->isMuted);
    EXPECT_FALSE(Voice().IsInputDeviceMute());
    Voice().SetParticipantMute("Live_a1b2_3_12_45", "me", true);
    EXPECT_TRUE(Voice().IsInputDeviceMute()) << "for all, not only on this phone";

    Phone().LoseConnection();
    // Everybody in the channel is reported silent before "left", even "me", who never spoke, so
    // whoever shows the speakers can clear them all.
    EXPECT_THAT(TakeLog(), ElementsAre("me is silent", "mina is silent", "left"));
    EXPECT_FALSE(Voice().IsParticipant("Live_a1b2_3_12_45", "mina"));
}

TEST_F(VoiceChat, LeavesWithoutAWord) {
    Join();
    TakeLog();
    Voice().Logout();
    Frames(2);
    EXPECT_FALSE(Voice().IsConnectChannel());
    EXPECT_EQ(Voice().LoginState(), VoiceLoginState::LoggedOut);
    // Only "out" is ruled out here; leaving the channel may still be reported.
    for (const std::string& event : TakeLog()) EXPECT_NE(event, "out");
}

TEST_F(VoiceChat, AfterAFailureItCanBeTriedAgain) {
    // Static, so that the callback can count without capturing anything.
    static int failures;
    LocalDevice::Instance().settings.voiceLogin.fail = "No service";
    Voice().Login("me", {[] { ++failures; }});
    Frames(2);
    EXPECT_EQ(failures, 1);
    LocalDevice::Instance().settings.voiceLogin = {};
    LocalDevice::Instance().settings.voiceJoin.fail = "No channel";
    Join();
    // The failed login told only its own callback, so no "out" stands before "in". The failed join
    // is reported as "left" although nothing had been joined.
    EXPECT_THAT(TakeLog(), ElementsAre("in", "left")) << "or whoever waits would wait for ever";
}

class Recording : public FrameFixture {
protected:
    // Take is handed over as a plain function and can't reach a member of the fixture, so the clip
    // lives in a static. To see that no clip came, a test has to empty it first, as is done before
    // the second Stop.
    static Shared<AudioClip>& Heard() {
        static Shared<AudioClip> clip;
        return clip;
    }
    static void Take(Shared<AudioClip> clip) { Heard() = std::move(clip); }
};

TEST_F(Recording, EndsWhenItIsStoppedOrFull) {
    MicrophoneManager::Instance().SetRecordMaxTime(2);
    MicrophoneUtility::StartRecord(RecordingFrequencyEnum::Quarter, &Take);
    Pass(1);
    MicrophoneUtility::Stop(&Take);
    ASSERT_TRUE(Heard());
    EXPECT_NEAR(Heard()->Length(), 1, 0.2f);
    Heard() = nullptr;
    MicrophoneUtility::Stop(&Take);
    EXPECT_FALSE(Heard()) << "nothing runs";

    MicrophoneUtility::StartRecord(RecordingFrequencyEnum::Half, &Take);
    // Three seconds go by with a limit of two, so the recording ends by itself and hands over its
    // clip without a Stop.
    Pass(3);
    ASSERT_TRUE(Heard());
    EXPECT_NEAR(Heard()->Length(), 2, 0.2f);
    // Half of 44100.
    EXPECT_EQ(Heard()->Rate(), 22050);
}

TEST_F(Recording, IsSavedInTheDataFolderOnly) {
    const AudioClip clip(Samples{0, 100, -100}, 1, 11025);
    EXPECT_TRUE(MicrophoneUtility::Save("voice", clip));
    const std::string file = Files::Read(Files::DataFolder() + "/voice.wav").value();
    // The WAV header takes 44 bytes, and the three samples take two bytes each.
    EXPECT_EQ(file.size(), 44 + 6);
    // Bytes 4 to 7 hold a size and are skipped.
    EXPECT_EQ(file.substr(0, 4) + file.substr(8, 8), "RIFFWAVEfmt ");
    // The samples are stored with the low byte first: 100 is 64 00 and -100 is 9C FF. The length
    // has to be given because the text contains zero bytes, at the first of which it would
    // otherwise end.
    EXPECT_EQ(file.substr(44), std::string("\0\0\x64\0\x9C\xFF", 6));

    ReportedErrors errors;
    // The two dots would lead out of the data folder, so the name is refused.
    EXPECT_FALSE(MicrophoneUtility::Save("../voice", clip));
}

TEST_F(Recording, SilenceAtItsEndsCanBeCutOff) {
    // As a share of full volume, 0.1 is about 3277 of 32767. The 0, 5 and 2 at the ends lie below
    // it and go; the 0 in the middle stays because it stands between loud samples.
    Shared<AudioClip> trimmed =
        MicrophoneUtility::TrimSilence(AudioClip(Samples{0, 5, 9000, 0, -9000, 2}, 1, 11025), 0.1f);
    EXPECT_THAT(trimmed->Samples(), ElementsAre(9000, 0, -9000));
    // A clip of nothing but silence becomes an empty clip, not a null one.
    EXPECT_EQ(MicrophoneUtility::TrimSilence(AudioClip(Samples{0, 5}, 1, 11025), 0.1f)->Frames(), 0);
}

} // namespace
