#include "engine/content/Content.h"
#include "engine/content/Files.h"
#include "engine/content/TextAsset.h"
#include "engine/core/Errors.h"
#include "engine/core/Random.h"
#include "engine/core/Text.h"
#include "tests/TestProcesses.h"

#include <filesystem>
#include <fnmatch.h>
#include <gtest/gtest.h>
#include <unistd.h>

namespace {

bool MatchesAny(std::string_view patterns, const std::string& name) {
    return std::ranges::any_of(Text::Split(patterns, ":"), [&](const std::string& pattern) {
        return fnmatch(pattern.c_str(), name.c_str(), 0) == 0;
    });
}

// "Task*:Scene*-*Loading*": those before the dash without those behind it.
std::vector<std::string> FindTests(const std::string& filter) {
    size_t dash = filter.find('-');
    std::string wanted = dash == 0 ? "*" : filter.substr(0, dash);
    std::string unwanted = dash == std::string::npos ? "" : filter.substr(dash + 1);
    std::vector<std::string> tests;
    const testing::UnitTest& all = *testing::UnitTest::GetInstance();
    for (int s = 0; s < all.total_test_suite_count(); ++s) {
        const testing::TestSuite& suite = *all.GetTestSuite(s);
        for (int t = 0; t < suite.total_test_count(); ++t) {
            std::string name = std::string(suite.name()) + "." + suite.GetTestInfo(t)->name();
            if (MatchesAny(wanted, name) && !MatchesAny(unwanted, name)) tests.push_back(name);
        }
    }
    // The longest first: begun last, they would leave most cores idle in the end.
    for (const char* suite : {"Player.", "Troubles.", "All/TutorialTroubles."})
        std::ranges::stable_partition(tests, [suite](const std::string& name) { return name.starts_with(suite); });
    return tests;
}

// Every test begins as a newly installed game, with an empty data folder. An exception that ends a callback is only
// reported by the game; in a test it is a failure, unless the test expects it and listens itself.
int RunTest(const std::string& name) {
    std::string folder = std::filesystem::temp_directory_path() / ("kivendo-tests-" + std::to_string(getpid()));
    Files::Delete(folder); // a test that crashed may have had this number
    Files::SetDataFolder(folder + "/data");
    Errors::SetListener([](const std::string& message) { ADD_FAILURE() << "reported: " << message; });
    Random::Seed(1); // what passes once passes always
    GTEST_FLAG_SET(filter, name);
    int result = RUN_ALL_TESTS();
    Files::Delete(folder);
    return result;
}

} // namespace

// The driver of the graphics card keeps some memory when a window ends, and so does the way to a desktop that has no
// bus for messages. It isn't ours to free.
extern "C" const char* __lsan_default_suppressions() { return "leak:_dri.so\nleak:libgallium\nleak:libdbus\n"; }

// Tells where a check of the other sanitizer has stopped the program. Freed memory is kept aside, so that its use
// shows: not a quarter of a gigabyte of it, or each test would need fresh pages all the time. For the same reason what
// small objects leave stays with the process.
extern "C" const char* __asan_default_options() {
    return "handle_sigill=1:quarantine_size_mb=16:allocator_release_to_os_interval_ms=-1";
}

int main(int count, char** arguments) {
    testing::InitGoogleTest(&count, arguments);
    if (GTEST_FLAG_GET(list_tests)) return RUN_ALL_TESTS();
    for (const char* name : {"LC_ALL", "LC_MESSAGES", "LANG"}) unsetenv(name); // the same phone on every machine
    std::vector<std::string> content = Files::ContentFolders();                // and what only tests need
    content.push_back("tests/content");
    Files::SetContentFolder(content.front(), {content.begin() + 1, content.end()});

    const std::string filter = GTEST_FLAG_GET(filter);
    for (const std::string& pattern : Text::Split(filter.substr(0, filter.find('-')), ":"))
        if (!pattern.empty() && FindTests(pattern).empty()) { // it would pass by running nothing
            std::fprintf(stderr, "no test fits \"%s\"\n", pattern.c_str());
            return 1;
        }
    std::vector<std::string> tests = FindTests(filter);
    if (tests.size() == 1)
        return RunTest(tests.front()); // in this process: a debugger follows it, and all it prints shows
    // What never changes is read once, and not by each test: the descriptions of all types, and which files there are.
    TypeInfo::FindByName("");
    Content::Exists(typeid(TextAsset), "");
    return TestProcesses(RunTest).Run(tests) ? 0 : 1;
}
