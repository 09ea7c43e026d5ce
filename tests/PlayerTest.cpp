#include "engine/content/Files.h"
#include "tests/Player.h"

#include <filesystem>
#include <gtest/gtest.h>

// Every script in tests/scripts/ is a test of its own: login/Start.txt is Player.login/Start.
class ScriptTest : public testing::Test {
public:
    explicit ScriptTest(std::string file) : _file(std::move(file)) {}
    void TestBody() override { Player().Do(Files::Read(_file).value()); }

private:
    std::string _file;
};

static void Register(const std::string& name, const std::string& file) {
    testing::RegisterTest("Player", name.c_str(), nullptr, nullptr, file.c_str(), 1,
                          [=]() -> testing::Test* { return new ScriptTest(file); });
}

static const bool areRegistered = [] {
    auto stem = [](const std::string& file) { return std::filesystem::path(file).stem().string(); };
    if (const char* script = std::getenv("KIVENDO_SCRIPT")) {
        Register(stem(script), script);
        return true;
    }
    for (const std::string& feature : Files::List("tests/scripts"))
        for (const std::string& file : Files::List("tests/scripts/" + feature))
            Register(feature + "/" + stem(file), "tests/scripts/" + feature + "/" + file);
    return true;
}();
