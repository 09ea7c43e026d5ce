#pragma once

#include <string>

namespace WebPageUtility {

void Open(const std::string& address); // in the phone's browser; without one the player reads where the page is

} // namespace WebPageUtility
