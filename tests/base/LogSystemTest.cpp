/*
 * Tests the log files by reading them while the log is still open, so a line must be in the file
 * when Log returns.
 */
#include "client/base/LogSystem.h"
#include "engine/content/Files.h"
#include "engine/core/Clock.h"

#include <gtest/gtest.h>

TEST(LogSystemTest, WritesEachLineAtOnce) {
    std::string folder = Files::DataFolder() + "/Log/";
    // 450'000 ticks of 100 ns are 45 ms, which stands unpadded after the second as 7.45.
    Clock::SetDate((DateTime(2024, 3, 5, 9, 4, 7) + TimeSpan{450'000}).ticks);
    LogSystem log("Old.txt", "");
    log.Log("{0} of {1}", 1, "two");
    std::string text = Files::Read(folder + "Old.txt").value();
    EXPECT_TRUE(text.starts_with("[5/3/2024 ") && text.ends_with(":7.45] 1 of two\n")) << text;

    log.End();
    log.Log("again"); // opens one by itself
    EXPECT_TRUE(Files::Read(folder + "Log.txt")->ends_with("] again\n"));

    CommonLog::SetSN("K7");
    // An empty SN must not open a file.
    CommonLog::SetSN("");
    EXPECT_TRUE(Files::Exists(folder + "KVL_log_(K7).txt"));
    EXPECT_FALSE(Files::Exists(folder + "KVL_log_().txt"));
    Clock::Reset();
}
