/*
 * Pins the exact JSON of a mail's id, with its member order and numeric category.
 */
#include "protocol/MailUniqueIdUtils.h"

#include "engine/core/Json.h"

#include <gtest/gtest.h>

TEST(MailUniqueIdUtils, NamesAMailAsTheServersDo) {
    EXPECT_EQ(Json::Write(MailUniqueIdUtils::CreateUId(7, 900, MailCategory::Fam)),
              R"({"CreationTimeTicks":900,"MailSeq":7,"Category":2})");
}
