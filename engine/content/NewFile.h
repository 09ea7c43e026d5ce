#pragma once

#include <string>
#include <string_view>

// A file that is written piece by piece and then takes its place as a whole: until then whatever lies there stays, and
// nothing remains of one that never gets so far. It can be used on any one thread at a time.
class NewFile {
public:
    // The folder is on the same disk as its place, and made when missing.
    explicit NewFile(const std::string& folder, bool isPrivate = false);
    ~NewFile();
    NewFile(const NewFile&) = delete;

    void Write(std::string_view bytes);
    void MoveTo(const std::string& path); // once; makes missing folders

    // Those of programs that were killed, in the folder and all below it. What somebody still writes stays.
    static void RemoveLeftovers(const std::string& folder);

private:
    std::string _path; // empty when it has moved
    int _file;
};
