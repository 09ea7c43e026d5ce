#include "engine/content/Files.h"
#include "tests/troubles/TroubledPlayer.h"

#include <filesystem>
#include <gtest/gtest.h>

namespace {

constexpr const char* Folder = "tests/flows";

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
    }

private:
    std::string _file;
};

const bool areRegistered = [] {
    for (const std::string& name : Files::List(Folder)) {
        const std::string file = Files::Join(Folder, name);
        testing::RegisterTest("Troubles", std::filesystem::path(name).stem().c_str(), nullptr, nullptr, file.c_str(), 1,
                              [=]() -> testing::Test* { return new TroublesTest(file); });
    }
    return true;
}();

} // namespace
