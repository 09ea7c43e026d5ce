#pragma once

#include <string>
#include <string_view>
#include <utility>
#include <vector>

// Makes the package files that ContentPackage opens. The same content gives the same bytes, so that an unchanged
// package keeps its hash and is not downloaded again.
class PackageWriter {
public:
    void Add(std::string path, std::string bytes) { _files.emplace_back(std::move(path), std::move(bytes)); }
    std::string Finish() const; // the bytes of the package file

private:
    std::vector<std::pair<std::string, std::string>> _files;
};
