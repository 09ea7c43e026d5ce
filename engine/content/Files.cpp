#include "engine/content/Files.h"

#include <SDL_filesystem.h>
#include <SDL_stdinc.h>
#include <cstdio>
#include <filesystem>
#include <sys/stat.h>
#include <unistd.h>

namespace fs = std::filesystem;

namespace {

std::string dataFolder;
std::vector<std::string> contentFolders;

[[noreturn]] void Fail(const std::string& what, const std::string& path, int error) {
    throw std::runtime_error(what + " " + path + ": " + std::strerror(error));
}

bool StaysInside(std::string_view part) {
    if (part.size() > 1 && part[1] == ':' && std::isalpha(static_cast<unsigned char>(part[0]))) return false;
    for (unsigned char c : part)
        if (c < ' ' || c == 127 || c == '\\') return false;
    for (size_t start = 0, end; start <= part.size(); start = end + 1) {
        end = std::min(part.find('/', start), part.size());
        if (part.substr(start, end - start) == "..") return false;
    }
    return true;
}

bool WriteAll(int file, std::string_view bytes) {
    while (!bytes.empty()) {
        ssize_t written = write(file, bytes.data(), bytes.size());
        if (written < 0 && errno == EINTR) continue;
        if (written < 0) return false;
        bytes.remove_prefix(written);
    }
    return fdatasync(file) == 0;
}

std::string TakeSdlPath(char* path) {
    std::string result = path ? path : "";
    SDL_free(path);
    while (result.ends_with('/')) result.pop_back();
    return result;
}

std::vector<std::string> FindContentFolders() {
    std::vector<std::string> folders;
    if (const char* named = std::getenv("KIVENDO_CONTENT"); named && *named) {
        std::string_view rest = named;
        while (!rest.empty()) {
            size_t end = std::min(rest.find(':'), rest.size());
            if (end) folders.emplace_back(rest.substr(0, end));
            rest.remove_prefix(std::min(end + 1, rest.size()));
        }
        return folders;
    }
    // A developer's copy is read where it is edited; an installed game has all of it beside the program.
    std::string source = KIVENDO_SOURCE_FOLDER "/content", build = KIVENDO_BUILD_FOLDER "/content";
    for (const std::string& folder : {source, TakeSdlPath(SDL_GetBasePath()) + "/content", build})
        if (fs::is_directory(folder) && std::ranges::find(folders, folder) == folders.end()) folders.push_back(folder);
    return folders;
}

} // namespace

std::string Files::Join(std::string_view folder, std::string_view part) {
    if (part.starts_with('/')) part.remove_prefix(1);
    if (!StaysInside(part)) throw std::runtime_error("not a path inside a folder: \"" + std::string(part) + "\"");
    std::string path(folder);
    if (!path.empty() && !path.ends_with('/')) path += '/';
    return path.append(part);
}

std::optional<std::string> Files::Read(const std::string& path) {
    std::unique_ptr<std::FILE, int (*)(std::FILE*)> file(std::fopen(path.c_str(), "rb"), std::fclose);
    if (!file && errno != ENOENT && errno != ENOTDIR) Fail("can't read", path, errno);
    struct stat state; // of the open file: another one may have taken its name
    if (!file || fstat(fileno(file.get()), &state) != 0 || S_ISDIR(state.st_mode)) return std::nullopt;
    std::string bytes(state.st_size, '\0');
    bytes.resize(std::fread(bytes.data(), 1, bytes.size(), file.get()));
    if (std::ferror(file.get())) Fail("can't read", path, errno);
    return bytes;
}

void Files::Write(const std::string& path, std::string_view bytes) {
    if (fs::path folder = fs::path(path).parent_path(); !folder.empty()) fs::create_directories(folder);
    std::string newPath = path + ".XXXXXX";
    int file = mkstemp(newPath.data());
    if (file < 0) Fail("can't write", path, errno);
    fchmod(file, 0644);
    bool isWritten = WriteAll(file, bytes);
    int error = errno;
    close(file);
    if (isWritten && rename(newPath.c_str(), path.c_str()) == 0) return;
    if (isWritten) error = errno;
    unlink(newPath.c_str());
    Fail("can't write", path, error);
}

void Files::Delete(const std::string& path) { fs::remove_all(path); }

bool Files::Exists(const std::string& path) {
    std::error_code error;
    return fs::exists(path, error);
}

int64_t Files::Size(const std::string& path) {
    std::error_code error;
    auto size = fs::file_size(path, error);
    return error ? 0 : static_cast<int64_t>(size);
}

std::vector<std::string> Files::List(const std::string& folder) {
    std::vector<std::string> names;
    std::error_code error;
    for (const fs::directory_entry& entry : fs::directory_iterator(folder, error))
        names.push_back(entry.path().filename().string());
    std::ranges::sort(names);
    return names;
}

const std::string& Files::DataFolder() {
    if (dataFolder.empty()) dataFolder = TakeSdlPath(SDL_GetPrefPath("", "kivendo"));
    if (dataFolder.empty()) throw std::runtime_error("no folder for the game's data: set HOME or XDG_DATA_HOME");
    return dataFolder;
}

void Files::SetDataFolder(std::string folder) { dataFolder = std::move(folder); }

const std::string& Files::ContentFolder() { return ContentFolders().front(); }

const std::vector<std::string>& Files::ContentFolders() {
    if (contentFolders.empty()) contentFolders = FindContentFolders();
    if (contentFolders.empty())
        throw std::runtime_error("the game's content isn't beside the program: set KIVENDO_CONTENT to its folder");
    return contentFolders;
}

void Files::SetContentFolder(std::string folder, std::vector<std::string> generated) {
    contentFolders = {std::move(folder)};
    contentFolders.insert(contentFolders.end(), generated.begin(), generated.end());
}
