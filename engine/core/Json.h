#pragma once

#include "engine/core/TypeInfo.h"

#include <string>
#include <string_view>

// Described records as JSON: base fields first, in order of declaration, exact names, enumerations as numbers, 64-bit
// integers exact. An absent list is written as [], an absent text as "". In reading, a missing or null member keeps the
// field's default and an unknown one is passed over; only the declared type is read.
namespace Json {

class Error : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

std::string Write(const TypeInfo& type, const void* value);
void Write(const TypeInfo& type, const void* value, std::string& out); // appends
void Read(const TypeInfo& type, std::string_view text, void* value);   // an Error says what and where

template <class T> std::string Write(const T& value) { return Write(TypeOf<T>(), &value); }
template <class T> T Read(std::string_view text) {
    T value{};
    Read(TypeOf<T>(), text, &value);
    return value;
}

} // namespace Json
