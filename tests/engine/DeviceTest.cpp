#include "engine/device/Device.h"

#include "engine/content/Files.h"
#include "engine/core/Clock.h"
#include "engine/device/local/LocalDevice.h"
#include "engine/task/TaskRunner.h"

#include <gtest/gtest.h>

namespace {

class DeviceTest : public testing::Test {
protected:
    // Moves the clock before the tasks run, so that delays which end within this frame are
    // answered in it.
    static void RunFrame(double seconds = 0.02) {
        Clock::Advance(seconds);
        TaskRunner::Instance().StepFrame();
    }
    // The words that an answer leaves: "ok", "cancelled" or the error.
    template <class... Values> DeviceAnswer<Values...> Note() {
        // Makes an answer that belongs to _owner. Besides the outcome it stores each value in the
        // slot of given that has its type, which works because no type occurs there twice. A later
        // answer overwrites an earlier one.
        return {&_owner, [this](DeviceResult result, Values... values) {
                    answer = result ? "ok" : result.kind == DeviceResult::Cancelled ? "cancelled" : result.error;
                    ((std::get<std::decay_t<Values>>(given) = values), ...);
                }};
    }
    // Clears the old answer first, so "none" means that this one frame brought no answer. The
    // request has to be made before the call.
    std::string Await() {
        answer = "none";
        RunFrame();
        return answer;
    }

