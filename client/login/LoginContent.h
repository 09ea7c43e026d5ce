#pragma once

#include "engine/core/Action.h"
#include "engine/task/Task.h"

// What a login downloads: the tables of the game, and then every package but the songs, which are fetched when they are
// played. What can't be had is a LoginError.
namespace LoginContent {

Task<> LoadTables();                            // an older version will do when the newest can't be fetched
std::vector<std::string> DownloadCheckBundle(); // the packages that are missing here
// The progress names the package that is coming (from 1), how many there are, and how much of it is here.
Task<> DownloadBundle(std::vector<std::string> downLoadBundleList,
                      Action<void(int, int, float, std::string)> progressCallback);

bool IsDeviceFull(const std::string& error); // whether that is why a file couldn't be written

} // namespace LoginContent
