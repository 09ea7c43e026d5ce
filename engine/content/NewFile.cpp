#include "engine/content/NewFile.h"

#include <filesystem>
#include <sys/stat.h>
#include <unistd.h>

[[noreturn]] static void Fail(const std::string& path, int error) {
    throw std::runtime_error("can't write " + path + ": " + std::strerror(error));
}

NewFile::NewFile(const std::string& folder, bool isPrivate) : _path((folder.empty() ? "." : folder) + "/new.XXXXXX") {
    if (!folder.empty()) std::filesystem::create_directories(folder);
    _file = mkstemp(_path.data());
    if (_file < 0) Fail(_path, errno);
    if (!isPrivate) fchmod(_file, 0644);
}

NewFile::~NewFile() {
    close(_file);
    if (!_path.empty()) unlink(_path.c_str());
}

void NewFile::Write(std::string_view bytes) {
    while (!bytes.empty()) {
        ssize_t written = write(_file, bytes.data(), bytes.size());
        if (written < 0 && errno != EINTR) Fail(_path, errno);
        bytes.remove_prefix(std::max<ssize_t>(written, 0));
    }
}

void NewFile::MoveTo(const std::string& path) {
    if (auto folder = std::filesystem::path(path).parent_path(); !folder.empty())
        std::filesystem::create_directories(folder);
    if (fdatasync(_file) != 0 || rename(_path.c_str(), path.c_str()) != 0) Fail(path, errno);
    _path.clear();
}
