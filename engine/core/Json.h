#pragma once

#include "engine/core/TypeInfo.h"

#include <optional>
#include <string>
#include <string_view>

// Described records as JSON: base fields first, in order of declaration, exact names, enumerations as numbers, 64-bit
// integers exact. An absent list is written as [], an absent text as "".
//
//     World world = Json::Read<World>(text);                             // a Json::Error says what is wrong, and where
//     if (auto extra = Json::TryRead<CoupleReward>(reward.ExtData)) …    // a text in a field: a bad one costs only
//     itself
//
// A missing or null member keeps the field's default and an unknown one is passed over; only the declared type is read.
// A value of the wrong kind, or a number that doesn't fit its field, makes the whole text unreadable.
namespace Json {

class Error : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

std::string Write(const TypeInfo& type, const void* value);
void Write(const TypeInfo& type, const void* value, std::string& out); // appends
void Read(const TypeInfo& type, std::string_view text, void* value);   // after an Error the value is half read
std::string Indented(std::string_view written);                        // what Write gives, for a file that people edit

template <class T> std::string Write(const T& value) { return Write(TypeOf<T>(), &value); }
template <class T> T Read(std::string_view text) {
    T value{};
    Read(TypeOf<T>(), text, &value);
    return value;
}
template <class T> std::optional<T> TryRead(std::string_view text) {
    try {
        return Read<T>(text);
    } catch (const Error&) {
        return std::nullopt;
    }
}

} // namespace Json
