/*
 * Checks that preferences outlive a save and a reload, and that trouble with their file is
 * reported once and doesn't stop the program. Values are set in memory, written by Save or
 * SaveWhenSettled, and read back from the file after Reload. The tests share the one store and the
 * file in the data folder.
 */
#include "engine/content/Preferences.h"

#include "engine/content/Files.h"
#include "engine/core/Errors.h"

#include <gtest/gtest.h>

namespace {

std::string FilePath() { return Files::DataFolder() + "/Preferences.txt"; }

TEST(Preferences, KeepValuesAndTheirKinds) {
    Preferences::SetInt("Int", 0);
    Preferences::SetFloat("Float", 0.3f);
    Preferences::SetFloat("Whole", 1);
    Preferences::SetFloat("Infinite", std::numeric_limits<float>::infinity());
    // Tabs and line ends also separate the parts of the file, so they must survive in a key as
    // well as in a text.
    Preferences::SetText("Text\t\n", "สวัสดี\t\\n\n");
    Preferences::SetInt("Deleted", 5);
    Preferences::DeleteKey("Deleted");
    Preferences::Save();
    Preferences::Reload();
    // A stored 0 must not be taken for a missing value, which would give the 7.
    EXPECT_EQ(Preferences::GetInt("Int", 7), 0);
    EXPECT_EQ(Preferences::GetFloat("Float"), 0.3f);
    EXPECT_EQ(Preferences::GetFloat("Whole"), 1);
    EXPECT_EQ(Preferences::GetFloat("Infinite"), std::numeric_limits<float>::infinity());
    EXPECT_EQ(Preferences::GetText("Text\t\n"), "สวัสดี\t\\n\n");
    EXPECT_EQ(Preferences::GetInt("Whole", 7), 7) << "written as another kind";
    EXPECT_FALSE(Preferences::HasKey("Deleted"));
}

TEST(Preferences, AreWrittenOnceTheySettle) {
    Preferences::SetInt("Volume", 0);
    Preferences::SaveWhenSettled();
    Preferences::SetInt("Volume", 1);
    Preferences::SaveWhenSettled();
    EXPECT_FALSE(Files::Exists(FilePath()));
    // The two calls before each followed a change and wrote nothing. This one finds the value
    // unchanged since the last call, so it writes.
    Preferences::SaveWhenSettled();
    Preferences::Reload();
    EXPECT_EQ(Preferences::GetInt("Volume"), 1);
}

TEST(Preferences, SurviveADamagedFile) {
    for (const char* damaged : {"int\ta\t1", "int\ta\tx\n", "int\ta\n", "a", "\n", "real\ta\t1\n"}) {
        Files::Write(FilePath(), damaged);
        Preferences::Reload();
        std::vector<std::string> reports;
        Errors::SetListener([&](const std::string& message) { reports.push_back(message); });
        EXPECT_EQ(Preferences::GetInt("a", 7), 7);
        EXPECT_EQ(reports.size(), 1u) << damaged;
        Preferences::SetInt("a", 2);
        Preferences::Save();
        // The unreadable content is kept beside the new file, byte for byte, so that saving
        // doesn't destroy it.
        EXPECT_EQ(Files::Read(FilePath() + ".damaged"), damaged);
    }
}

TEST(Preferences, AFullDiskDoesntEndTheGame) {
    std::string folder = Files::DataFolder();
    std::vector<std::string> reports;
    Errors::SetListener([&](const std::string& message) { reports.push_back(message); });
    // This is a device and not a folder, so no file can be made under it and writing fails.
    Files::SetDataFolder("/dev/full");
    Preferences::SetInt("Volume", 5);
    // More frames than settling needs, to show that a failed write isn't tried and reported again
    // in each of them.
    for (int frame = 0; frame < 5; ++frame) Preferences::SaveWhenSettled();
    Files::SetDataFolder(folder);
    EXPECT_EQ(reports.size(), 1u);
    EXPECT_EQ(Preferences::GetInt("Volume"), 5);
}

} // namespace
