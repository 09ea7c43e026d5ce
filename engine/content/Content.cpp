/*
 * Finds assets by type and path across the built-in folders and the mounted packages. Each type
 * has a loader, and may have a second one, in tables that registration fills. A search walks the
 * packages in order and asks in each of them the first loader for a file, then for a part, and
 * then the second loader for the same. The packages keep what was loaded; this code holds only the
 * tables and the package lists.
 */
#include "engine/content/Content.h"

#include "engine/content/Files.h"

#include <cxxabi.h>

namespace {

struct TypeLoader {
    std::vector<std::string> extensions;
    AssetLoader load;
    Content::PartFinder findPart;
};

// Built at the first call, so registrations that run before main can use it in whatever order the
// globals start.
std::unordered_map<std::type_index, TypeLoader>& Loaders() {
    static std::unordered_map<std::type_index, TypeLoader> loaders; // filled before main begins
    return loaders;
}

std::unordered_map<std::type_index, TypeLoader>& SecondLoaders() {
    static std::unordered_map<std::type_index, TypeLoader> loaders;
    return loaders;
}

const TypeLoader* SecondLoaderOf(const std::type_info& type) {
    auto found = SecondLoaders().find(type);
    return found == SecondLoaders().end() ? nullptr : &found->second;
}

// Throws for a type without a first loader, even if it has a second. The demangled name comes from
// malloc, hence std::free.
const TypeLoader& LoaderOf(const std::type_info& type) {
    auto found = Loaders().find(type);
    if (found != Loaders().end()) return found->second;
    std::unique_ptr<char, void (*)(void*)> name(abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr), std::free);
    throw std::logic_error(std::string("no loader is registered for ") + (name ? name.get() : type.name()));
}

using Packages = std::vector<std::shared_ptr<ContentPackage>>;

// Both lists outlive the program: at its end, the graphics and sound that assets belong to are gone already.
Packages& Mounted() {
    static Packages& mounted = *new Packages; // the newest first
    return mounted;
}

const Packages& BuiltIn() {
    static std::vector<std::string> folders;
    static Packages& builtIn = *new Packages;
    // The new packages are complete before they replace the old ones, and folders is set last, so
    // a listing that throws changes nothing and is tried again at the next call.
    if (folders != Files::ContentFolders()) {
        Packages listed;
        for (const std::string& folder : Files::ContentFolders()) listed.push_back(ContentPackage::FromFolder(folder));
        builtIn = std::move(listed);
        folders = Files::ContentFolders();
    }
    return builtIn;
}

// In the order in which they are searched.
Packages AllPackages() {
    // A copy of the pointers, so that a loader may mount or unmount a package while a caller walks
    // the list.
    Packages all = BuiltIn();
    all.insert(all.end(), Mounted().begin(), Mounted().end());
    return all;
}

bool HasExtension(std::string_view path, std::string_view extension) {
    // Longer, not equal: a path that is nothing but an extension would have no name left to look
    // up.
    return path.size() > extension.size() &&
           strncasecmp(path.data() + path.size() - extension.size(), extension.data(), extension.size()) == 0;
}

// Besides those of files there are extensions that only tell the kind of an asset, however it is stored.
std::string_view WithoutExtension(const TypeLoader& loader, std::string_view path) {
    static const std::vector<std::string> ofKinds = {".asset", ".anim"};
    for (const std::vector<std::string>* extensions : {&loader.extensions, &ofKinds})
        for (const std::string& extension : *extensions)
            if (HasExtension(path, extension)) return path.substr(0, path.size() - extension.size());
    return path;
}

std::shared_ptr<Asset> FindPart(ContentPackage& package, const TypeLoader& loader, std::string_view path) {
    return loader.findPart ? loader.findPart(package, WithoutExtension(loader, path)) : nullptr;
}

