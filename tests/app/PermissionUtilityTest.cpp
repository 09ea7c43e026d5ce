/*
 * Plays through the request for a permission: the game's own message first, then the phone's
 * answer. The fixture starts the request as a global task, and the tests answer the message with
 * its confirm button or the back key. Frames then let the task go on. The simulated phone's
 * settings decide what it replies and which system version it has.
 */
#include "client/app/phone/PermissionUtility.h"

#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/device/local/LocalDevice.h"
#include "engine/scene/Scenes.h"
#include "engine/task/TaskRunner.h"
#include "engine/ui/Button.h"
#include "tests/app/FrameFixture.h"

class PermissionUtilityTest : public FrameFixture {
protected:
    void TearDown() override {
        // The settings belong to a device that outlives the fixture, so they are put back here.
        LocalDevice::Instance().settings = {};
        FrameFixture::TearDown();
    }
    static LocalSettings& Phone() { return LocalDevice::Instance().settings; }

    void AskForCamera() {
        // Empty means that no answer has come yet, which the tests tell apart from a refusal.
        isGranted.reset();
        auto take = Action<void(bool)>::WithoutOwner([this](bool answer) { isGranted = answer; });
        StartGlobalTask(PermissionUtility::RequestCompulsoryPermission(PermissionType::Camera, take));
    }
    static void Confirm() {
        Scenes::Find("MessageBox/Box/Confirm")->GetComponent<Button>()->onClick();
        Frames(3);
    }
    std::optional<bool> isGranted;
};

TEST_F(PermissionUtilityTest, ShowsTheWayToTheSettingsWhenThePhoneAsksNoMore) {
    AskForCamera();
    // Closing the message counts as a refusal, before the phone is asked at all.
    PressBack();
    Frames(2);
    EXPECT_EQ(isGranted, false) << "the player doesn't even want to be asked";

    // The first refusal by the phone ends the request, with no message left.
    Phone().permission.cancel = true;
    AskForCamera();
    Confirm();
    EXPECT_EQ(isGranted, false);
    EXPECT_TRUE(MessageBoxUtility::IsEmpty());
    AskForCamera();
    Confirm();
    // After a second refusal the request stays open, as another message waits to be confirmed.
    EXPECT_FALSE(isGranted.has_value());
    Phone().permission.cancel = false; // he allows it there
    Confirm();
    // The answer is still no although the permission is now there, as the check below shows.
    EXPECT_EQ(isGranted, false) << "whoever needs it asks again";
    EXPECT_TRUE(PermissionUtility::PermissionCheck(PermissionType::Camera));
}

TEST_F(PermissionUtilityTest, NeedsAllNamesOfAKind) {
    auto ignore = Action<void(PermissionState)>::WithoutOwner([](PermissionState) {});
    Phone().apiLevel = 30;
    PermissionUtility::PermissionRequest(PermissionType::BlueTooth, ignore);
    PermissionUtility::PermissionRequest(PermissionType::Read, ignore);
    Frames(3);
    EXPECT_TRUE(PermissionUtility::PermissionCheck(PermissionType::BlueTooth));
    EXPECT_TRUE(PermissionUtility::PermissionCheck(PermissionType::Read));
    // Having Read alone isn't enough for ReadWrite.
    EXPECT_FALSE(PermissionUtility::PermissionCheck(PermissionType::ReadWrite));
    Phone().apiLevel = 31; // which calls it differently
    // What was granted under level 30 doesn't count for the names of level 31, so the same check
    // now fails.
    EXPECT_FALSE(PermissionUtility::PermissionCheck(PermissionType::BlueTooth));
}
