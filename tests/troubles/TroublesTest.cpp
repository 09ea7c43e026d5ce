/*
 * Makes a test of each file in the folder of flows: a TroubledPlayer plays the flows, and the
 * changes he has tried must be those that the file lists. One more test joins the lists of all
 * files and compares them with the changes that BasePacket knows.
 */
#include "client/net/BasePacket.h"
#include "engine/content/Files.h"
#include "engine/core/Text.h"
#include "tests/troubles/TroubledPlayer.h"

#include <filesystem>
#include <gtest/gtest.h>

namespace {

constexpr const char* Folder = "tests/flows";

std::string Line(const std::set<std::string>& changes) {
    return "tries " + Text::Join(std::vector(changes.begin(), changes.end()), " ");
}

// Every file is a test of its own: tests/flows/Shop.txt is Troubles.Shop.
class TroublesTest : public testing::Test {
public:
    explicit TroublesTest(std::string file) : _file(std::move(file)) {}
    void TestBody() override {
        const FlowFile file(_file);
        Player player;
        player.Do("given " + file.account + "\nsigned in\nserver set IsQuiet true");
        TroubledPlayer troubled(player, file.known);
        for (const Flow& flow : file.flows) troubled.Play(flow);
        // The sets are sorted, so the order in which the changes were tried doesn't matter.
        EXPECT_EQ(Line(troubled.Changes()), Line(file.changes));
    }

private:
    std::string _file;
};

// GoogleTest wants its tests registered before they are run. Initializing this constant does it;
// the value itself is not used.
const bool areRegistered = [] {
    for (const std::string& name : Files::List(Folder)) {
        const std::string file = Files::Join(Folder, name);
        testing::RegisterTest("Troubles", std::filesystem::path(name).stem().c_str(), nullptr, nullptr, file.c_str(), 1,
                              [=]() -> testing::Test* { return new TroublesTest(file); });
    }
    return true;
}();

} // namespace

TEST(Flows, TryEveryChange) {
    // Starts with all changes and loses those that some file lists. The comparison at the end
    // works both ways: it also fails when a file begins to list one of the four exceptions.
    std::set<std::string> missing;
    for (PacketHeader change : BasePacket::Changes()) missing.insert(change.ToString());
    for (const std::string& name : Files::List(Folder))
        for (const std::string& change : FlowFile(Files::Join(Folder, name)).changes) missing.erase(change);
    const std::set<std::string> known{"Avatar.MyCodyWear", "Player.UseAp", // no screen sends them
                                      "Tutorial.TutorialBuyCostume", "Tutorial.TutorialComplete"}; // TutorialTroubles
    EXPECT_EQ(missing, known);
}
