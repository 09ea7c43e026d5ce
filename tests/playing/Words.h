#pragma once

#include <string>
#include <string_view>

// What is left of a script's line. Taking what isn't there is an error.
class Words {
public:
    explicit Words(std::string_view line);

    bool IsEmpty() const { return _rest.empty(); }
    bool Skip(std::string_view words); // takes them if they come next
    std::string Take();                // one word; blanks in quotation marks or brackets don't end it
    std::string TakeTarget();          // a word, or "X in Y"
    float TakeNumber();
    std::string TakeRest();

private:
    void Drop(size_t length);

    std::string _rest;
};
