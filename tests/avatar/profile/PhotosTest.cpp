/*
 * Tests the way of pictures into the phone's gallery and out of it. A Player runs short scripts
 * against the client, and the settings of LocalDevice decide how the phone answers: with a
 * failure, very late, or with a chosen picture. The results are read back from the PNG files in
 * the data folder or from the player's data.
 */
#include "client/avatar/profile/CaptureScreenShotUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/modes/couple/party/PartyPhotoUI.h"
#include "engine/content/Files.h"
#include "engine/device/local/LocalDevice.h"
#include "engine/render/Image.h"
#include "engine/scene/ObjectTemplate.h"
#include "protocol/Ingame.h"
#include "tests/Player.h"

#include <filesystem>
#include <gtest/gtest.h>

namespace {

// Collects the stored photos from all levels of the data folder. The order of a directory walk is
// unspecified, so front() is a sure choice only while there is a single photo.
std::vector<std::string> Photos() {
    std::vector<std::string> photos;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(Files::DataFolder()))
        if (entry.path().extension() == ".png" && entry.path().string().find("Velmora") != std::string::npos)
            photos.push_back(entry.path());
    return photos;
}

TEST(CaptureScreenShot, LiesInTheGalleryAndSaysWhyItDoesnt) {
    Player player;
    player.Do("signed in");
    // Empty means that no answer has come yet, which differs from an answer that says it failed.
    std::optional<std::pair<bool, std::string>> answer;
    auto take = [&] {
        // Without this the second wait would end at once on the answer of the first picture.
        answer.reset();
        CaptureScreenShotUtility::CaptureScreenShotPicture(
            {100, 50, 640, 360}, {.useDefaultCamera = true, .useForwardCamera = true},
            Action<void(bool, std::string)>::WithoutOwner(
                [&](bool isSuccess, const std::string& message) { answer = {isSuccess, message}; }));
        player.WaitUntil([&] { return answer.has_value(); }, "there was no answer");
    };
    take();
    EXPECT_TRUE(answer->first) << answer->second;
    // This has to stop the test, because front() of an empty list is undefined.
    ASSERT_EQ(Photos().size(), 1u);
    ImageData photo = ImageData::Decode(Files::Read(Photos().front()).value());
    // The last two numbers of the area are its size, and the photo has exactly that, whatever the
    // corner at 100, 50.
    EXPECT_EQ(photo.width, 640);
    EXPECT_EQ(photo.height, 360);

    // From here on the phone refuses, and its own words have to reach the caller.
    LocalDevice::Instance().settings.savePicture.fail = "The phone is full.";
    take();
    EXPECT_FALSE(answer->first);
    EXPECT_EQ(answer->second, "The phone is full.");
}

TEST(PartyPhoto, ShowsWhatThePlayerSees) {
    Player player;
    player.Do("signed in");
    // The photo screen is opened straight from its template, with empty data and without a party
    // before it.
    Instantiate(*ObjectTemplate::Load("InGame/PartyPhoto")).GetComponent<PartyPhotoUI>()->SetPhotoUI({});
    player.Do(
        "wait 1\npicture PartyPhoto\ntap PartyPhoto/Front/Buttons/Picture\ntap MessageBox/$msg_btn_confirm"); // he may
                                                                                                              // store
                                                                                                              // it
    player.WaitUntil([] { return !Photos().empty(); }, "there is no photo");
    const ImageData photo = ImageData::Decode(Files::Read(Photos().front()).value());
    // A blank or flat picture has a handful of colours. More than 1000 show that a scene was
    // really drawn into it.
    std::set<std::tuple<int, int, int>> colours;
    for (int y = 0; y < photo.height; ++y)
        for (int x = 0; x < photo.width; ++x) {
            const auto& pixel = photo.At(x, y);
            // The stored picture must be opaque, or the gallery would show its own background
            // through it.
            ASSERT_EQ(pixel.a, 255) << x << " " << y;
            colours.insert({pixel.r, pixel.g, pixel.b});
        }
    EXPECT_GT(colours.size(), 1000u);

    LocalDevice::Instance().settings.savePicture.delay = 1e6f; // the phone never answers
    // The buttons have to be in sight although the answer to the store is still out.
    player.Do("tap PartyPhoto/Front/Buttons/Picture\ntap MessageBox/$msg_btn_confirm\nsee PartyPhoto/Front/Buttons");
}

TEST(ProfilePhoto, ComesFromTheGalleryCutAndPaidFor) {
    // The size keeps the colours within a byte: 899 / 4 is 224 and 599 / 3 is 199.
    ImageData photo(900, 600);
    for (int x = 0; x < photo.width; ++x)
        for (int y = 0; y < photo.height; ++y)
            photo.At(x, y) = {static_cast<uint8_t>(x / 4), static_cast<uint8_t>(y / 3), 160, 255};
    Files::Write(Files::DataFolder() + "/Sunset.png", photo.EncodePng());
    Player player;
    LocalDevice::Instance().settings.picture = Files::DataFolder() + "/Sunset.png";
    player.Do("given Veteran\nopen PopProfileChange\ntap Album\ntap MessageBox/$msg_btn_confirm\nsee Priced");
    // Read after the price is shown and before it is confirmed, so that the difference holds
    // nothing but the 10 rubies of this change.
    const int rubies = NetDataManager::PlayerData().Ruby();
    player.Do("picture ProfilePhoto\ntap Confirm\nwait until gone PopProfileChange");
    // A picture of one's own is marked by -1, where a default portrait has its number.
    EXPECT_EQ(NetDataManager::PlayerData().ProfileInfo.ImageIndex, -1);
    EXPECT_EQ(NetDataManager::PlayerData().Ruby(), rubies - 10);
}

} // namespace
