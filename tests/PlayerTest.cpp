#include "engine/content/Files.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

// Every script in tests/player/ is a test of its own.
class ScriptTest : public testing::Test {
public:
    explicit ScriptTest(std::string file) : _file(std::move(file)) {}
    void TestBody() override { Player().Do(Files::Read(_file).value()); }

private:
    std::string _file;
};

static const bool areRegistered = [] {
    std::string folder = "tests/player";
    std::vector<std::string> files;
    for (const std::string& name : Files::List(folder)) files.push_back(folder + "/" + name);
    if (const char* script = std::getenv("KIVENDO_SCRIPT")) files = {script};
    for (const std::string& file : files) {
        std::string name = file.substr(file.rfind('/') + 1);
        testing::RegisterTest("Player", name.substr(0, name.rfind('.')).c_str(), nullptr, nullptr, file.c_str(), 1,
                              [=]() -> testing::Test* { return new ScriptTest(file); });
    }
    return true;
}();
