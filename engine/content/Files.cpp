/*
 * Reads, writes and finds the game's files, and knows where its data and content folders are. Both
 * places are worked out at first use and then kept, unless a setter has named them. Reading and
 * writing share the set of unread paths: Read adds a path that is there but fails, WriteWhole
 * refuses such a path, and Delete takes it out again. A lock guards that set, but not the folders.
 */
#include "engine/content/Files.h"

#include "engine/content/NewFile.h"

#include <SDL_filesystem.h>
#include <SDL_stdinc.h>
#include <cstdio>
#include <filesystem>
#include <sys/stat.h>

namespace fs = std::filesystem;

namespace {

std::string dataFolder;
std::vector<std::string> contentFolders;

std::mutex unreadLock;
std::set<std::string> unread; // files that are there but couldn't be read

[[noreturn]] void FailToRead(const std::string& path) {
    // Taken first, since locking and inserting may change errno.
    std::string reason = std::strerror(errno);
    std::lock_guard guard(unreadLock);
    unread.insert(path);
    throw std::runtime_error("can't read " + path + ": " + reason);
}

bool IsUnread(const std::string& path) {
    std::lock_guard guard(unreadLock);
    return unread.contains(path);
}

bool StaysInside(std::string_view part) {
    if (part.size() > 1 && part[1] == ':' && std::isalpha(static_cast<unsigned char>(part[0]))) return false;
    for (unsigned char c : part)
        if (c < ' ' || c == 127 || c == '\\') return false;
    // Looks at each part between slashes, the last one too: a..b passes, but a/../b and a/..
    // don't.
    for (size_t start = 0, end; start <= part.size(); start = end + 1) {
        end = std::min(part.find('/', start), part.size());
        if (part.substr(start, end - start) == "..") return false;
    }
    return true;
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
            // "a::b:" gives a and b, as empty names are skipped. Whether the folders exist isn't
            // tested.
            size_t end = std::min(rest.find(':'), rest.size());
            if (end) folders.emplace_back(rest.substr(0, end));
            rest.remove_prefix(std::min(end + 1, rest.size()));
        }
        return folders;
    }
    // A developer's copy is read where it is edited; an installed game has all of it beside the program.
    std::string source = KIVENDO_SOURCE_FOLDER "/content", build = KIVENDO_BUILD_FOLDER "/content";
    // Content searches the folders in this order, so an edited file hides an installed or built
    // one. The test for repeats matters when the program lies in the build folder.
    for (const std::string& folder : {source, TakeSdlPath(SDL_GetBasePath()) + "/content", build})
        if (fs::is_directory(folder) && std::ranges::find(folders, folder) == folders.end()) folders.push_back(folder);
    return folders;
}

} // namespace

std::string Files::Join(std::string_view folder, std::string_view part) {
    // One leading slash is forgiven. With an empty folder a second one would make the result
    // absolute, so "//a" is refused there.
    if (part.starts_with('/')) part.remove_prefix(1);
    bool isAbsolute = folder.empty() && part.starts_with('/');
    if (isAbsolute || !StaysInside(part))
        throw std::runtime_error("not a path inside a folder: \"" + std::string(part) + "\"");
    std::string path(folder);
    if (!path.empty() && !path.ends_with('/')) path += '/';
    return path.append(part);
}

std::optional<std::string> Files::Read(const std::string& path) {
    std::unique_ptr<std::FILE, int (*)(std::FILE*)> file(std::fopen(path.c_str(), "rb"), std::fclose);
    // A missing file is an ordinary answer; one that is there but can't be opened is an error and
    // is remembered.
    if (!file && errno != ENOENT && errno != ENOTDIR) FailToRead(path);
    struct stat state; // of the open file: another one may have taken its name
    if (!file || fstat(fileno(file.get()), &state) != 0 || S_ISDIR(state.st_mode)) return std::nullopt;
    std::string bytes(state.st_size, '\0');
    // The file may have become shorter since its size was asked, so the text is cut to what was
    // read.
    bytes.resize(std::fread(bytes.data(), 1, bytes.size(), file.get()));
    if (std::ferror(file.get())) FailToRead(path);
    return bytes;
}

static void WriteWhole(const std::string& path, std::string_view bytes, bool isPrivate) {
    // A caller may have gone on with default values after a failed read; writing those would lose
    // what the file still holds.
    if (IsUnread(path)) throw std::runtime_error(path + " stays as it is, since it couldn't be read");
    NewFile file(fs::path(path).parent_path(), isPrivate);
    file.Write(bytes);
    file.MoveTo(path);
}

void Files::Write(const std::string& path, std::string_view bytes) { WriteWhole(path, bytes, /*isPrivate=*/false); }

void Files::WritePrivate(const std::string& path, std::string_view bytes) {
    WriteWhole(path, bytes, /*isPrivate=*/true);
}

void Files::Delete(const std::string& path) {
    // Takes a folder with all that is in it. If this throws, the path stays marked as unread.
    fs::remove_all(path);
    std::lock_guard guard(unreadLock);
    unread.erase(path);
}

void Files::Move(const std::string& path, const std::string& to) {
    // A missing source is no error. A file already at the destination is replaced.
    if (!Exists(path)) return;
    fs::create_directories(fs::path(to).parent_path());
    fs::rename(path, to);
}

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
    // Files and folders alike, by name without the path; a folder that can't be opened gives an
    // empty list.
    for (const fs::directory_entry& entry : fs::directory_iterator(folder, error))
        names.push_back(entry.path().filename().string());
    std::ranges::sort(names);
    return names;
}

static std::string FindDataFolder() {
    const char* home = std::getenv("XDG_DATA_HOME");
    if (home && !*home) unsetenv("XDG_DATA_HOME"); // an empty one counts as none, but not to the library
    return TakeSdlPath(SDL_GetPrefPath("", "kivendo"));
}

const std::string& Files::DataFolder() {
    if (dataFolder.empty()) dataFolder = FindDataFolder();
    if (dataFolder.empty()) throw std::runtime_error("no folder for the game's data: set HOME or XDG_DATA_HOME");
    return dataFolder;
}

void Files::SetDataFolder(std::string folder) { dataFolder = std::move(folder); }

void Files::PrepareDataFolder() {
    const std::string& folder = DataFolder();
    NewFile::RemoveLeftovers(folder);
    try {
        // A trial write shows at once what would otherwise fail at the first download or save.
        NewFile(folder).Write("?");
    } catch (const std::exception& error) {
        throw std::runtime_error("nothing can be downloaded or kept in " + folder + " (" + error.what() + ")");
    }
}

const std::string& Files::ContentFolder() { return ContentFolders().front(); }

const std::vector<std::string>& Files::ContentFolders() {
    if (contentFolders.empty()) contentFolders = FindContentFolders();
    if (contentFolders.empty())
        throw std::runtime_error("the game's content isn't beside the program: set KIVENDO_CONTENT to its folder");
    return contentFolders;
}

void Files::SetContentFolder(std::string folder, std::vector<std::string> generated) {
    contentFolders = {std::move(folder)};
    // The generated folders come last, so a file in the given folder is found before one of the
    // same path in them.
    contentFolders.insert(contentFolders.end(), generated.begin(), generated.end());
}