// The file of a path that may lack its extension, or name another one of the type; empty when there is none.
std::string FindFile(const ContentPackage& package, const TypeLoader& loader, std::string_view path) {
    // A file with exactly this path wins. Otherwise the extensions are tried in their order: with
    // .ogg and .wav registered, Bell.wav is cut to Bell and finds Bell.ogg.
    for (const std::string& extension : loader.extensions)
        if (HasExtension(path, extension) && package.Contains(path)) return std::string(path);
    path = WithoutExtension(loader, path);
    for (const std::string& extension : loader.extensions)
        if (std::string file = std::string(path) + extension; package.Contains(file)) return file;
    return {};
}

} // namespace

std::shared_ptr<Asset> Content::LoadFrom(ContentPackage& package, const std::type_info& type, std::string_view path) {
    for (const TypeLoader* loader : {&LoaderOf(type), SecondLoaderOf(type)}) {
        if (!loader) break;
        std::string file = FindFile(package, *loader, path);
        // A file that is found ends the search in this package even if its loader gives none:
        // neither a part nor the second loader is asked then.
        if (!file.empty()) return package.Load(type, file, loader->load);
        if (auto part = FindPart(package, *loader, path)) return part;
    }
    return nullptr;
}

std::shared_ptr<Asset> Content::Load(const std::type_info& type, std::string_view path) {
    for (const auto& package : AllPackages())
        if (std::shared_ptr<Asset> asset = LoadFrom(*package, type, path)) return asset;
    return nullptr;
}

std::string Content::ReadBytes(std::string_view path) {
    for (const auto& package : AllPackages())
        if (package->Contains(path)) return package->Read(path);
    throw std::runtime_error("there is no " + std::string(path) + " in the content");
}

std::shared_ptr<Asset> Content::LoadBuiltIn(const std::type_info& type, std::string_view path) {
    for (const auto& package : BuiltIn())
        if (std::shared_ptr<Asset> asset = LoadFrom(*package, type, path)) return asset;
    return nullptr;
}

bool Content::ExistsIn(ContentPackage& package, const std::type_info& type, std::string_view path) {
    auto finds = [&](const TypeLoader* loader) {
        // A file counts without being loaded, so this can be true where Load gives none. Parts are
        // really looked up.
        return loader && (!FindFile(package, *loader, path).empty() || FindPart(package, *loader, path));
    };
    return finds(&LoaderOf(type)) || finds(SecondLoaderOf(type));
}

bool Content::Exists(const std::type_info& type, std::string_view path) {
    return std::ranges::any_of(AllPackages(), [&](const auto& package) { return ExistsIn(*package, type, path); });
}

std::vector<std::string> Content::Paths(const std::type_info& type) {
    // The set sorts the names and drops repeats, as when two folders hold the same path.
    std::set<std::string> paths;
    for (const auto& package : BuiltIn())
        for (const std::string& path : package->Paths())
            for (const std::string& extension : LoaderOf(type).extensions)
                if (HasExtension(path, extension)) paths.insert(path.substr(0, path.size() - extension.size()));
    return {paths.begin(), paths.end()};
}

void Content::Mount(std::shared_ptr<ContentPackage> package) {
    Mounted().insert(Mounted().begin(), std::move(package));
}

void Content::Unmount(const ContentPackage& package) {
    // Goes by identity, not by name: another package opened from the same file stays mounted.
    std::erase_if(Mounted(), [&](const auto& other) { return other.get() == &package; });
}

int Content::ReleaseUnused(std::string_view prefix) {
    // Inside one package, what a released asset held goes a round later. If A holds B, B holds C
    // and nobody else holds them, the rounds free 1, 1, 1 and 0, and the 0 ends the loop.
    int count = 0, released;
    do { // an asset that goes can be the last to hold others
        released = 0;
        for (const auto& package : AllPackages()) released += package->ReleaseUnused(prefix);
        count += released;
    } while (released);
    return count;
}

bool Content::RegisterLoader(const std::type_info& type, std::vector<std::string> extensions, Loader loader,
                             PartFinder findPart) {
    // A later registration for the same type replaces the earlier one.
    Loaders()[type] = {std::move(extensions), loader, findPart};
    return true;
}

bool Content::RegisterSecondLoader(const std::type_info& type, std::vector<std::string> extensions, Loader loader,
                                   PartFinder findPart) {
    SecondLoaders()[type] = {std::move(extensions), loader, findPart};
    return true;
}
