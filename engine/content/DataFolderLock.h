#pragma once

#include <stdexcept>
#include <string_view>

// Keeps a second program of the same kind out of the data folder, where each would overwrite what the other saves.
//
//     DataFolderLock lock("Game"); // until it, or the process, ends in any way
class DataFolderLock {
public:
    struct InUse : std::runtime_error { // its text tells the player what to do
        using runtime_error::runtime_error;
    };

    explicit DataFolderLock(std::string_view kind); // in a folder that can't be written there is nothing to lock
    ~DataFolderLock();
    DataFolderLock(const DataFolderLock&) = delete;

private:
    int _file = -1;
};
