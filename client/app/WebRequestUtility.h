#pragma once

#include "engine/core/Action.h"
#include "engine/net/Http.h"
#include "engine/task/Task.h"

// Downloads one address (http or https) with a GET. The task ends after one of the two callbacks; a time-out of 0 or
// less sets no limit.
namespace WebRequestUtility {

using ErrorCallback = Action<void(std::string error)>;
using ProgressCallback = Action<void(float progress)>; // 0 to 1

Task<> Request(std::string url, Action<void(HttpCall)> loadCallback, ErrorCallback errorCallback, float timeout,
               ProgressCallback progressCallback = {});
Task<> RequestText(std::string url, Action<void(std::string)> loadCallback, ErrorCallback errorCallback, float timeout,
                   ProgressCallback progressCallback = {}); // an empty text is an error
Task<> RequestBytes(std::string url, Action<void(std::string)> loadCallback, ErrorCallback errorCallback, float timeout,
                    ProgressCallback progressCallback = {});

} // namespace WebRequestUtility
