/*
 * Writes a file under a temporary name and renames it into place once it is complete. The
 * constructor creates and locks the temporary file, Write appends to it, MoveTo flushes and
 * renames it, and the destructor unlinks one that was not moved. Writers and RemoveLeftovers meet
 * through the lock: if it can be taken, nobody is writing any more.
 */
#include "engine/content/NewFile.h"

#include <fcntl.h>
#include <filesystem>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

[[noreturn]] static void Fail(const std::string& path, int error) {
    throw std::runtime_error("can't write " + path + ": " + std::strerror(error));
}

constexpr std::string_view Prefix = "new.", RandomPart = "XXXXXX";

// The prefix and six letters or digits: "new.a1B2c3" matches, "new.txt" doesn't.
static bool IsTemporaryName(std::string_view name) {
    return name.size() == Prefix.size() + RandomPart.size() && name.starts_with(Prefix) &&
           std::ranges::all_of(name.substr(Prefix.size()), [](unsigned char c) { return std::isalnum(c); });
}

// An open file outlives its name; a link count of zero shows that it was unlinked meanwhile.
static bool IsRemoved(int file) {
    struct stat state;
    return fstat(file, &state) == 0 && state.st_nlink == 0;
}

// The lock ends with the program that holds it, so it tells a file that is being written from a leftover.
NewFile::NewFile(const std::string& folder, bool isPrivate) {
    if (!folder.empty()) std::filesystem::create_directories(folder);
    for (;;) {
        // mkostemp overwrites the X's with the chosen name, so each round needs a fresh pattern.
        _path = (folder.empty() ? "./" : folder + "/").append(Prefix).append(RandomPart);
        _file = mkostemp(_path.data(), O_CLOEXEC);
        if (_file < 0) Fail(folder, errno);
        flock(_file, LOCK_EX);
        if (!IsRemoved(_file)) break;
        close(_file); // a starting game has come between the two calls
    }
    // mkostemp lets only the owner read and write.
    if (!isPrivate) fchmod(_file, 0644);
}

NewFile::~NewFile() {
    close(_file);
    if (!_path.empty()) unlink(_path.c_str());
}

void NewFile::Write(std::string_view bytes) {
    while (!bytes.empty()) {
        ssize_t written = write(_file, bytes.data(), bytes.size());
        if (written < 0 && errno != EINTR) Fail(std::filesystem::path(_path).parent_path(), errno);
        // A write may take only part of the bytes; an interrupted one returns -1 and counts as
        // nothing taken.
        bytes.remove_prefix(std::max<ssize_t>(written, 0));
    }
}

void NewFile::MoveTo(const std::string& path) {
    if (auto folder = std::filesystem::path(path).parent_path(); !folder.empty())
        std::filesystem::create_directories(folder);
    // The data has to be on the disk before the name points to it, or a crash could leave an
    // incomplete file there. On failure _path stays set, so the destructor still removes the file.
    if (fdatasync(_file) != 0 || rename(_path.c_str(), path.c_str()) != 0) Fail(path, errno);
    _path.clear();
}

void NewFile::RemoveLeftovers(const std::string& folder) {
    namespace fs = std::filesystem;
    std::error_code error;
    fs::recursive_directory_iterator entry(folder, fs::directory_options::skip_permission_denied, error);
    for (; !error && entry != fs::end(entry); entry.increment(error)) {
        const fs::path& path = entry->path();
        if (!IsTemporaryName(path.filename().native())) continue;
        // O_NONBLOCK keeps a pipe of such a name from blocking the search.
        int file = open(path.c_str(), O_RDONLY | O_NONBLOCK | O_CLOEXEC);
        if (file < 0) continue;
        if (flock(file, LOCK_EX | LOCK_NB) == 0) unlink(path.c_str());
        close(file);
    }
}
