/*
 * Tests how profile and chat pictures get from a URL into an Image and into the local cache. The
 * fixture runs a small HTTP server whose photos differ in colour, so the colour an Image ends up
 * with tells whether its picture came from a new request, a saved file or another player's photo.
 * Fetching takes several frames: a test asks for a picture, lets frames pass until a condition
 * holds, then looks at the Image, the cached records and the picture folder.
 */
#include "client/storage/pictures/DownLoadImageManager.h"
#include "client/storage/pictures/ProfileCachingData.h"

#include "client/storage/local/OffLineDataManager.h"
#include "client/storage/pictures/ChatImageCachingData.h"
#include "client/storage/pictures/DownLoadImageUtility.h"
#include "engine/content/Files.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "protocol/Models.h"
#include "server/common/LocalServer.h"
#include "tests/engine/NetSupport.h"

#include <gtest/gtest.h>

using namespace DownLoadImageManager;
using Data = OffLineDataManager;

// A server with a red photo at /red and a blue one at /blue; /late answers only when the test says so.
class DownLoadImageManagerTest : public testing::Test {
protected:
    void SetUp() override {
        // Returning nullopt leaves a request open. Its peer is stored in late, so that the test
        // can answer it through server.Reply at a moment of its choice.
        port = server.ListenHttp([this](const LocalServer::Request& request) -> std::optional<LocalServer::Answer> {
            ++requests;
            if (request.path == "/large") return LocalServer::Answer{.body = ImageData(2100, 8).EncodePng()};
            if (request.path == "/words") return LocalServer::Answer{.body = "no picture"};
            if (request.path != "/late") return LocalServer::Answer{.body = Photo(request.path == "/red")};
            late = request.peer;
            return std::nullopt;
        });
        Restart();
    }
    void TearDown() override {
        // The records are static and outlive the fixture, so profiles left in memory could be
        // taken for those of the next test, which uses the same user numbers.
        Data::ProfileCachinData.Claer();
        DestroyNow(root);
    }
    // Stands for a new start of the game: the records are loaded from disk first, then the manager
    // loads its own data.
    static void Restart() {
        Data::Instance().LoadOffLineData();
        DownLoadImageManager::LoadOffLineData();
    }

    static std::string Photo(bool isRed) {
        return ImageData(128, 128, isRed ? Color32{255, 0, 0, 255} : Color32{0, 0, 255, 255}).EncodePng();
    }
    Ref<Image> AddImage() { return SceneObject::CreateRect("Picture", root.Get()).AddComponent<Image>(); }
    // An ImageIndex of -1 goes with a player's own photo, described by URL and hash; from 0 on it
    // picks a built-in picture.
    Messages::ProfileInfo Own(const std::string& path, const std::string& hash) const {
        return {.ImageIndex = -1, .ProfileUrl = "http://127.0.0.1:" + std::to_string(port) + path, .HashKey = hash};
    }
    static bool PassUntil(const std::function<bool()>& condition) {
        return PassFramesUntil(condition, /*frameTime=*/0.02);
    }
    // The default picture is recognised by the sprite itself, a photo by its pixel at (64, 64),
    // the middle of 128 by 128. Full red without blue gives 'r', the reverse 'b', anything else
    // '?'. The Image must already have a sprite.
    static char ColorOf(const Ref<Image>& image) {
        if (image->GetSprite() == DefaultProfileSprite()) return '-';
        Color32 c = image->GetSprite()->texture->Pixels().At(64, 64);
        return c.r == 255 && !c.b ? 'r' : c.b == 255 && !c.r ? 'b' : '?';
    }
    static bool IsKept(int64_t user) { return Data::ProfileCachinData.GetProfileData(user); }

    LocalServer server;
    int port = 0;
    // The server's handler writes this and late while the test polls them, hence the atomics. A
    // late of 0 means that no peer has been noted, so a test sets it back to 0 before it waits for
    // another request to /late.
    std::atomic<int> requests = 0;
    std::atomic<LocalServer::Peer> late = 0;
    Ref<SceneObject> root = SceneObject::Create("Root");
};

TEST_F(DownLoadImageManagerTest, ShowsABuiltInPictureAtOnce) {
    Ref<Image> image = AddImage();
    GetProfileImage(image, {.ImageIndex = 5}, 1, GenderType::M);
    EXPECT_EQ(image->GetSprite(), GetDefaultProfileSpriteList(GenderType::M)[5]);
    // 6 lies past the end of the list and -2 below the -1 of an own photo. Both must fall back to
    // the default sprite and not index the list.
    for (int unknown : {6, -2}) {
        GetProfileImage(image, {.ImageIndex = unknown}, 1, GenderType::F);
        EXPECT_EQ(image->GetSprite(), DefaultProfileSprite()) << unknown;
    }
    for (GenderType gender : {GenderType::M, GenderType::F})
        for (const Shared<Sprite>& sprite : GetDefaultProfileSpriteList(gender)) EXPECT_TRUE(sprite);
}

