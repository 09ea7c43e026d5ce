/*
 * Tests how a profile shows its face, its frame and its touch area. Both tests start the engine
 * without a window, build a small screen from markup and call the profile code on it directly.
 * They step the engine where a result has to hold after a frame. The screens live in inner blocks,
 * so the references to them are gone before the engine shuts down.
 */
#include "client/avatar/profile/UserProfileUI.h"

#include "client/avatar/profile/UserProfileUtility.h"
#include "client/data/CSVDataManager.h"
#include "client/storage/pictures/DownLoadImageManager.h"
#include "engine/app/Engine.h"
#include "engine/ui/Image.h"
#include "tests/MakeObject.h"
#include "tests/data/LoadTable.h"

#include <gtest/gtest.h>

using namespace DownLoadImageManager;

TEST(UserProfileUI, OpensTheProfileOnlyOfWhomItShows) {
    Engine::Start({.hasWindow = false});
    {
        // Open and Shut differ in _activeButton, which decides whether setting a profile lets it
        // be touched.
        Ref<SceneObject> screen = &MakeObject(R"(<Rect name="Screen"><Canvas/>
            <Rect name="Open" style="profile" size="144 96"/><Rect name="Shut" style="profile"><UserProfileUI _activeButton="false"/></Rect></Rect>)");
        auto find = [&](const char* name) { return screen->Find(name)->GetComponent<UserProfileUI>(); };
        auto canTouch = [](const Ref<UserProfileUI>& profile) {
            return profile->GetObject().Find("Touch")->IsActiveSelf();
        };
        Ref<UserProfileUI> profile = find("Open"), shut = find("Shut");

        profile->SetProfile({.ImageIndex = 2}, 1001, GenderType::M, /*useFrame=*/true, /*useLevel=*/true, /*level=*/7);
        EXPECT_EQ(profile->ProfileImage()->GetSprite(), GetDefaultProfileSprite(GenderType::M, 2));
        EXPECT_TRUE(canTouch(profile));
        // Whatever gender is passed, the anonymous face is that of F.
        for (GenderType gender : {GenderType::P, GenderType::None, GenderType::F}) {
            profile->SetProfileAnonymous(gender);
            EXPECT_EQ(profile->ProfileImage()->GetSprite(), AnonymousUserProfileSprite(GenderType::F));
        }
        // The touch area was on for user 1001 and has to go off again, as there is nobody to open
        // now.
        EXPECT_FALSE(canTouch(profile));

        shut->SetProfile({}, 1001, GenderType::M);
        EXPECT_FALSE(canTouch(shut));
        // With force the button comes on in spite of _activeButton="false".
        shut->SetActiveProfileBtn(/*isActive=*/true, /*force=*/true);
        EXPECT_TRUE(canTouch(shut));

        Engine::Step(0.02);
        // Open measures 144 by 96, and the art is stretched by 144 / 96 = 1.5 in x and z while y
        // stays 1.
        EXPECT_EQ(profile->GetObject().Find("Art")->GetTransform().LocalScale(), Vector3(1.5f, 1, 1.5f));
    }
    Engine::Shutdown();
}

TEST(UserProfileUI, KeepsTheFaceInSightWhenAFrameHasNoArt) {
    Engine::Start({.hasWindow = false});
    CSVDataManager::LoadCSVData();
    // Replaces the frame table by three rows under a line of names and a line of types. Row 8
    // names a picture that doesn't exist.
    LoadTable("Item_UserProfileFrame.csv",
              "Index,IsDefaultResource,FileFolder,ItemThumbnail,View,UseEffect\nlong,bool,string,string,int,bool\n"
              "1,TRUE,Common,frame_basic,1,FALSE\n6,TRUE,Common,frame_season,1,TRUE\n8,TRUE,Common,gone,1,TRUE\n");
    {
        Ref<SceneObject> screen =
            &MakeObject(R"(<Rect name="Screen"><Canvas/><Rect name="Frame"><Image/></Rect></Rect>)");
        Ref<Image> frame = screen->Find("Frame")->GetComponent<Image>();
        // The missing frame 8 comes between the others, so each of them must bring the image back
        // after it was hidden. Index 0 has no row and still shows something.
        for (auto [index, isSeen] : {std::pair(8, false), {6, true}, {8, false}, {1, true}, {8, false}, {0, true}}) {
            UserProfileUtility::GetProfileFrame(frame, index);
            // The image must be right at once and also after a frame, or an empty one would cover
            // the face for a moment.
            EXPECT_EQ(frame->IsEnabled(), isSeen) << "frame " << index;
            Engine::Step(0.02);
            EXPECT_EQ(frame->GetSprite() != nullptr, isSeen) << "frame " << index;
        }
    }
    // The tables are shared by the whole process, so the real ones are loaded again for the tests
    // that follow.
    CSVDataManager::LoadCSVData();
    Engine::Shutdown();
}
