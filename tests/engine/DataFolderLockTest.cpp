/*
 * Takes locks on the data folder by name: the same name is refused while its lock lives, and
 * another name is independent.
 */
#include "engine/content/DataFolderLock.h"
#include "engine/content/Files.h"

#include <gmock/gmock.h>

namespace {

TEST(DataFolderLock, TurnsASecondOneAwayUntilTheFirstHasEnded) {
    // Held in an optional so that reset can end it in mid-test.
    std::optional<DataFolderLock> first(std::in_place, "Game");
    DataFolderLock servers("LocalServers");
    EXPECT_THAT([] { DataFolderLock second("Game"); },
                testing::ThrowsMessage<DataFolderLock::InUse>(
                    testing::AllOf(testing::HasSubstr(Files::DataFolder()), testing::HasSubstr("XDG_DATA_HOME"))));
    first.reset();
    EXPECT_NO_THROW(DataFolderLock("Game"));
}

} // namespace