TEST_F(DownLoadImageManagerTest, FetchesAPhotoOnceAndKeepsIt) {
    Ref<Image> image = AddImage();
    GetProfileImage(image, Own("/red", "a1"), 1, GenderType::M);
    EXPECT_EQ(ColorOf(image), '-');
    ASSERT_TRUE(PassUntil([&] { return IsKept(1); }));
    EXPECT_EQ(ColorOf(image), 'r');
    Data::ProfileCachinData.Save();
    Restart();
    // The URL now leads to blue, so red can only come from the file saved before the restart; the
    // request count of 1 confirms it. "a0" is older than the kept "a1" and must not cause a fetch
    // either.
    for (const char* hash : {"a1", "a0"}) { // a newer one than the wanted is as good
        GetProfileImage(image, Own("/blue", hash), 1, GenderType::M);
        EXPECT_TRUE(PassUntil([&] { return ColorOf(image) == 'r'; })) << hash;
    }
    EXPECT_EQ(requests, 1);

    GetProfileImage(image, Own("/blue", "a2"), 1, GenderType::M);
    ASSERT_TRUE(PassUntil([&] { return Data::ProfileCachinData.GetProfileData(1)->profileData.hash == "a2"; }));
    EXPECT_EQ(ColorOf(image), 'b');
    EXPECT_TRUE(Data::ProfileCachinData.IsUpdateProfile());
    // A file is named by hash and user number: "a2" and 1 give "a21". As it is alone in the
    // folder, the former "a11" must have gone when the newer photo came.
    EXPECT_EQ(Files::List(DownLoadImageUtility::ProfileImageSaveFolder()), std::vector<std::string>{"a21"});
}

TEST_F(DownLoadImageManagerTest, NeverShowsALatePhotoInAReusedImage) {
    Ref<Image> first = AddImage(), second = AddImage();
    GetProfileImage(first, Own("/late", "a"), 1, GenderType::M);
    ASSERT_TRUE(PassUntil([&] { return late != 0; }));
    // The Image now belongs to user 2 while the request for user 1 is still open. The red answer
    // that follows may fill user 1's record but must not touch this Image.
    GetProfileImage(first, Own("/blue", "b"), 2, GenderType::M);
    ASSERT_TRUE(PassUntil([&] { return ColorOf(first) == 'b'; }));
    server.Reply(late, {.body = Photo(/*isRed=*/true)});
    ASSERT_TRUE(PassUntil([&] { return IsKept(1); })) << "it is kept all the same";
    EXPECT_EQ(ColorOf(first), 'b');

    late = 0;
    GetProfileImage(second, Own("/late", "c"), 3, GenderType::M);
    ASSERT_TRUE(PassUntil([&] { return late != 0; }));
    GetProfileImage(second, {.ImageIndex = 0}, 4, GenderType::F);
    server.Reply(late, {.body = Photo(/*isRed=*/true)});
    ASSERT_TRUE(PassUntil([&] { return IsKept(3); }));
    EXPECT_EQ(second->GetSprite(), GetDefaultProfileSprite(GenderType::F, 0));

    late = 0;
    GetProfileImage(second, Own("/late", "d"), 5, GenderType::M);
    ASSERT_TRUE(PassUntil([&] { return late != 0; }));
    // The sprite is the same before and after this call, so comparing sprites couldn't reveal that
    // the Image still waits. ShowPicture itself has to end the wait, or the red photo would
    // appear.
    ShowPicture(second, DefaultProfileSprite()); // what it shows while it waits, but now for good
    server.Reply(late, {.body = Photo(/*isRed=*/true)});
    ASSERT_TRUE(PassUntil([&] { return IsKept(5); }));
    EXPECT_EQ(ColorOf(second), '-');
}

TEST_F(DownLoadImageManagerTest, KeepsNothingThatIsNoGood) {
    Ref<Image> image = AddImage();
    // The hash becomes part of a file name, and this one would lead out of the picture folder. The
    // photo is shown, yet neither a record nor a file may come of it.
    GetProfileImage(image, Own("/red", "../../UserData"), 1, GenderType::M);
    ASSERT_TRUE(PassUntil([&] { return ColorOf(image) == 'r'; }));
    for (const char* path : {"/large", "/words"}) {
        int before = requests;
        GetProfileImage(image, Own(path, "x"), 2, GenderType::M);
        // Neither answer leads to a change that could be waited for, so the request count has to
        // tell that the server was asked.
        ASSERT_TRUE(PassUntil([&] { return requests > before; }));
    }
    GetProfileImage(image, {.ImageIndex = -1, .ProfileUrl = "file:///etc/passwd", .HashKey = "y"}, 3, GenderType::M);
    // A file URL doesn't reach the server, so no count helps here. Waiting for idle calls and an
    // idle worker also lets the answers from the loop be dealt with before the checks that nothing
    // was kept.
    ASSERT_TRUE(PassUntil([&] { return HttpCall::CountRunning() == 0 && !Worker::IsBusy(); }));
    EXPECT_EQ(ColorOf(image), '-');
    EXPECT_TRUE(Data::ProfileCachinData.ProfileImageDataList().empty());
    EXPECT_TRUE(Files::List(DownLoadImageUtility::ProfileImageSaveFolder()).empty());
}

