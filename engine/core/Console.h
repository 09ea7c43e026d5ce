#pragma once

#include <string>
#include <string_view>

namespace Console {

// For the terminal: servers and players could otherwise steer it with what they send.
std::string Plain(std::string_view text);

} // namespace Console
