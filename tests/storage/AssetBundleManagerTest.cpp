/*
 * Tests how the game fetches, checks, keeps, opens and gives up content packages, against a real
 * local HTTP server. Publish() writes packages with a manifest of hashes and a list of sizes,
 * Login() fetches those two, and Download() then gets the packages. A login has to come first,
 * since without a manifest no download begins. Callbacks collect errors and the end of a download
 * in one text, which the tests compare. Later tests load assets and tables out of the packages,
 * and one goes through the packages of the build.
 */
#include "client/storage/packages/AssetBundleManager.h"

#include "client/app/language/TranslationAsset.h"
#include "client/app/options/OptionDataManager.h"
#include "client/app/sound/FXSound.h"
#include "client/data/CSVDataManager.h"
#include "client/data/CSVUtility.h"
#include "client/data/tables/MusicTables.h"
#include "client/data/tables/PlayerTables.h"
#include "client/data/tables/TextTables.h"
#include "client/login/LoginContent.h"
#include "client/storage/packages/AssetBundleUtility.h"
#include "client/storage/packages/ResourceLoad.h"
#include "engine/animation/AnimationClip.h"
#include "engine/audio/AudioClip.h"
#include "engine/content/ContentHash.h"
#include "engine/content/Files.h"
#include "engine/content/PackageWriter.h"
#include "engine/core/Text.h"
#include "engine/render/SpriteAtlas.h"
#include "engine/scene/ObjectTemplate.h"
#include "engine/task/TaskRunner.h"
#include "server/ContentServer.h"
#include "tests/ReportedErrors.h"
#include "tests/app/Hum.h"
#include "tests/data/AllItems.h"
#include "tests/engine/FigureFixture.h"
#include "tests/engine/NetSupport.h"

#include <filesystem>
#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

using Names = std::vector<std::string>;

// The manifest lists this hash for each package, and a download has to match it.
std::string HashOf(const std::string& bytes) {
    ContentHash hash;
    hash.Add(bytes);
    return hash.Finish();
}

// Returns the bytes of a whole package with a single file in it. The same path and text can be
// packed again to compare or damage it.
std::string PackageWith(const std::string& path, const std::string& text) {
    PackageWriter writer;
    writer.Add(path, text);
    return writer.Finish();
}

// A game and a content server with packages that a test makes.
class ContentPackages : public testing::Test {
protected:
    ContentPackages() {
        int port = _server.ListenHttp([this](const LocalServer::Request& request) { return Answer(request); });
        _address = "http://127.0.0.1:" + std::to_string(port) + "/";
    }

    // Replaces all that the server has. The names are those of the files.
    void Publish(const std::vector<std::pair<std::string, std::string>>& packages) {
        std::string manifest, sizes;
        for (const auto& [name, bytes] : packages) {
            // The file goes to the server's folder, and its hash and size go into the two lists
            // from the same bytes. A test that wants them to disagree changes the file afterwards.
            Files::Write(_folder + "/Android/" + name, bytes);
            manifest += "<Item key=\"" + name + "\">" + HashOf(bytes) + "</Item>";
            sizes += R"({"_bundlePath":")" + name + R"(","_bundleSize":)" + std::to_string(bytes.size()) + "},";
        }
        // Takes off the comma behind the last entry, which would make the JSON invalid. With no
        // packages there is none to take off.
        if (!sizes.empty()) sizes.pop_back();
        Files::Write(_folder + "/Android/bundlefileInfo.data", "{\"_bundleFileinfoList\":[" + sizes + "]}");
        // The manifest is a package itself, named like its folder, with the list as an XML file
        // inside.
        Files::Write(_folder + "/Android/Android",
                     PackageWith("AssetBundleManifest.xml",
                                 "<AssetBundleManifest><packages>" + manifest + "</packages></AssetBundleManifest>"));
    }

    // Publish() writes to the folder that is set here too, so don't publish after pointing the
    // server at folders that aren't the test's own.
    void Serve(std::string folder) {
        std::lock_guard guard(_lock);
        _folder = std::move(folder);
    }
    // Ends each answer to such a request after so many bytes.
    void CutOff(const std::string& path, size_t bytes) {
        std::lock_guard guard(_lock);
        _cuts[path] = bytes;
    }
    void Repair() {
        std::lock_guard guard(_lock);
        _cuts.clear();
    }
    Names TakeRequests() {
        std::lock_guard guard(_lock);
        // Hands over the list and leaves it empty, so the next check sees just the requests made
        // since.
        return std::exchange(_requests, {});
    }

