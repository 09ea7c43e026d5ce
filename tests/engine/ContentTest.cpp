/*
 * Checks how assets are found, shared, released and refused, with notes and pictures as the
 * simplest possible asset types. Files come from two content folders under the data folder and
 * from packages that are built in memory, then opened and mounted. Loading goes through the
 * loaders registered here, and a note can load another one while it is being loaded itself. The
 * content folders are global state, so the fixture swaps them in before a test and puts the former
 * ones back.
 */
#include "engine/content/Content.h"

#include "engine/content/Files.h"
#include "engine/content/PackageWriter.h"

#include <gtest/gtest.h>

namespace {

// A text that can name another note, which it then holds.
struct Note : Asset {
    std::string text;
    std::shared_ptr<Note> other;
};
struct Picture : Asset {};

// Loads the named note from within its own loading, which gives the tests chains and circles of
// assets. "see Shop/Behind" loads "Shop/Behind" and keeps it alive through other.
std::shared_ptr<Asset> LoadNote(const std::string& bytes, const std::string& path) {
    if (bytes == "damaged") throw std::runtime_error(path + " is damaged");
    auto note = std::make_shared<Note>();
    note->text = bytes;
    if (bytes.starts_with("see ")) note->other = Content::Load<Note>(bytes.substr(4));
    return note;
}
// Runs while the program starts, so the loaders are known before a test asks for an asset. The
// second registration happens only if the first one returned true.
bool areRegistered = Content::RegisterLoader(typeid(Note), {".note", ".txt"}, LoadNote) &&
                     Content::RegisterLoader(typeid(Picture), {".png"}, [](const std::string&, const std::string&) {
                         return std::shared_ptr<Asset>(std::make_shared<Picture>());
                     });

using Entries = std::vector<std::pair<std::string, std::string>>;

// Keeps the order of the entries, which the package later reports in its list of paths.
std::string Package(const Entries& files) {
    PackageWriter writer;
    for (const auto& [path, bytes] : files) writer.Add(path, bytes);
    return writer.Finish();
}

class ContentTest : public testing::Test {
protected:
    // The order matters: the kept folder comes first and wins over the generated one.
    void SetUp() override { Files::SetContentFolder(_kept, {_generated}); }
    void TearDown() override { Files::SetContentFolder(_before[0], {_before.begin() + 1, _before.end()}); }
    void Keep(const std::string& path, std::string_view bytes) { Files::Write(_kept + "/" + path, bytes); }