    std::string answer = "none";
    std::tuple<std::string, Account, ImageData> given;
    // Asks for the device anew on each call, so that after a restart the current settings are
    // changed.
    LocalSettings& Settings() { return LocalDevice::Instance().settings; }

private:
    class Owner : public Object {
    } _owner;
};

TEST_F(DeviceTest, AnswersInALaterFrameAsItsSettingsFileSays) {
    Files::Write(StandIn::Folder() + "/Settings.json",
                 R"({"startOnlineServices": {"fail": "No network", "delay": 2}, "pickPicture": {"cancel": true}})");
    // The file is written first, because the settings take effect with the restart.
    LocalDevice::Restart();

    Device::PushMessages().Start(Note());
    // Even a request without a delay mustn't answer before a frame has run.
    EXPECT_EQ(answer, "none");
    EXPECT_EQ(Await(), "ok");

    Device::Gallery().Pick(Note<std::string>());
    EXPECT_EQ(Await(), "cancelled");

    Device::OnlineServices().Start("production", Note());
    // The delay is 2 seconds and this frame lasts 0.02, so the answer comes only with the longer
    // frame below.
    EXPECT_EQ(Await(), "none");
    RunFrame(2);
    EXPECT_EQ(answer, "No network");

    Device::OnlineServices().Start("production", Note());
    LocalDevice::Restart();
    answer = "none";
    // Longer than the delay of 2 seconds, so the request would have been answered by now if it had
    // survived the restart.
    RunFrame(3);
    EXPECT_EQ(answer, "none") << "asked before the restart";
}

TEST_F(DeviceTest, KeepsAccountsButNoPasswords) {
    Device::Accounts().Create("mali@example.com", "secret-word", Note<Account>());
    EXPECT_EQ(Await(), "ok");
    Account created = std::get<Account>(given);
    EXPECT_FALSE(created.isEmailVerified);
    Device::Accounts().SendVerificationMail(Note());
    EXPECT_EQ(Await(), "ok");
    // Looks at the raw file, as the password must not be stored there in readable form.
    EXPECT_EQ(Files::Read(StandIn::Folder() + "/Accounts.json")->find("secret-word"), std::string::npos);

    LocalDevice::Restart();
    Device::Accounts().Restore(Note<Account>());
    EXPECT_EQ(Await(), "ok");
    EXPECT_EQ(std::get<Account>(given).id, created.id);
    // The mail counts as answered without a click, so the restored account is verified.
    EXPECT_TRUE(std::get<Account>(given).isEmailVerified);

    Device::Accounts().SignInByEmail("mali@example.com", "secret", Note<Account>());
    EXPECT_EQ(Await(), "The address or the password is wrong.");
    Device::Accounts().SendPasswordResetMail("mali@example.com", Note());
    EXPECT_EQ(Await(), "ok");
    // The address is found whatever its case.
    Device::Accounts().SignInByEmail("Mali@example.com", "new-word", Note<Account>());
    EXPECT_EQ(Await(), "ok");
    EXPECT_EQ(std::get<Account>(given).id, created.id);
    Device::Accounts().SignInByEmail("mali@example.com", "secret-word", Note<Account>());
    EXPECT_EQ(Await(), "The address or the password is wrong.");
}

TEST_F(DeviceTest, SignsInWithTheTokenOfAProvider) {
    Device::IdentityProviders().SignIn(IdentityProvider::SocialNet, {"public_profile"}, Note<std::string>());
    EXPECT_EQ(Await(), "ok");
    std::string token = std::get<std::string>(given);
    EXPECT_EQ(Device::IdentityProviders().Token(IdentityProvider::SocialNet), token);

    std::set<std::string> ids;
    // The same token is used throughout. An account belongs to provider and token together, so the
    // third sign-in finds the first account again and two ids remain.
    for (auto provider : {IdentityProvider::SocialNet, IdentityProvider::SignInService, IdentityProvider::SocialNet}) {
        Device::Accounts().SignIn(provider, token, Note<Account>());
        EXPECT_EQ(Await(), "ok");
        ids.insert(std::get<Account>(given).id);
    }
    EXPECT_EQ(ids.size(), 2);

    Device::IdentityProviders().SignOut(IdentityProvider::SocialNet);
    // Signing out has taken the token away, and an empty-handed sign-in is answered with an error.
    Device::Accounts().SignIn(IdentityProvider::SocialNet,
                              Device::IdentityProviders().Token(IdentityProvider::SocialNet), Note<Account>());
    EXPECT_EQ(Await(), "The identity provider gave no token.");
}

TEST_F(DeviceTest, RewardsOnlyAdvertsThatWereWatched) {
    using enum AdEvent;
    struct Case {
        LocalAnswer load, show;
        std::vector<AdEvent> events;
    };
    // Each case sets how loading and showing end, then lists the events in order. Closing early
    // leaves out the reward, a failed show has no Closed, and showing an advert that didn't load
    // fails a second time.
    for (const Case& c :
         {Case{{}, {}, {Loaded, Rewarded, Closed}}, Case{{}, {.cancel = true}, {Loaded, Closed}},
          Case{{}, {.fail = "No sound"}, {Loaded, Failed}}, Case{{.fail = "None left"}, {}, {Failed, Failed}}}) {
        Settings().loadAd = c.load;
        Settings().showAd = c.show;
        std::vector<AdEvent> events;
        Device::Ads().Load(AdKind::RewardVideo, "unit",
                           Ads::Listener::WithoutOwner([&](AdEvent event, std::string) { events.push_back(event); }));
        // Loading is answered in this frame. Without it the advert wouldn't be there yet when Show
        // is called.
        RunFrame();
        Device::Ads().Show();
        RunFrame();
        EXPECT_EQ(events, c.events);
    }
}

TEST_F(DeviceTest, StopsAskingForAPermissionThatWasRefusedTwice) {
    const std::string camera = "android.permission.CAMERA", storage = "android.permission.READ_EXTERNAL_STORAGE";
    // Returns nothing if the frame brought no answer. The action writes to a local variable, so
    // the answer has to arrive before this function returns.
    auto ask = [&](std::vector<std::string> names) {
        std::optional<PermissionState> state;
        Device::Permissions().Request(
            names, Action<void(PermissionState)>::WithoutOwner([&](PermissionState answered) { state = answered; }));
        RunFrame();
        return state;
    };
    Settings().permission.cancel = true;
    EXPECT_EQ(ask({camera}), PermissionState::Denied);
    // The first refusal can still be asked again, the second one is final.
    EXPECT_EQ(ask({camera}), PermissionState::DeniedAndDontAsk);

    LocalDevice::Restart(); // with a player who would agree now
    // The answer for several permissions is the worst among them: storage is granted, as the next
    // line shows, but camera is still refused from before the restart.
    EXPECT_EQ(ask({storage, camera}), PermissionState::DeniedAndDontAsk);
    EXPECT_TRUE(Device::Permissions().IsGranted(storage));
    Device::Permissions().OpenSettings();
    EXPECT_TRUE(Device::Permissions().IsGranted(camera));
}

TEST_F(DeviceTest, SavesPicksAndCropsPictures) {
    // The picture is red with a blue square of 20 by 20 in its middle. A crop that isn't centred,
    // or that squeezes the whole width, would bring red into the result.
    ImageData wide(40, 20, {255, 0, 0});
    for (int x = 10; x < 30; x++)
        for (int y = 0; y < 20; y++) wide.At(x, y) = {0, 0, 255};
    // Both are saved under one name. The first isn't a picture at all, so it shows whether the
    // second replaced it, and decoding below works only if the second is picked.
    for (std::string png : {std::string("older"), wide.EncodePng()}) {
        Device::Gallery().Save(png, "Pictures/Dance/", "now.png", Note());
        EXPECT_EQ(Await(), "ok");
    }
    EXPECT_EQ(Files::Read(LocalGallery::Folder() + "/Pictures/Dance/now.png"), "older") << "not overwritten";
    // A folder that leads out of the gallery is refused.
    Device::Gallery().Save("", "../..", "now.png", Note());
    EXPECT_NE(Await(), "ok");

    Device::Gallery().Pick(Note<std::string>());
    EXPECT_EQ(Await(), "ok");
    ImageData picked = ImageData::Decode(*Files::Read(std::get<std::string>(given)));
    Device::Gallery().Crop(picked, 8, Note<ImageData>());
    EXPECT_EQ(Await(), "ok");
    // Cropped to 8 by 8, thus 64 pixels, all from the blue middle.
    EXPECT_EQ(std::get<ImageData>(given).pixels, std::vector<Color32>(64, {0, 0, 255}));
}

TEST_F(DeviceTest, ConnectsVoicesAndTellsWhoComesAndGoes) {
    Voice& voice = Device::Voice();
    LocalVoice& service = LocalDevice::Instance().voice;
    // Everything that is heard goes into one text, so the order between logins and participants is
    // checked too. An exclamation mark stands for the player's own account.
    std::string events;
    voice.onLoginState.Add(Action<void(VoiceLoginState)>::WithoutOwner(
        [&](VoiceLoginState state) { events += "state " + std::to_string(int(state)) + " "; }));
    voice.onParticipant.Add(Action<void(std::string, VoiceChange, VoiceParticipant)>::WithoutOwner(
        [&](std::string channel, VoiceChange change, VoiceParticipant who) {
            events += channel + " " + who.account + (who.isSelf ? "! " : " ") + std::to_string(int(change)) + " ";
        }));
    VoiceIdentity me{"kivendo", "me", "local"}, room{"kivendo", "room", "local"};

    // A negative lifetime makes a token that has already run out.
    voice.Login("", me, "", voice.MakeToken(me, "key", -1), Note());
    EXPECT_EQ(Await(), "The token is no longer valid.");
    voice.Login("", me, "", voice.MakeToken(me, "key", 90), Note());
    EXPECT_EQ(Await(), "ok");
    // The refused login goes from 2 back to 0, the accepted one from 2 to 1. The exchange also
    // empties the text for the next stage.
    EXPECT_EQ(std::exchange(events, ""), "state 2 state 0 state 2 state 1 ");

    voice.Join(room, voice.MakeToken(room, "key", 90), Note());
    EXPECT_EQ(Await(), "ok");
    service.Enter("other");
    voice.SetMuted("other", /*isMuted=*/true);
    // The player comes first in the list, the others follow in the order of their coming.
    EXPECT_TRUE(voice.Participants()[1].isMuted);
    // Joining a second channel leaves the first one: the player's own leaving is told before the
    // new channel is entered, and "other" is gone from the list without an event.
    voice.Join({"kivendo", "hall", "local"}, voice.MakeToken(room, "key", 90), Note());
    EXPECT_EQ(Await(), "ok");
    EXPECT_EQ(voice.Participants().size(), 1) << "in one channel at a time";
    voice.Logout();
    RunFrame();
    // The last numbers are 0 for coming, 1 for leaving and 2 for a change such as muting. On
    // logout the login state changes before the player leaves the channel.
    EXPECT_EQ(std::exchange(events, ""),
              "room me! 0 room other 0 room other 2 room me! 1 hall me! 0 state 0 hall me! 1 ");
    EXPECT_TRUE(voice.Participants().empty());

    voice.Login("", me, "", voice.MakeToken(me, "key", 90), Note());
    voice.Logout();
    // Logging out before the frame answers the open login as cancelled, and state 1 is never
    // reached.
    EXPECT_EQ(Await(), "cancelled");
    EXPECT_EQ(events, "state 2 state 0 ");
}

TEST_F(DeviceTest, OpensNothingButWebAddresses) {
    // Other schemes, an option, an empty text and a web address with one slash too few are all
    // refused.
    for (const char* address : {"file:///etc/passwd", "javascript:alert(1)", "--help", "", "https:/x"})
        EXPECT_FALSE(Device::System().OpenAddress(address)) << address;
    // The scheme counts in any case, and the address is passed on as it was written.
    EXPECT_TRUE(Device::System().OpenAddress("HTTPS://example.com/policy"));
    EXPECT_EQ(LocalDevice::Instance().system.openedAddress, "HTTPS://example.com/policy");
}

} // namespace

// Needs no fixture, as the language is read straight from the environment and not through a
// request.
TEST(LocalSystem, SpeaksEnglishUnlessTheMachineSpeaksThai) {
    const LocalSettings settings;
    const LocalSystem system(settings);
    // Holds only if the tests are started without a language in their environment.
    EXPECT_EQ(system.Language(), "en") << "without any variable";
    // The language is the part before the country and the encoding, so "th" alone counts as well.
    // Any other one tried here falls back to English.
    for (auto [locale, language] : {std::pair{"th_TH.UTF-8", "th"}, {"th", "th"}, {"ko_KR", "en"}, {"C.UTF-8", "en"}}) {
        setenv("LANG", locale, 1);
        EXPECT_EQ(system.Language(), language) << locale;
    }
}
