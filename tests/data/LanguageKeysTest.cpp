/*
 * Searches the program's own sources and templates for text keys and looks each one found up in
 * the language tables. CollectKeys applies a regular expression to the files of a folder and hands
 * its first group to a callback, which holds the expectation and counts the calls. The last test
 * works the other way round: it reads the sources of the table itself and compares them with the
 * joined table. A new way of naming a key in code is noticed only once a pattern here matches it.
 */
#include "client/data/CSVTable.h"
#include "client/data/tables/TextTables.h"
#include "engine/content/Content.h"
#include "engine/content/Files.h"

#include <filesystem>
#include <gtest/gtest.h>
#include <regex>
#include <sstream>

namespace {

using Texts = CSVDictionary<std::string, LanguageCSVData>;

Texts ReadTexts(const std::string& folder) {
    return Texts(Content::ReadBytes(folder + "TableData/Common/Language.csv"));
}

void CollectKeys(const std::string& folder, const std::string& extension, const std::regex& use,
                 const std::function<void(const std::string& file, const std::string& key)>& add) {
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
        // The extension is compared with its dot, and this also passes over directories, which
        // could not be read as text.
        if (entry.path().extension() != extension) continue;
        std::string text = Files::Read(entry.path()).value();
        // The iterators point into the text, so it has to stay in a variable of its own while they
        // run.
        for (std::sregex_iterator found(text.begin(), text.end(), use), end; found != end; ++found)
            add(entry.path(), (*found)[1]);
    }
}

// Whatever the code and the templates say by key is a text. What can show before the tables are downloaded is built in.
TEST(LanguageKeys, AllHaveATextWhenTheyAreNeeded) {
    Texts builtIn = ReadTexts(""), downloaded = ReadTexts("packages/");
    int count = 0;
    auto check = [&](const std::string& file, const std::string& key) {
        // The folders are recognised within the path, so a file found under "/../client/login/"
        // counts as early and its keys must be built in. For a later file either table will do.
        bool isEarly = std::regex_search(
            file,
            std::regex(
                "/client/(base|storage|app|login|net|ui)/|/content/(Scene/(Logo|Title|Loading)\\.|Popup/Login/)"));
        EXPECT_TRUE(builtIn.Contains(key) || (!isEarly && downloaded.Contains(key))) << file << ": " << key;
        ++count;
    };
    CollectKeys(Files::ContentFolder() + "/../client", ".cpp",
                std::regex("GetDescription(?:Format)?\\(\\s*\"([^\"]+)\""), check);
    // Takes keys handed to ShowRefusal or standing second in braces, as Room_Full in {Code::Full,
    // "Room_Full"}. The underscore is required, so other words in such places aren't taken for
    // keys.
    CollectKeys(Files::ContentFolder() + "/../client", ".cpp",
                std::regex("(?:ShowRefusal\\(|\\{[\\w:]+, )\"(\\w+_\\w+)\"[)}]"), check);
    CollectKeys(Files::ContentFolder(), ".xml", std::regex("_language=\"([^\"]+)\""), check);
    // Without any match the checks above would pass without having looked at anything.
    EXPECT_GT(count, 0);
}

// The engine tells of the network in sentences, which are keys as well.
TEST(LanguageKeys, HaveATextForAllThatTheNetworkSays) {
    const Texts builtIn = ReadTexts("");
    int count = 0;
    auto check = [&](const std::string& file, const std::string& key) {
        EXPECT_TRUE(builtIn.Contains(key)) << file << ": " << key;
        ++count;
    };
    // A sentence ends at a colon or at the closing quote, so "The server is gone: " asks for the
    // key "The server is gone".
    CollectKeys(Files::ContentFolder() + "/../engine/net", ".cpp", std::regex("\"(The [^\":]+)"), check);
    EXPECT_GT(count, 0);
}

// The build joins the sources line by line.
TEST(LanguageKeys, StandOnceInSourcesWithTheSameColumns) {
    std::map<std::string, std::string> fileOfKey;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(Files::ContentFolder() + "/Texts")) {
        if (entry.is_directory()) continue;
        std::string text = Files::Read(entry.path()).value();
        constexpr std::string_view columns = "Key,Korean,English,Thai\nstring,string,string,string\n";
        ASSERT_TRUE(text.starts_with(columns)) << entry.path();
        std::istringstream rows(text.substr(columns.size()));
        for (std::string row; std::getline(rows, row);) {
            // The key is what stands before the first comma. For a key seen before, emplace keeps
            // the earlier file, so the message can name both.
            auto [first, isNew] = fileOfKey.emplace(row.substr(0, row.find(',')), entry.path());
            EXPECT_TRUE(isNew) << first->first << " stands in " << first->second << " and in " << entry.path();
        }
    }
    // Equal counts show that the joined table is neither missing rows of the sources nor holding
    // others.
    EXPECT_EQ(std::ssize(fileOfKey), ReadTexts("packages/").Count());
}

} // namespace
