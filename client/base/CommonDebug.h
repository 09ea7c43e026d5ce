#pragma once

#include "engine/core/Format.h"

// Lines on the developer's console, each with the time.
namespace CommonDebug {

void Log(std::string_view text);
void LogWarning(std::string_view text);
template <class... T> void Logf(std::string_view pattern, const T&... values) { Log(Format(pattern, values...)); }

} // namespace CommonDebug
