#include "engine/content/Files.h"

#include <filesystem>
#include <gtest/gtest.h>
#include <regex>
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
Names Between(const std::string& code, std::string_view begin, std::string_view end) {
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
            for (std::string definition : Between(code, "enum class ", ";")) {
                std::ranges::replace(definition, '{', ',');
                defined.insert(NamesIn(definition.substr(0, definition.find('}'))));
            }
            for (const std::string& list : Between(code, "DESCRIBE_ENUM(", ")")) {
                const size_t scope = list.rfind("::");
                described.insert(NamesIn(scope == list.npos ? list : list.substr(scope + 2)));
            }
        }
    ASSERT_FALSE(described.empty());
    for (const Names& names : described)
        EXPECT_TRUE(defined.contains(names)) << "DESCRIBE_ENUM(" << names.front() << ") differs from the enumeration";
}

void ReplaceAll(std::string& text, const std::regex& innermost, const char* by) {
    while (std::regex_search(text, innermost)) text = std::regex_replace(text, innermost, by);
}

// "std::map<int, int> A, B{1, 2};" has A and B. What has parentheses is a method.
Names FieldsIn(std::string record) {
    static const std::regex braces("\\{[^{}]*\\}"), arguments("<[^<>]*>"),
        noField("\\(|^\\s*(static|using|enum|struct|friend)\\s");
    ReplaceAll(record, braces, ";");
    ReplaceAll(record, arguments, "");
    Names fields;
    std::istringstream statements(record);
    for (std::string statement; std::getline(statements, statement, ';');) {
        if (std::regex_search(statement, noField)) continue;
        std::istringstream parts(statement);
        for (std::string part, word; std::getline(parts, part, ',');) {
            std::istringstream words(part.substr(0, part.find('=')));
            while (words >> word) {
            }
            if (!word.empty()) fields.push_back(word);
        }
    }
    return fields;
}

// A field that is missing would never travel, and both sides would go on with its default.
TEST(RecordDescriptions, NameAllFieldsOfAMessage) {
    std::map<std::string, std::set<std::string>> described; // by record
    std::vector<std::string> records;
    for (const auto& entry : std::filesystem::directory_iterator("protocol")) {
        const std::string code = CodeOf(entry.path());
        std::ranges::copy(Between(code, "RECORD(", "\n};"), std::back_inserter(records));
        const std::regex word("\\w+");
        for (const std::string& list : Between(code, "\nDESCRIBE(", ")\n")) {
            const std::vector<std::string> words(std::sregex_token_iterator(list.begin(), list.end(), word), {});
            described[words.front()] = {words.begin(), words.end()};
        }
    }
    ASSERT_GT(records.size(), 900);
    for (const std::string& record : records) {
        const std::string name = record.substr(0, record.find_first_of(",)"));
        for (const std::string& field : FieldsIn(record.substr(record.find(')') + 1)))
            EXPECT_TRUE(described[name].contains(field)) << "DESCRIBE(" << name << ") leaves out " << field
                                                         << ": one that stays here is (" << field << ", NotStored)";
    }
}

} // namespace