    // Each says how it ended.
    std::string Login() {
        // Set for each login, so that a test may call Restart() before it without giving the
        // address again.
        Manager().SetSourceAssetBundleURL(_address);
        return Finish(Manager().ManifestFileInfoDownLoad(NoteError()));
    }
    std::string Download(const Names& names) {
        _progress.clear();
        auto note = [this](int current, int max, float rate, std::string) {
            // Calls that differ in the rate alone make the same text and are kept once. The list
            // then shows the steps, such as 1/2 and 2/2 done, and doesn't depend on how many
            // pieces the data came in.
            std::string step = std::to_string(current) + "/" + std::to_string(max) + (rate == 1 ? " done" : "");
            if (_progress.empty() || _progress.back() != step) _progress.push_back(step);
        };
        // Appends instead of assigning, so a download that reported an error and still called this
        // would show both.
        auto done = [this] { _result += "done"; };
        return Finish(Manager().BundleDownLoad(names, Action<void(int, int, float, std::string)>::WithoutOwner(note),
                                               NoteError(), Action<void()>::WithoutOwner(done)));
    }
    // Clears the text, runs the task frame by frame until it ends and returns what the callbacks
    // wrote meanwhile. A login has no callback for success, so its good result is an empty text,
    // while that of a download is "done".
    std::string Finish(Task<> task) {
        _result.clear();
        TaskHandle handle = StartGlobalTask(std::move(task));
        PassFrames([handle] { return !handle.IsRunning(); });
        return _result;
    }
    void PassFrames(const std::function<bool()>& until) { EXPECT_TRUE(PassFramesUntil(until, /*frameTime=*/0.01)); }

    // Files of the game's own folder.
    static Names FilesHere() {
        // The server's files lie below the same data folder and are left out. The rest is sorted,
        // because a directory is listed in no certain order and the tests compare whole lists.
        Names files;
        for (const auto& entry : std::filesystem::recursive_directory_iterator(Files::DataFolder() + "/"))
            if (entry.is_regular_file() && !entry.path().string().starts_with(_folderOfServer()))
                files.push_back(entry.path().lexically_relative(Files::DataFolder()));
        std::ranges::sort(files);
        return files;
    }
    static AssetBundleManager& Manager() { return AssetBundleManager::Instance(); }

    Names _progress;
    std::string _result;

private:
    static std::string _folderOfServer() { return Files::DataFolder() + "/server"; }

    AssetBundleManager::ErrorCallback NoteError() {
        return AssetBundleManager::ErrorCallback::WithoutOwner([this](const std::string& error) { _result += error; });
    }

    std::optional<LocalServer::Answer> Answer(const LocalServer::Request& request) {
        std::lock_guard guard(_lock);
        // Noted before the answer is made, so requests that fail or are cut off count as well.
        _requests.push_back(request.path);
        LocalServer::Answer answer = ContentServer(_folder).Answer(request);
        auto cut = _cuts.find(request.path);
        if (cut == _cuts.end()) return answer;
        // Promises the full length, sends only the first bytes and closes the connection, as when
        // the line breaks. The server gets no answer back from here, because this one has been
        // sent already.
        _server.Send(request.peer, "HTTP/1.1 200 OK\r\nContent-Length: " + std::to_string(answer.body.size()) +
                                       "\r\n\r\n" + answer.body.substr(0, cut->second));
        _server.Close(request.peer);
        return std::nullopt;
    }

    std::string _folder = _folderOfServer(), _address;
    // Held by Answer() and by the methods that change the folder, the cuts or the noted requests,
    // since the server may call back while a test goes on.
    std::mutex _lock;
    Names _requests;
    std::map<std::string, size_t> _cuts;
    // Declared last and so destroyed first: its callback uses the lock, the folder and the lists
    // above, which have to outlive it.
    LocalServer _server;
};