TEST_F(DownLoadImageManagerTest, FetchesAPhotoAnewWhoseFileIsDamaged) {
    Ref<Image> image = AddImage();
    GetProfileImage(image, Own("/red", "a"), 1, GenderType::M);
    ASSERT_TRUE(PassUntil([&] { return IsKept(1); }));
    Data::ProfileCachinData.Save();
    // The record still holds hash "a" for user 1; only the content of its file is wrong. Blue then
    // proves a new request, and the last check that the file was replaced.
    Files::Write(DownLoadImageUtility::ProfileImageSaveFolder() + "/a1", "damaged");
    Restart();
    GetProfileImage(image, Own("/blue", "a"), 1, GenderType::M);
    ASSERT_TRUE(PassUntil([&] { return IsKept(1) && ColorOf(image) == 'b'; }));
    EXPECT_EQ(Files::Read(DownLoadImageUtility::ProfileImageSaveFolder() + "/a1"), Photo(/*isRed=*/false));
}

TEST_F(DownLoadImageManagerTest, ForgetsWhoWasNotSeenForLongest) {
    // As 7 and 201 share no factor, the 201 times are all different, from 1000 to 1200. User 1
    // gets 1007, and user 201 gets 1000 because 1407 % 201 is 0. So the oldest is the one added
    // last, and dropping by order of insertion would fail the test.
    for (int64_t user = 1; user <= 201; ++user)
        Data::ProfileCachinData.AddData({user, {.hash = "h", .timespan = DateTime(1000 + (user * 7) % 201)}});
    GetProfileImage(AddImage(), Own("/red", "a"), 1000, GenderType::M);
    ASSERT_TRUE(PassUntil([&] { return IsKept(1000); }));
    EXPECT_EQ(Data::ProfileCachinData.ProfileImageDataList().size(), 201);
    EXPECT_FALSE(IsKept(201));
}

TEST_F(DownLoadImageManagerTest, KeepsChatPicturesApartFromProfiles) {
    Ref<Image> chat = AddImage(), profile = AddImage();
    // Key 1 and hash "a" are the same for both pictures, so both files are called "a1". Only
    // separate folders and records keep one from replacing the other.
    GetChatImage(chat, Own("/blue", "").ProfileUrl, "a", 1);
    GetProfileImage(profile, Own("/red", "a"), 1, GenderType::M);
    ASSERT_TRUE(PassUntil([&] { return IsKept(1) && Data::ChatImageCachinData.GetChatImageData(1); }));
    EXPECT_EQ(ColorOf(chat), 'b');
    EXPECT_EQ(ColorOf(profile), 'r');
    EXPECT_EQ(Files::List(DownLoadImageUtility::ChatImageSaveFolder()), std::vector<std::string>{"a1"});

    Restart();
    // This Image shows red so far and the URL leads to red too, so blue can only be the saved chat
    // picture.
    GetChatImage(profile, Own("/red", "").ProfileUrl, "a", 1);
    EXPECT_TRUE(PassUntil([&] { return ColorOf(profile) == 'b'; })) << "from its file";
    Data::Instance().ClearOfServer();
    EXPECT_TRUE(Files::List(DownLoadImageUtility::ChatImageSaveFolder()).empty());
}

TEST_F(DownLoadImageManagerTest, ForgetsTheChatPictureThatWasNotSeenForLongest) {
    ChatImageCachingData& kept = Data::ChatImageCachinData;
    for (int64_t key = 1; key <= 201; ++key) kept.AddData({.Hash = "h", .Key = key, .Sprite = DefaultProfileSprite()});
    // Asking for key 1 counts as seeing it, which leaves key 2 unseen for longest when key 1000
    // needs room. The URL can be empty because the sprite with hash "h" is already in memory.
    GetChatImage(AddImage(), "", "h", 1);
    GetChatImage(AddImage(), Own("/red", "").ProfileUrl, "a", 1000);
    ASSERT_TRUE(PassUntil([&] { return kept.GetChatImageData(1000); }));
    EXPECT_TRUE(kept.GetChatImageData(1));
    EXPECT_FALSE(kept.GetChatImageData(2));
}
