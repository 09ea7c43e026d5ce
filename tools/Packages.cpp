// kivendo-packages RESULT LIST FOLDER…
// Makes what players download. The files of all folders together are put into the packages that the list names, for the
// meaning of its lines see there. Beside the packages lie their manifest, which is named like the folder of the result,
// and the list of their sizes. Files that lie in no folder are copied to the parent of the result.
#include "client/storage/packages/AssetBundleUtility.h"
#include "engine/content/ContentHash.h"
#include "engine/content/Files.h"
#include "engine/content/PackageWriter.h"

#include <cstdio>
#include <filesystem>
#include <sstream>

namespace fs = std::filesystem;

namespace {

std::vector<std::string> ReadList(const std::string& path) {
    std::vector<std::string> packages;
    std::istringstream list(Files::Read(path).value());
    for (std::string line; std::getline(list, line);)
        if (line.starts_with("    ")) packages.push_back(line.substr(4));
    return packages;
}

// The beginning of the path that the line of the list names; none when it names another package.
std::string FindName(const fs::path& file, const fs::path& listed) {
    fs::path name, whole = file.parent_path() / file.stem();
    auto part = whole.begin();
    for (const fs::path& wanted : listed) {
        if (part == whole.end() || (wanted != "*" && wanted != *part)) return "";
        name /= *part++;
    }
    return name.generic_string();
}

std::string FileName(const std::string& package) {
    std::string name;
    for (char c : package) {
        if (!std::isalnum(static_cast<unsigned char>(c)) && !std::strchr("/_-", c))
            throw std::runtime_error("the package \"" + package +
                                     "\" has more than letters, digits, \"_\" and \"-\" in its name");
        name += static_cast<char>(std::tolower(c));
    }
    return name + AssetBundleUtility::Bundle_Extension;
}

bool IsSourceOfAtlas(const fs::path& file) { return file.extension() == ".svg" || file.filename() == "Atlas.txt"; }

class Packages {
public:
    Packages(fs::path result, std::vector<std::string> list) : _result(std::move(result)), _list(std::move(list)) {}

    void Add(const fs::path& folder) {
        if (!fs::exists(folder)) return;
        for (const fs::directory_entry& entry : fs::recursive_directory_iterator(folder))
            if (entry.is_regular_file() && !IsSourceOfAtlas(entry.path()))
                Add(entry.path().lexically_relative(folder), entry.path());
    }

    void Write() const {
        std::string manifest, sizes;
        for (const auto& [place, files] : _packages) {
            PackageWriter writer;
            for (const auto& [path, source] : files) writer.Add(path, Files::Read(source).value());
            std::string name = FileName(place.second), bytes = writer.Finish();
            Files::Write((_result / name).string(), bytes);

            ContentHash hash;
            hash.Add(bytes);
            manifest += "        <Item key=\"" + name + "\">" + hash.Finish() + "</Item>\n";
            sizes += (sizes.empty() ? "" : ",\n") + ("{\"_bundlePath\":\"" + name) +
                     "\",\"_bundleSize\":" + std::to_string(bytes.size()) + "}";
        }
        Files::Write((_result / "bundlefileInfo.data").string(), "{\"_bundleFileinfoList\":[\n" + sizes + "\n]}\n");
        PackageWriter writer;
        writer.Add("AssetBundleManifest.xml",
                   "<AssetBundleManifest>\n    <packages>\n" + manifest + "    </packages>\n</AssetBundleManifest>\n");
        Files::Write((_result / _result.filename()).string(), writer.Finish());
    }

private:
    void Add(const fs::path& path, const fs::path& source) {
        for (size_t i = 0; i < _list.size(); ++i)
            if (std::string name = FindName(path, _list[i]); !name.empty()) {
                _packages[{i, name}].emplace(path.generic_string(), source.string());
                return;
            }
        if (path.has_parent_path()) throw std::runtime_error(source.string() + " belongs to no package of the list");
        Files::Write((_result.parent_path() / path).string(), Files::Read(source.string()).value());
    }

    fs::path _result;
    std::vector<std::string> _list;
    using Place = std::pair<size_t, std::string>; // in the list, and among those that the same line names
    std::map<Place, std::map<std::string, std::string>> _packages; // paths, and where the files are
};

} // namespace

int main(int count, char** arguments) try {
    if (count < 4) throw std::runtime_error("usage: kivendo-packages RESULT LIST FOLDER…");
    Packages packages(arguments[1], ReadList(arguments[2]));
    for (int i = 3; i < count; ++i) packages.Add(arguments[i]);
    Files::Delete(arguments[1]);
    packages.Write();
} catch (const std::exception& error) {
    std::fprintf(stderr, "%s\n", error.what());
    return 1;
}
