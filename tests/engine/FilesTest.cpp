/*
 * Checks how paths are joined and how files are written, listed and deleted, on real files below
 * the data folder. Joining either gives a path that stays in the folder or throws. Writing is
 * tried with several threads at once, then against a folder that is in the way.
 */
#include "engine/content/Files.h"

#include <gtest/gtest.h>
#include <thread>

namespace {

TEST(Files, JoinsAFolderAndAPartFromOutside) {
    struct Case {
        const char *folder, *part, *result; // no result: refused
    };
    // One leading slash is dropped. What is left of "//etc/passwd" still lies below "data", but
    // with an empty folder it would be an absolute path. Two dots are refused just as a whole
    // step, so "a..b" passes.
    for (const Case& c : std::initializer_list<Case>{
             {"data", "a/b.png", "data/a/b.png"},
             {"data/", "/a", "data/a"},
             {"data", "//etc/passwd", "data//etc/passwd"},
             {"", "a", "a"},
             {"", "//etc/passwd", nullptr},
             {"data", "a..b/...", "data/a..b/..."},
             {"data", "ดนตรี/เพลง 1.ogg", "data/ดนตรี/เพลง 1.ogg"},
             {"data", "..", nullptr},
             {"data", "/../a", nullptr},
             {"data", "a/../../b", nullptr},
             {"data", "a/..", nullptr},
             {"data", "a\\..\\b", nullptr},
             {"data", "C:/a", nullptr},
             {"data", "/c:a", nullptr},
             {"data", "a\nb", nullptr},
             {"data", "a\x7f", nullptr},
         }) {
        if (c.result)
            EXPECT_EQ(Files::Join(c.folder, c.part), c.result);
        else
            EXPECT_THROW(Files::Join(c.folder, c.part), std::runtime_error) << c.part;
    }
    // The length is given, since a plain C string would end at the zero.
    EXPECT_THROW(Files::Join("data", std::string_view("a\0b", 3)), std::runtime_error);
}

TEST(Files, ReplacesAFileAsAWhole) {
    std::string folder = Files::DataFolder() + "/new/folder", path = folder + "/file";
    EXPECT_EQ(Files::Read(path), std::nullopt);
    Files::Write(path, "old");

    // Whoever reads while others write sees one whole text.
    std::string texts[] = {std::string(300'000, 'a'), std::string(200'000, 'b')};
    Files::Write(path, texts[0]);
    std::vector<std::thread> writers;
    for (const std::string& text : texts)
        writers.emplace_back([&] {
            for (int i = 0; i < 20; ++i) Files::Write(path, text);
        });
    for (int i = 0; i < 200; ++i) {
        // A moment without the file would fail here too, as value() throws on an empty optional.
        std::string text = Files::Read(path).value();
        EXPECT_TRUE(text == texts[0] || text == texts[1]) << text.size();
    }
    for (std::thread& writer : writers) writer.join();
    EXPECT_EQ(Files::List(folder), std::vector<std::string>{"file"}) << "nothing is left over";

    Files::Write(folder + "/taken/file", "x");
    // A folder has this name, so the new file cannot take its place.
    EXPECT_THROW(Files::Write(folder + "/taken", "y"), std::runtime_error);
    EXPECT_EQ(Files::List(folder), (std::vector<std::string>{"file", "taken"})) << "nor after a failure";
    EXPECT_EQ(Files::Size(path), Files::Read(path)->size());

    Files::Delete(folder);
    // Deleting what is already gone is no error.
    Files::Delete(folder);
    EXPECT_FALSE(Files::Exists(path));
}

} // namespace
