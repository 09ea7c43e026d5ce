#pragma once

#include <functional>
#include <string>

// Called with the path of every file that becomes an asset: for tests of what a game loads, and when.
extern std::function<void(const std::string& path)> onAssetLoad;
