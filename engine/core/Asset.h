#pragma once

#include <memory>
#include <string>

// The base of everything that is loaded by path and shared: textures, sprites, sounds, fonts, object templates, clips.
// Whoever uses one holds a Shared<T>.
class Asset {
public:
    virtual ~Asset() = default;
    const std::string& Path() const { return _path; }
    void SetPath(std::string path) { _path = std::move(path); }

private:
    std::string _path;
};

template <class T> using Shared = std::shared_ptr<T>;