    // Read while the fixture is constructed, so before SetUp replaces the folders. TearDown takes
    // the first entry apart from the rest and therefore needs at least one.
    std::vector<std::string> _before = Files::ContentFolders();
    std::string _kept = Files::DataFolder() + "/content", _generated = Files::DataFolder() + "/generated";
};

TEST_F(ContentTest, FindsAssetsByPathAndType) {
    Keep("Popup/Mail.txt", "kept");
    Keep("Popup/Mail.png", "");
    Files::Write(_generated + "/Popup/Mail.txt", "generated");
    Files::Write(_generated + "/Sound/Click.note", "click");

    auto mail = Content::Load<Note>("Popup/Mail");
    ASSERT_TRUE(mail);
    EXPECT_EQ(mail->text, "kept") << "the first folder counts";
    EXPECT_EQ(mail->Path(), "Popup/Mail");
    // Case, a leading slash and the ending make no difference, and the very same object comes back
    // instead of a second copy.
    EXPECT_EQ(Content::Load<Note>("/popup/MAIL.txt"), mail);
    EXPECT_EQ(Content::Load<Note>("Popup/Mail.note"), mail) << "saved in another format since it was named";
    // The type picks among files of the same name: a Picture is looked for as .png, a Note as
    // .note or .txt.
    EXPECT_TRUE(Content::Load<Picture>("Popup/Mail"));
    EXPECT_FALSE(Content::Load<Picture>("Sound/Click")) << "another type";
    EXPECT_FALSE(Content::Load<Note>("Popup"));
    EXPECT_EQ(Content::ReadBytes("Sound/Click.note"), "click");
    // Raw bytes belong to one file, so here the ending is required.
    EXPECT_THROW(Content::ReadBytes("Sound/Click"), std::runtime_error);
    // The paths come without their endings, and Popup/Mail is listed once although both folders
    // have it.
    EXPECT_EQ(Content::Paths(typeid(Note)), (std::vector<std::string>{"Popup/Mail", "Sound/Click"}));
}

TEST_F(ContentTest, ReleasesByPrefixWhatNobodyHolds) {
    Keep("Shop/Held.txt", "held");
    Keep("Shop/Front.txt", "see Shop/Behind");
    Keep("Shop/Behind.txt", "behind");
    Keep("Lobby/Other.txt", "other");
    auto held = Content::Load<Note>("Shop/Held");
    // The front note is held by this statement alone. Afterwards only the content's own store
    // keeps it, and it in turn keeps the one behind it.
    std::weak_ptr<Note> behind = Content::Load<Note>("Shop/Front")->other;
    std::weak_ptr<Note> other = Content::Load<Note>("Lobby/Other");
    // Front goes first, which leaves Behind unused, so both count. Held stays because of the
    // variable above, and Lobby/Other is just as unused but lies outside the prefix.
    EXPECT_EQ(Content::ReleaseUnused("shop/"), 2) << "one holds the other";
    EXPECT_TRUE(behind.expired());
    EXPECT_FALSE(other.expired());
    EXPECT_EQ(Content::Load<Note>("Shop/Held"), held);
}

TEST_F(ContentTest, ReportsFilesThatCannotBeLoaded) {
    Keep("Damaged.txt", "damaged");
    Keep("Circle.txt", "see Round");
    Keep("Round.txt", "see Circle");
    // The second round shows that a failed load leaves nothing behind: neither a half-made asset
    // nor a mark that the path is still being loaded.
    for (int i = 0; i < 2; ++i) {
        EXPECT_THROW(Content::Load<Note>("Damaged"), std::runtime_error);
        // Circle loads Round, which asks for Circle again. This has to end in an error and not in
        // endless recursion.
        EXPECT_THROW(Content::Load<Note>("Circle"), std::runtime_error);
    }
    EXPECT_THROW(Content::Load<Asset>("Damaged"), std::logic_error) << "a type without a loader";
}

TEST_F(ContentTest, OpenPackagesTakePart) {
    Keep("Built.txt", "built in");
    std::string file = Files::DataFolder() + "/Bundle/event.ad";
    Files::Write(file, Package({{"Event/Banner.txt", "see event/text"}, {"Event/Text.txt", "old"}, {"Built.txt", ""}}));
    auto old = ContentPackage::Open(file);
    EXPECT_EQ(old->Paths(), (std::vector<std::string>{"Event/Banner.txt", "Event/Text.txt", "Built.txt"}));
    // Opening a package isn't enough; its files are found by path only once it is mounted.
    EXPECT_FALSE(Content::Load<Note>("Event/Text"));

    Content::Mount(old);
    auto banner = Content::Load<Note>("Event/Banner");
    // Loading from the package directly and loading through the mounted content share one object.
    EXPECT_EQ(banner, Content::LoadFrom<Note>(*old, "event/BANNER.txt"));
    EXPECT_EQ(banner->other->text, "old");
    // The package has an empty Built.txt, but the content folder goes before mounted packages.
    EXPECT_EQ(Content::Load<Note>("Built")->text, "built in");

    Files::Write(file, Package({{"Event/Text.txt", "new"}})); // an update while the old one is open
    auto updated = ContentPackage::Open(file);
    Content::Mount(updated);
    // The package mounted last wins, even though the old text is already loaded and held by the
    // banner.
    EXPECT_EQ(Content::Load<Note>("Event/Text")->text, "new");
    // The old package still reads its own bytes although its file has been replaced on disk.
    EXPECT_EQ(old->Read("Event/Text.txt"), "old");

    // Reads the package's own Built.txt, past the one in the content folder. A weak pointer keeps
    // it out of use, so that its release can be seen.
    std::weak_ptr<Asset> unused = Content::LoadFrom<Note>(*old, "Built.txt");
    Content::Unmount(*updated);
    Content::Unmount(*old);
    // Gives up the test's own handle after the package was unmounted, which ends the package and
    // what it had loaded for nobody.
    old.reset();
    EXPECT_TRUE(unused.expired()) << "released with its package";
    EXPECT_EQ(banner->other->text, "old") << "whoever holds an asset keeps it";
    EXPECT_FALSE(Content::Load<Note>("Event/Text"));
}

TEST(ContentPackage, SurvivesDamage) {
    std::string text;
    for (int i = 0; i < 200; ++i) text += std::to_string(i * i);
    std::string bytes = Package({{"a/Text.txt", text}, {"b.png", "\x89PNG"}});
    EXPECT_EQ(bytes, Package({{"a/Text.txt", text}, {"b.png", "\x89PNG"}})) << "the same content keeps its hash";
    // Paths that differ only in case would be the same asset, so the writer refuses them.
    EXPECT_THROW(Package({{"a", ""}, {"A", ""}}), std::runtime_error);
    EXPECT_THROW(Package({}), std::runtime_error);
    EXPECT_THROW(ContentPackage::Open("/nowhere/a.ad"), std::runtime_error);

    int unchanged = 0;
    // Opens the bytes and reads every path. A runtime_error is an accepted outcome, while any
    // other exception fails the test. The count rises only if the package opened and all its files
    // could be read.
    auto read = [&](const std::string& damaged) {
        try {
            auto package = ContentPackage::FromBytes(damaged, "damaged");
            for (const std::string& path : package->Paths()) {
                std::string content = package->Read(path);
                EXPECT_TRUE(content == text || content == "\x89PNG") << "wrong bytes are never handed out";
            }
            ++unchanged;
        } catch (const std::runtime_error&) {
        }
    };
    // Tries every shorter length, from no bytes at all to one byte too few.
    for (size_t length = 0; length < bytes.size(); ++length) read(bytes.substr(0, length));
    EXPECT_EQ(unchanged, 0) << "a part of a package counts as nothing";
    for (size_t i = 0; i < bytes.size(); ++i)
        for (int change : {1, 0x80, 0xff}) {
            std::string damaged = bytes;
            // Flips the lowest bit, the highest bit or all bits of a single byte, at each position
            // in turn.
            damaged[i] ^= change;
            read(damaged);
        }
    EXPECT_GT(unchanged, 0) << "names and dates carry no checksum";
}

} // namespace
