/*
 * Reads the quoted includes of four source folders, relative to the working directory, and holds
 * them against a layering of those folders. ReadIncludes maps each file to its headers in their
 * order. The first test compares the floors at both ends of an include and keeps stores from
 * including components; the second needs that order, for it looks at the first header.
 */
#include "engine/content/Files.h"

#include <filesystem>
#include <gtest/gtest.h>
#include <sstream>

namespace {

// The floors of docs/client.md. The first line that fits counts.
int FloorOf(std::string_view path) {
    // "client/" has to come last: it is a prefix of the other client entries, which would
    // otherwise all get 5.
    static constexpr std::pair<std::string_view, int> floors[] = {
        {"engine/", 0},    {"protocol/", 1},   {"client/base/", 2}, {"client/storage/", 3}, {"client/app/", 4},
        {"client/ui/", 4}, {"client/net/", 4}, {"client/data/", 4}, {"client/boot/", 6},    {"client/", 5}};
    for (auto [folder, floor] : floors)
        if (path.starts_with(folder)) return floor;
    // What no entry fits, such as server/, stands above the rest: it may include everything, but
    // no lower floor may include it.
    return 7;
}

using Includes = std::map<std::string, std::vector<std::string>>;

Includes ReadIncludes() {
    constexpr std::string_view directive = "#include \"";
    // A file without a quoted include gets no entry, so no list in here is empty and
    // headers.front() below has something to return.
    Includes includes;
    for (const char* folder : {"engine", "protocol", "client", "server"})
        for (const auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
            std::istringstream text(Files::Read(entry.path()).value_or(""));
            for (std::string line; std::getline(text, line);)
                if (line.starts_with(directive))
                    includes[entry.path()].push_back(
                        line.substr(directive.size(), line.find('"', directive.size()) - directive.size()));
        }
    return includes;
}

// A screen is whatever is a component.
bool IsScreen(const std::string& header) {
    return header.starts_with("client/") && Files::Read(header).value().find("COMPONENT(") != std::string::npos;
}

// By its name, or since boot/ lists it among the features' stores.
bool IsStore(const std::string& file, const Includes& includes) {
    std::string header = std::filesystem::path(file).replace_extension(".h");
    return file.find("NetData.") != std::string::npos ||
           (FloorOf(file) == FloorOf("client/") && std::ranges::count(includes.at("client/boot/Stores.cpp"), header));
}

TEST(Floors, NoIncludeGoesUpAndNoStoreKnowsAScreen) {
    Includes includes = ReadIncludes();
    // IsStore looks this key up with at(), which would throw if it were absent.
    ASSERT_TRUE(includes.contains("client/boot/Stores.cpp"));
    for (const auto& [file, headers] : includes) {
        bool isStore = IsStore(file, includes);
        for (const std::string& header : headers) {
            EXPECT_LE(FloorOf(header), FloorOf(file)) << file << " includes " << header;
            EXPECT_FALSE(isStore && IsScreen(header)) << file << " includes " << header;
        }
    }
}

// So the compiler sees whether the header needs another one. Those without a .cpp file get one in CMakeLists.txt.
TEST(Includes, EachFileBeginsWithItsOwnHeader) {
    for (const auto& [file, headers] : ReadIncludes()) {
        const std::string own = std::filesystem::path(file).replace_extension(".h");
        if (file != own && std::filesystem::exists(own)) EXPECT_EQ(headers.front(), own) << file;
    }
}

} // namespace
