/*
 * Turns script files into gtest tests while static variables are initialized, which is before
 * RUN_ALL_TESTS looks for them. Register gives gtest a factory for each file; the ScriptTest that
 * it makes reads the file when the test runs, and Script plays it.
 */
#include "engine/content/Files.h"
#include "tests/playing/Script.h"

#include <filesystem>
#include <gtest/gtest.h>

namespace {

// Every script in tests/scripts/ is a test of its own: login/Start.txt is Player.login/Start.
class ScriptTest : public testing::Test {
public:
    ScriptTest(std::string file, std::string gate) : _file(std::move(file)), _gate(std::move(gate)) {}
    void TestBody() override {
        std::optional<std::string> text = Files::Read(_file);
        ASSERT_TRUE(text) << "there is no script " << _file;
        Script(*text, _file).Play(_gate);
    }

private:
    std::string _file, _gate;
};

void Register(const std::string& prefix, const std::filesystem::path& file, const std::string& gate = "") {
    // The factory runs long after Register has returned, so it captures copies of the file and the
    // gate.
    testing::RegisterTest("Player", (prefix + file.stem().string()).c_str(), nullptr, nullptr, file.c_str(), 1,
                          [=]() -> testing::Test* { return new ScriptTest(file, gate); });
}

const bool areRegistered = [] {
    // This one file then replaces the whole folder, and has no feature in its name:
    // login/Start.txt becomes Player.Start.
    if (const char* script = std::getenv("KIVENDO_SCRIPT")) {
        const char* gate = std::getenv("KIVENDO_GATE");
        Register("", script, gate ? gate : "");
        return true;
    }
    const std::filesystem::path folder = Script::Folder;
    for (const std::string& feature : Files::List(folder)) {
        if (feature.ends_with(".txt")) Register("", folder / feature);
        for (const std::string& file : Files::List(folder / feature)) Register(feature + "/", folder / feature / file);
    }
    return true;
}();

} // namespace
