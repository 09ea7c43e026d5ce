#pragma once

#include <set>
#include <string>
#include <string_view>

// Words by which the parts of a figure fit themselves to it and to each other: "M", "Fine", "boots".
class Tags {
public:
    Tags() = default;
    explicit Tags(std::string_view words); // with blanks between them

    size_t Count() const { return _words.size(); }
    bool HasAll(const Tags& others) const;

private:
    std::set<std::string> _words;
};
