#pragma once

#include "engine/core/Format.h"

// Spare: no screen uses it yet.
// Puts a path together. Nothing is escaped, so no text of a player belongs into it.
//
//     NetHttpPath("/api/").AddPath("mail").AddQuery("ids", std::vector{2, 3}).GetPath()   // /api/mail?ids=2,3
class NetHttpPath {
public:
    explicit NetHttpPath(std::string basePath);

    template <class T> NetHttpPath& AddPath(const T& value) {
        _addPath += "/" + ToText(value);
        return *this;
    }
    template <class T> NetHttpPath& AddQuery(const std::string& key, const T& value) {
        _addQuery += (_addQuery.empty() ? "?" : "&") + key + "=" + ToText(value);
        return *this;
    }
    std::string GetPath() const { return _basePath + _addPath + _addQuery; }

private:
    template <class T> static std::string ToText(const T& value) { return Format("{0}", value); }
    template <class T> static std::string ToText(const std::vector<T>& values) {
        std::string text;
        for (size_t i = 0; i < values.size(); ++i) text += (i ? "," : "") + ToText(values[i]);
        return text;
    }

    std::string _basePath, _addPath, _addQuery;
};
