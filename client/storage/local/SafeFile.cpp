#include "client/storage/local/SafeFile.h"

#include "engine/content/Files.h"
#include "engine/core/Errors.h"

#include <filesystem>

// Files of which nobody knows in this run what they hold. What would be written was made without it.
static std::set<std::string> unknown;

SafeFile::SafeFile(const std::string& path, Readers readers) : _paths{path, path + ".copy"}, _readers(readers) {}

std::optional<std::string> SafeFile::Read(const std::function<bool(const std::string&)>& isWhole) const {
    std::array<std::optional<std::string>, 2> found;
    bool areRead = true;
    for (size_t i : {0, 1}) areRead &= Errors::Guard("local data", [&] { found[i] = Files::Read(_paths[i]); });
    unknown.erase(_paths[0]);
    for (size_t i : {0, 1}) {
        if (!found[i] || !isWhole(*found[i])) continue;
        const std::string& other = _paths[1 - i];
        if (found[1 - i] != found[i])
            Errors::Guard("renewing local data", [&] {
                Files::Delete(other); // whatever it is
                WriteTo(other, *found[i]);
            });
        return found[i];
    }
    if (areRead) return std::nullopt;
    unknown.insert(_paths[0]);
    throw std::runtime_error(_paths[0] + " may be whole next time");
}

// The copy first: it is never older than the file, and can stand in for one that is lost at any moment.
void SafeFile::Write(std::string_view bytes) const {
    if (unknown.contains(_paths[0])) throw std::runtime_error(_paths[0] + " stays as it is, since it couldn't be read");
    WriteTo(_paths[1], bytes);
    WriteTo(_paths[0], bytes);
}

void SafeFile::WriteTo(const std::string& path, std::string_view bytes) const {
    _readers == Readers::Owner ? Files::WritePrivate(path, bytes) : Files::Write(path, bytes);
}

void SafeFile::MoveTo(const std::string& folder) const {
    for (const std::string& path : _paths)
        Files::Move(path, folder + "/" + std::filesystem::path(path).filename().string());
}