TEST_F(ContentPackages, AreFetchedOnceAndAgainWhenTheyChange) {
    std::string a = PackageWith("A/text.txt", "a"), b = PackageWith("B/text.txt", "b");
    Publish({{"a.ad", a}, {"b/c.ad", b}});
    EXPECT_FALSE(Manager().IsCached("A"));
    // There has been no login, so there is nothing to check a package against, and the download
    // ends before it asks for one.
    EXPECT_EQ(Download({"A"}), "Manifest Download Fail");
    EXPECT_EQ(Login(), "");
    EXPECT_TRUE(Manager().IsManifestLoaded());
    EXPECT_THAT(Manager().Manifest()->GetAllAssetBundles(), ElementsAre("a.ad", "b/c.ad"));
    // Upper and lower case don't matter, and a name that isn't in the list adds nothing to the
    // sum.
    EXPECT_EQ(AssetBundleUtility::BundleFileSizeToLong({"A.ad", "b/C.ad", "none.ad"}), a.size() + b.size());

    TakeRequests();
    EXPECT_EQ(Download({"A", "B/C"}), "done");
    EXPECT_THAT(TakeRequests(), ElementsAre("/Android/a.ad", "/Android/b/c.ad"));
    EXPECT_EQ(_progress.front(), "1/2");
    EXPECT_EQ(_progress.back(), "2/2 done");
    // The same two packages, now with their ending and in other letters. They must be recognised,
    // or they would be fetched twice.
    EXPECT_EQ(Download({"a.ad", "B/c.AD"}), "done");
    EXPECT_THAT(TakeRequests(), IsEmpty()) << "all are here";

    AssetBundleManager::Restart();
    EXPECT_TRUE(Manager().IsCached("A")) << "without a manifest the file counts";
    // Just the second package gets a new hash, so after the login the first one still counts as
    // cached and isn't asked for again.
    Publish({{"a.ad", a}, {"b/c.ad", PackageWith("B/text.txt", "new")}});
    Login();
    EXPECT_TRUE(Manager().IsCached("A"));
    EXPECT_FALSE(Manager().IsCached("B/C"));
    TakeRequests();
    EXPECT_EQ(Download({"A", "B/C"}), "done");
    EXPECT_THAT(TakeRequests(), ElementsAre("/Android/b/c.ad"));
    EXPECT_EQ(Manager().Load("b/c")->Read("B/text.txt"), "new");

    // Deletes the file but not the record of its hash.
    Files::Delete(Files::DataFolder() + "/Bundle/a.ad");
    EXPECT_EQ(Download({"A"}), "done");
    EXPECT_THAT(TakeRequests(), ElementsAre("/Android/a.ad")) << "its record alone is not enough";
}

