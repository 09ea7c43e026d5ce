#pragma once

#include <type_traits>

// A result travels as a number; the code knows it by name. What any request can get is a ResultCode (Enums.h). What
// only one answer has is an enumeration just above that answer's record, and begins with its success:
//
//     enum class CurrentAvatarResult : int { Success, NoAvatar = 2 };
//
//     Require(hasAvatar, CurrentAvatarResult::NoAvatar);                       // the server
//     void RecvCurrentAvatar(CurrentAvatarResult result, const …Res& data);    // the service
//     if (IsResult(result, CurrentAvatarResult::NoAvatar)) …                   // a screen, which is told the number
template <class T>
concept ResultName = std::is_enum_v<T> && (std::is_same_v<std::underlying_type_t<T>, int>);

constexpr int ResultNumber(ResultName auto name) { return static_cast<int>(name); }
constexpr bool IsResult(int result, ResultName auto name) { return result == ResultNumber(name); }
constexpr bool Succeeded(int result) { return result == 0; }
