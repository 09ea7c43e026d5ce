#include "client/net/NetDataManager.h"
#include "client/storage/packages/AssetBundleManager.h"
#include "engine/content/Files.h"
#include "engine/content/Preferences.h"
#include "engine/core/Clock.h"
#include "engine/core/Errors.h"
#include "engine/device/local/LocalDevice.h"

#include <filesystem>
#include <gtest/gtest.h>
#include <unistd.h>

// Every test begins as a newly installed game, with an empty data folder. An exception that ends a callback is only
// reported by the game; in a test it is a failure, unless the test expects it and listens itself.
class FreshStart : public testing::EmptyTestEventListener {
    void OnTestStart(const testing::TestInfo&) override {
        Errors::SetListener([](const std::string& message) { ADD_FAILURE() << "reported: " << message; });
        Files::SetDataFolder(_folder + "/" + std::to_string(++_count));
        Preferences::Reload();
        Clock::Reset();
        LocalDevice::Restart();
        AssetBundleManager::Restart();
        NetDataManager::Restart();
    }
    void OnTestEnd(const testing::TestInfo&) override { Files::Delete(_folder); }

    std::string _folder = std::filesystem::temp_directory_path() / ("kivendo-tests-" + std::to_string(getpid()));
    int _count = 0;
};

// The driver of the graphics card keeps some memory when a window ends. It isn't ours to free.
extern "C" const char* __lsan_default_suppressions() { return "leak:_dri.so\nleak:libgallium\n"; }

int main(int count, char** arguments) {
    testing::InitGoogleTest(&count, arguments);
    std::vector<std::string> content = Files::ContentFolders(); // and what only tests need
    content.push_back("tests/content");
    Files::SetContentFolder(content.front(), {content.begin() + 1, content.end()});
    testing::UnitTest::GetInstance()->listeners().Append(new FreshStart);
    return RUN_ALL_TESTS();
}