TEST_F(ContentPackages, CountForNothingWhenTheyAreCutOff) {
    std::string old = PackageWith("a.txt", "old"), text(300'000, 'x');
    // A text of one repeated letter would shrink to almost nothing. This one keeps the package
    // large, so that it can be cut in the middle and caught while it is still on its way.
    for (size_t i = 0; i < text.size(); ++i) text[i] = static_cast<char>(i * i >> 3); // hard to pack
    std::string big = PackageWith("a.txt", text);
    Publish({{"a.ad", old}});
    Login();
    Download({"a"});
    // The state with the old package in place, which each broken download has to leave as it was.
    Names before = FilesHere();
    Publish({{"a.ad", big}, {"b.ad", old}});
    Login();

    // The edges of a broken transfer: nothing at all, a single byte, half of it, and all but the
    // last byte.
    for (size_t bytes : {size_t{0}, size_t{1}, big.size() / 2, big.size() - 1}) {
        CutOff("/Android/a.ad", bytes);
        EXPECT_THAT(Download({"a", "b"}), HasSubstr(" / a.ad")) << bytes;
        EXPECT_EQ(FilesHere(), before) << "nothing is left over, and b was not tried";
        // The old file no longer matches the new manifest, so it isn't cached in that sense, but
        // it can still be opened until a whole new one has come.
        EXPECT_FALSE(Manager().IsCached("a"));
        EXPECT_EQ(Manager().Load("a")->Read("a.txt"), "old");
    }
    Repair();

    // The game ends in the middle.
    TaskHandle download = StartGlobalTask(Manager().BundleDownLoad("a", {}, {}, {}));
    // Waits until the unfinished file is there. Stopping sooner would test a download that hasn't
    // written anything.
    PassFrames([&] { return Files::List(Files::DataFolder() + "/BundleDownload").size() == 1; });
    std::string left = Files::DataFolder() + "/BundleDownload/left over by a crash";
    Files::Write(left, "x");
    download.Stop();
    // The start clears the download folder, both of the unfinished file and of the one added by
    // hand, and leaves the old package alone.
    AssetBundleManager::Restart();
    EXPECT_EQ(FilesHere(), before);

    // It ended before the record was written.
    Files::Write(Files::DataFolder() + "/Bundle/a.ad", big);
    // The file already has the right bytes, but the record still tells of the old package. Hence
    // it doesn't count as cached and is fetched again.
    Login();
    EXPECT_FALSE(Manager().IsCached("a"));
    EXPECT_EQ(Download({"a", "b"}), "done");
    EXPECT_EQ(Manager().Load("a")->Read("a.txt"), text);
}

TEST_F(ContentPackages, AreRefusedWhenTheyAreNotWhatTheManifestSays) {
    std::string package = PackageWith("a.txt", "a");
    Publish({{"a.ad", package}, {"missing.ad", package}});
    // Done after publishing, so the manifest keeps the hash of the first content while the server
    // sends other bytes. The second package is listed but has no file.
    Files::Write(Files::DataFolder() + "/server/Android/a.ad", PackageWith("a.txt", "b"));
    Files::Delete(Files::DataFolder() + "/server/Android/missing.ad");
    Login();
    // Wrong content, no file, not in the manifest, and two names whose dots lead out of the
    // folder. Each gives an error with its name, opens nothing and may be passed to the deletion
    // too.
    for (const char* name : {"a", "missing", "unknown", "../../a", "b/../../../c"}) {
        EXPECT_THAT(Download({name}), HasSubstr(std::string(" / ") + name + ".ad"));
        EXPECT_FALSE(Manager().Load(name));
        Manager().DeleteCachingData(name);
    }
    // No folder for finished packages has come into being, and the server's folder beside it is
    // still there after the deletions.
    EXPECT_THAT(Files::List(Files::DataFolder()), ElementsAre("BundleDownload", "bundlefileInfo.data", "server"));
}

TEST_F(ContentPackages, NeedTheirManifestAndSizes) {
    EXPECT_EQ(Login(), "The server answered with an error: 404");
    Publish({});
    for (const char* damaged : {"Android", "bundlefileInfo.data"}) {
        // Published anew in each round, so that just one of the two files is damaged at a time.
        Publish({{"a.ad", PackageWith("a", "a")}});
        Files::Write(Files::DataFolder() + "/server/Android/" + damaged, "damaged");
        // The first letter tells the two names apart: a damaged manifest and a damaged list of
        // sizes have messages of their own, and either one leaves the game without a manifest.
        EXPECT_EQ(Login(), *damaged == 'A' ? "Manifest Download Fail" : "FilesizeInfo Download Fail");
        EXPECT_FALSE(Manager().IsManifestLoaded());
    }
    // Records that can't be read are given up.
    Publish({{"a.ad", PackageWith("a", "a")}});
    Login();
    Download({"a"});
    Files::Write(Files::DataFolder() + "/bundleInfo.data", "{damaged");
    AssetBundleManager::Restart();
    EXPECT_FALSE(Files::Exists(Files::DataFolder() + "/bundleInfo.data"));
    Login();
    // The package file is still there, but with a manifest loaded it needs a record as well, and
    // that one was given up.
    EXPECT_FALSE(Manager().IsCached("a"));
}

TEST_F(ContentPackages, NeedNoRoomOnTheDiskOnceTheyAreHere) {
    Publish({{"a.ad", PackageWith("a", "a")}});
    Login();
    Download({"a"});
    const std::string sizes = Files::DataFolder() + "/bundlefileInfo.data";
    Files::Delete(sizes);
    // Writing a file below this path makes a folder with the name of the size list, so the list
    // itself can't be written there.
    Files::Write(sizes + "/in the way", "?");
    // Has to exist before the login to catch what it reports. The failed write is reported, but
    // the login goes on with the list it has in memory.
    ReportedErrors reported;
    EXPECT_EQ(Login(), "");
    EXPECT_TRUE(reported.Mention("can't write"));
    EXPECT_TRUE(Manager().IsManifestLoaded());
    EXPECT_TRUE(Manager().IsCached("a"));
}

TEST_F(ContentPackages, GoWhenTheServerNoLongerHasThem) {
    std::string package = PackageWith("a.txt", "a");
    Publish({{"a.ad", package}, {"b.ad", package}});
    Login();
    Download({"a", "b"});
    Publish({{"b.ad", package}});
    Login();
    // Removes the packages that the new manifest doesn't name. Here that is a.ad, while b.ad stays
    // although nothing was fetched.
    Manager().HashCachingDataDelete();
    EXPECT_THAT(Files::List(Files::DataFolder() + "/Bundle"), ElementsAre("b.ad"));
    Manager().DeleteCachingData("B");
    EXPECT_THAT(Files::List(Files::DataFolder() + "/Bundle"), IsEmpty());
    EXPECT_FALSE(Manager().IsCached("b"));
}

TEST_F(ContentPackages, OfALoginReplaceWhatTheTitleHasOpened) {
    Publish({{"a.ad", PackageWith("a.txt", "old")}});
    Login();
    Download({"a"});
    // Opens the old package, which from then on is kept open. Without this line the test wouldn't
    // notice a login that keeps using it.
    EXPECT_EQ(Manager().Load("a")->Read("a.txt"), "old");
    Publish({{"a.ad", PackageWith("a.txt", "new")}});
    Login();
    Finish(LoginContent::DownloadBundle({"a.ad"}, {}));
    EXPECT_EQ(Manager().Load("a")->Read("a.txt"), "new");
}

TEST_F(ContentPackages, OpenOnceAndStayOpen) {
    // Written straight into the folder without a login, as packages can be opened while there is
    // no manifest.
    for (const char* name : {"avatar/parts/hair.ad", "avatar/parts_deco/a.ad", "event.ad"})
        Files::Write(Files::DataFolder() + "/Bundle/" + name, PackageWith("a.txt", name));
    std::vector<std::shared_ptr<ContentPackage>> opened;
    auto take = [&](std::shared_ptr<ContentPackage> package) { opened.push_back(std::move(package)); };
    for (const char* name : {"Event", "event.ad", "none"})
        Manager().LoadAsync(name, AssetBundleManager::BundleCallback::WithoutOwner(take));
    PassFrames([&] { return opened.size() == 3; });
    // The answers may come in any order. Sorted by address, the empty one for the unknown package
    // comes first and the two for the same package stand side by side.
    std::ranges::sort(opened);
    EXPECT_FALSE(opened[0]);
    EXPECT_TRUE(opened[1]);
    EXPECT_EQ(opened[1], opened[2]);
    EXPECT_EQ(Manager().Load("EVENT"), opened[1]);

    // Holding on to both keeps the old packages alive. Otherwise a package that is opened again
    // could get the address of the old one, and the comparisons below would prove nothing.
    auto hair = Manager().Load("Avatar/Parts/Hair"), deco = Manager().Load("Avatar/Parts_Deco/A");
    // An empty beginning would fit every name, but it clears nothing.
    ResourceLoad::ClearStartsWithBundle("");
    EXPECT_EQ(Manager().Load("Avatar/Parts/Hair"), hair);
    ResourceLoad::ClearStartsWithBundle("Avatar/Parts");
    EXPECT_NE(Manager().Load("Avatar/Parts/Hair"), hair);
    EXPECT_NE(Manager().Load("Avatar/Parts_Deco/A"), deco) << "the names are compared as texts";
    EXPECT_EQ(Manager().Load("Event"), opened[1]);
    ResourceLoad::ClearBundle("Event");
    EXPECT_NE(Manager().Load("Event"), opened[1]);
}

struct Models : FigureFixture {
    static std::string Part() { return Gltf::Encode(Tube({255, 0, 0}, 0.2f)); }
    static std::string Clip() { return Gltf::Encode(Bow({0, 90})); }
};

TEST_F(ContentPackages, GiveAssetsByEveryFormOfPathThatTheGameUses) {
    using Contents = std::map<std::string, std::string>; // by what follows the path of the files
    const std::string picture = ImageData(2, 2).EncodePng();
    const Contents atlas = {{".png", picture},
                            {".spriteatlas", R"(<SpriteAtlas><sprites><Item key="one"/></sprites></SpriteAtlas>)"}};
    struct Case {
        // A reference, since type_info can't be copied. What typeid refers to lives until the
        // program ends, so it can't dangle.
        const std::type_info& type;
        std::string package, files, asked; // the files lie below the name of the package, and so does what is asked
        Contents contents;
    };
    // The ending that is asked for is often not that of the file: an .asset lies there as .xml, an
    // .ogg as .wav, and a sprite may be one entry of an atlas. One path also differs in a capital
    // letter. Each case must be found all the same.
    const Case cases[] = {
        {typeid(Sprite), "Tutorial", "/Npc", "/Npc.png", {{".png", picture}}},
        {typeid(Sprite), "Thumbnail/Vip/English/Common", "", "/one.png", atlas},
        {typeid(Texture), "Couple/CoupleGradeBG/First", "/Hall", "/Hall.png", {{".png", picture}}},
        {typeid(SpriteAtlas), "Couple/Ring", "/Ring_Common", "/Ring_Common.spriteatlas", atlas},
        {typeid(SpriteAtlas), "GameRoomSkin/BigThumbnail/SkinBigThumbnail_Cafe", "", ".spriteatlas", atlas},
        {typeid(TranslationSpriteAsset),
         "DancerGrade",
         "/star_big",
         "/star_big.asset",
         {{".xml", "<TranslationSpriteAsset/>"}}},
        {typeid(TranslationAtlasAsset),
         "CostumeGacha/Master/Machine_1",
         "",
         ".asset",
         {{".xml", "<TranslationAtlasAsset/>"}}},
        {typeid(AnimationClip), "Couple/PoseMotion", "/Hug", "/Hug.anim", {{".xml", "<AnimationClip/>"}}},
        {typeid(AnimationClip),
         "Avatar/Animation/Dance",
         "/Normal/Step",
         "/Normal/Step.anim",
         {{".glb", Models::Clip()}}},
        {typeid(AnimationClip), "Avatar/ContentAnimation", "/Win/F/Bow", "/Win/F/Bow", {{".glb", Models::Clip()}}},
        {typeid(ObjectTemplate), "Event", "/EventPopUp", "/EventPopUp", {{".xml", "<Rect/>"}}},
        {typeid(ObjectTemplate), "Avatar/Parts/Shoes/Basic", "/Boots", "/Boots", {{".glb", Models::Part()}}},
        {typeid(AudioClip), "Sound", "/Ingame/ingame_intro", "/Ingame/Ingame_intro.wav", {{".wav", Hum(100)}}},
        {typeid(AudioClip), "Music/Song", "", ".ogg", {{".wav", Hum(100)}}},
        {typeid(TextAsset), "Senario", "/Dialogue/First", "/Dialogue/First.txt", {{".txt", "{}"}}},
        {typeid(TextAsset), "Chart/Maxbeat/Song", "/Song_Key_4_Hard", "/Song_Key_4_Hard.csv", {{".csv", "Bar"}}},
    };
    std::vector<std::pair<std::string, std::string>> packages;
    Names names;
    for (const Case& c : cases) {
        PackageWriter writer;
        for (const auto& [ending, bytes] : c.contents) writer.Add(c.package + c.files + ending, bytes);
        // Packages are stored in lower case with the ending .ad, while the names for the download
        // keep their capitals, as the game writes them.
        packages.emplace_back(Text::ToLower(c.package) + ".ad", writer.Finish());
        names.push_back(c.package);
    }
    Publish(packages);
    Login();
    ASSERT_EQ(Download(names), "done");

    for (const Case& c : cases) {
        std::string path = c.package + c.asked;
        SCOPED_TRACE(path);
        EXPECT_TRUE(ResourceLoad::IsValidResource(c.type, c.package, path));
        EXPECT_TRUE(ResourceLoad::Load(c.type, c.package, path));
        EXPECT_FALSE(ResourceLoad::Load(c.type, path)) << "it isn't built in, though its package is open";
        // Checks both ways of asking, because IsValidResource() and Load() have to agree.
        auto expectNone = [](const std::type_info& type, const std::string& package, const std::string& asset) {
            EXPECT_FALSE(ResourceLoad::IsValidResource(type, package, asset));
            EXPECT_FALSE(ResourceLoad::Load(type, package, asset));
        };
        // One thing is wrong at a time: the path within the package, the package, or the type. For
        // the type, a sprite is asked for where the case is a sound, and a sound everywhere else.
        expectNone(c.type, c.package, c.package + "/Other" + c.asked);
        expectNone(c.type, "Other", path);
        expectNone(c.type == typeid(AudioClip) ? typeid(Sprite) : typeid(AudioClip), c.package, path);
    }
}

TEST_F(ContentPackages, GiveTheirFirstAssetWithoutAName) {
    // The three bytes in front are the UTF-8 byte order mark, which must not end up in the text.
    // The empty name below asks for the first file of the package, whatever it is called.
    Publish({{"a.ad", PackageWith("Story.txt", "\xEF\xBB\xBFOnce")}});
    Login();
    Download({"a"});
    EXPECT_TRUE(ResourceLoad::IsValidResource<TextAsset>("a", ""));
    Shared<TextAsset> story = ResourceLoad::Load<TextAsset>("a", "");
    ASSERT_TRUE(story);
    EXPECT_EQ(story->Text(), "Once");
}

TEST_F(ContentPackages, GiveTablesThatLieElsewhere) {
    Publish({{"a.ad", PackageWith("A/Songs.csv", "Index\nint\n7\n9\n")}});
    Login();
    Download({"a"});
    CSVList<MusicCSVData> songs = CSVUtility::LoadListOtherPath<MusicCSVData>("A/Songs.csv", "a", /*isBundle=*/true);
    ASSERT_EQ(songs.Count(), 2);
    EXPECT_EQ(songs[1]->Index, 9);
    // The same table without the package: it isn't among the built-in files, so the list is empty
    // and no error stops the game. The language table, which is built in, is found this way.
    EXPECT_TRUE(CSVUtility::LoadListOtherPath<MusicCSVData>("A/Songs", "a", /*isBundle=*/false).IsEmpty());
    EXPECT_FALSE(
        CSVUtility::LoadListOtherPath<LanguageCSVData>("TableData/Common/Language", "", /*isBundle=*/false).IsEmpty());
}

TEST_F(ContentPackages, AreFetchedAgainWhenTheyCannotBeOpened) {
    std::string package = PackageWith("a.txt", "a");
    Publish({{"a.ad", package}, {"b.ad", package}});
    Login();
    Download({"a", "b"});
    // Damages the files in place, behind the back of the records. That shows first when they are
    // opened, once directly and once in the background.
    for (const char* name : {"a", "b"}) Files::Write(Files::DataFolder() + "/Bundle/" + name + ".ad", "damaged");
    EXPECT_FALSE(Manager().Load("a"));
    bool isAnswered = false;
    // Becomes true only for an answer without a package, so if one were given after all, the wait
    // below would not be fulfilled.
    auto take = [&](const std::shared_ptr<ContentPackage>& bundle) { isAnswered = !bundle; };
    Manager().LoadAsync("b", AssetBundleManager::BundleCallback::WithoutOwner(take));
    PassFrames([&] { return isAnswered; });
    // The failed opening has taken them out of the cache, which is what makes the next download
    // fetch them instead of finding them done.
    EXPECT_FALSE(Manager().IsCached("a") || Manager().IsCached("b"));
    EXPECT_EQ(Download({"a", "b"}), "done");
    EXPECT_TRUE(Manager().Load("a") && Manager().Load("b"));
}

TEST_F(ContentPackages, AreFetchedAgainWhenAFileInThemIsDamaged) {
    const std::string text(1000, 'x');
    // The second package is whole, but what it calls a picture is none. Fetching it again would
    // bring the same bytes.
    Publish({{"a.ad", PackageWith("a.txt", text)}, {"b.ad", PackageWith("b.png", "no picture")}});
    Login();
    Download({"a", "b"});
    std::string bytes = *Files::Read(Files::DataFolder() + "/Bundle/a.ad");
    // Flips one bit a little behind the name of the file, so the package still opens and lists it,
    // and the damage shows when the file is read.
    bytes[bytes.find("a.txt") + 8] ^= 1;
    Files::Write(Files::DataFolder() + "/Bundle/a.ad", bytes);
    ReportedErrors reported;
    EXPECT_FALSE(ResourceLoad::Load<TextAsset>("a", "a.txt"));
    EXPECT_FALSE(ResourceLoad::Load<Texture>("b", "b.png"));
    EXPECT_TRUE(reported.Mention("a.txt in the package"));
    EXPECT_FALSE(Manager().IsCached("a"));
    EXPECT_TRUE(Manager().IsCached("b")) << "it is as it was sent";
    Manager().ClearAssetBundleAll(); // as each login does
    EXPECT_EQ(Download({"a"}), "done");
    EXPECT_EQ(ResourceLoad::Load<TextAsset>("a", "a.txt")->Text(), text);
}

// The packages that the build makes, as a new player gets them.
TEST_F(ContentPackages, BringEverythingThatItemsNeed) {
    // Uses what the build has made instead of Publish(), so these packages have to be there before
    // the test runs.
    Serve(Files::ContentFolders()[1] + "/../downloads");
    ASSERT_EQ(Login(), "");
    // The tables come first and alone: the checks below look up songs, grades and items in them.
    ASSERT_EQ(Download({"TableData"}), "done");
    CSVDataManager::LoadCSVData();
    std::vector<std::string> missing;
    for (const std::string& name : Manager().Manifest()->GetAllAssetBundles())
        if (!Manager().IsCached(name)) missing.push_back(name);
    ASSERT_FALSE(missing.empty());
    ASSERT_EQ(Download(missing), "done");
    EXPECT_TRUE(ResourceLoad::Load<AudioClip>("Sound", SoundPath(FXSound::Item_Get)->soundPath));
    // Each song either comes with the game or has a package of its own, named after its file.
    for (TableRow<MusicCSVData> song : CSVDataManager::MUSIC)
        EXPECT_TRUE(song->IsDefaultResource || Manager().IsCached("Music/" + song->MusicFileName));
    for (TableRow<DancerGradeMasterCSVData> grade : CSVDataManager::DANCERGRADEMASTER)
        for (const std::string& name : {grade->DancerGradeSpriteName, grade->DancerGradeBigSpriteName()}) {
            auto emblem = ResourceLoad::Load<TranslationSpriteAsset>("DancerGrade", "DancerGrade/" + name + ".asset");
            EXPECT_TRUE(emblem && emblem->GetSprite()) << name;
        }

    const std::vector<ObtainTableUtility::ItemRow> items = AllItems();
    // Guards the loops below, which would pass without checking anything if the list of items were
    // empty.
    EXPECT_GT(items.size(), 200);
    for (LanguageType language : AllLanguages()) {
        // Switched before the items are looked at, since texts and some pictures depend on the
        // language. Each item is therefore checked once for each of them.
        OptionDataManager::Instance().SetLanguageType(language);
        for (const ObtainTableUtility::ItemRow& row : items) {
            std::string name = EnumName(row->ObtainType) + " " + std::to_string(row->Index);
            // An item may go without a key, but a key that is given must be in the language table.
            // The name has to have a text in either case.
            for (const std::string& key : {row->_itemNameLanguageKey, row->_descriptLanguageKey})
                EXPECT_TRUE(key.empty() || CSVDataManager::LANGUAGE.Contains(key)) << name << ": " << key;
            EXPECT_FALSE(row->ItemName().empty()) << name;
            EXPECT_TRUE(ObtainTableUtility::GetSprite_ObtainItemThumb(row)) << name << ": " << row->Thumb;
        }
    }
}

TEST(AssetBundleUtility, SaysSizesShortly) {
    // Units change at 1024 and its powers: 1536 / 1024 is 1.5, and 5'678'901 / 1'048'576 is about
    // 5.416, rounded to 5.42. Whole numbers have no decimals, 1023 is still in bytes, and a
    // negative size is shown as zero.
    for (auto [size, text] : std::map<int64_t, const char*>{{-1, "0 Bytes"},
                                                            {0, "0 Bytes"},
                                                            {1023, "1023 Bytes"},
                                                            {1536, "1.5 KB"},
                                                            {1 << 20, "1 MB"},
                                                            {5'678'901, "5.42 MB"},
                                                            {1 << 30, "1 GB"}})
        EXPECT_EQ(AssetBundleUtility::FileSizeToString(size), text);
}

} // namespace
