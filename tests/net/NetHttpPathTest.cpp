/*
 * Builds paths from mixed segments and queries; the segments must come first, and vectors become
 * comma-separated lists.
 */
#include "client/net/NetHttpPath.h"

#include <gtest/gtest.h>

TEST(NetHttpPath, PutsSegmentsBeforeTheQuery) {
    EXPECT_EQ(
        NetHttpPath("/api/").AddPath("a").AddQuery("k", 1).AddPath("b").AddQuery("m", std::vector{2, 3}).GetPath(),
        "/api/a/b?k=1&m=2,3");
    EXPECT_EQ(NetHttpPath("/api").AddPath(std::vector{7, 8}).GetPath(), "/api/7,8");
}
