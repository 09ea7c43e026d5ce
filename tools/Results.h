#pragma once

#include <filesystem>
#include <fstream>
#include <set>
#include <stdexcept>
#include <string>

// The files that a program makes below a folder, and their list. What the last list has and this one hasn't goes.
class Results {
public:
    Results(std::filesystem::path folder, std::filesystem::path list)
        : _folder(std::move(folder)), _list(std::move(list)) {}

    // Where to write a file. Its folder is there.
    std::string Add(const std::filesystem::path& file) {
        std::filesystem::path place = _folder / file;
        std::filesystem::create_directories(place.parent_path());
        return *_files.insert(place.string()).first;
    }
    void Write(const std::filesystem::path& file, const std::string& bytes) { Put(Add(file), bytes); }

    void Finish() {
        std::ifstream old(_list);
        for (std::string file; std::getline(old, file);)
            if (!_files.contains(file)) std::filesystem::remove(file);
        std::string lines;
        for (const std::string& file : _files) lines += file + '\n';
        std::filesystem::create_directories(std::filesystem::absolute(_list).parent_path());
        Put(_list, lines);
    }

private:
    static void Put(const std::filesystem::path& file, const std::string& bytes) {
        if (!(std::ofstream(file, std::ios::binary) << bytes).flush())
            throw std::runtime_error(file.string() + ": can't be written");
    }

    std::filesystem::path _folder, _list;
    std::set<std::string> _files;
};
