#include "engine/content/Files.h"

#include <filesystem>
#include <gtest/gtest.h>
#include <sstream>

namespace {

using Names = std::vector<std::string>;

std::string CodeOf(const std::string& path) {
    std::istringstream text(Files::Read(path).value());
    std::string code;
    for (std::string line; std::getline(text, line);)
        if (!line.starts_with('#')) code += line.substr(0, line.find("//")) + "\n";
    return code;
}

// The first word of each entry of a list: "A, B = 2," gives A and B.
Names NamesIn(const std::string& list) {
    Names names;
    std::istringstream entries(list);
    for (std::string entry, name; std::getline(entries, entry, ',');)
        if (std::istringstream(entry) >> name) names.push_back(name);
    return names;
}

// What stands between each `begin` and the next `end`.
Names Between(const std::string& code, std::string_view begin, char end) {
    Names found;
    for (size_t at = code.find(begin); at != code.npos; at = code.find(begin, at)) {
        at += begin.size();
        found.push_back(code.substr(at, code.find(end, at) - at));
    }
    return found;
}

// The compiler notices a name too many in DESCRIBE_ENUM, but not one that is missing, which no table could then use.
TEST(EnumDescriptions, NameAllThatTheirEnumerationHas) {
    std::set<Names> defined, described; // each begins with the enumeration's own name
    for (const char* folder : {"engine", "protocol", "client", "server"})
        for (const auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
            if (!entry.is_regular_file()) continue;
            const std::string code = CodeOf(entry.path());
            for (std::string definition : Between(code, "enum class ", ';')) {
                std::ranges::replace(definition, '{', ',');
                defined.insert(NamesIn(definition.substr(0, definition.find('}'))));
            }
            for (const std::string& list : Between(code, "DESCRIBE_ENUM(", ')')) {
                const size_t scope = list.rfind("::");
                described.insert(NamesIn(scope == list.npos ? list : list.substr(scope + 2)));
            }
        }
    ASSERT_FALSE(described.empty());
    for (const Names& names : described)
        EXPECT_TRUE(defined.contains(names)) << "DESCRIBE_ENUM(" << names.front() << ") differs from the enumeration";
}

} // namespace
