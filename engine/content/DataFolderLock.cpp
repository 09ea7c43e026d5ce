/*
 * Takes an exclusive flock on a file named after the kind and holds it as long as the object
 * lives.
 */
#include "engine/content/DataFolderLock.h"

#include "engine/content/Files.h"

#include <fcntl.h>
#include <filesystem>
#include <sys/file.h>
#include <thread>
#include <unistd.h>

// One that is just ending may still be saving.
static bool StaysLocked(int file) {
    // 20 tries, 50 milliseconds apart, wait about a second.
    constexpr int Tries = 20;
    for (int tried = 0; tried < Tries; ++tried) {
        if (flock(file, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK) return false;
        std::this_thread::sleep_for(std::chrono::milliseconds(50));
    }
    return true;
}

DataFolderLock::DataFolderLock(std::string_view kind) {
    const std::string& folder = Files::DataFolder();
    std::error_code ignored;
    std::filesystem::create_directories(folder, ignored);
    // Without O_CLOEXEC a program started from this one would inherit the file and with it the
    // lock.
    _file = open((Files::Join(folder, kind) + ".lock").c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0600);
    if (_file < 0 || !StaysLocked(_file)) return;
    // A constructor that throws runs no destructor, so the file is closed here.
    close(_file);
    throw InUse("Another game is running with the data in " + folder +
                ".\nEnd it, or give this one a folder of its own: XDG_DATA_HOME=~/kivendo-second ./play");
}

DataFolderLock::~DataFolderLock() {
    if (_file >= 0) close(_file);
}
