#pragma once

#include "engine/core/Action.h"
#include "engine/net/Http.h"
#include "engine/task/Task.h"

// Downloads one address (http or https) with a GET. The task ends after one of the two callbacks; a time-out of 0 or
// less sets no limit as long as something arrives.
namespace WebRequestUtility {

using ErrorCallback = Action<void(std::string error)>;
using ProgressCallback = Action<void(float progress)>; // 0 to 1
// Takes the answer as it arrives, before anybody knows whether it is whole; nothing of it is kept then. What this
// throws ends the request and is thrown by its task.
using PieceCallback = Action<void(std::string piece)>;

Task<> Request(std::string url, Action<void(HttpCall)> loadCallback, ErrorCallback errorCallback, float timeout,
               ProgressCallback progressCallback = {}, PieceCallback pieceCallback = {});
Task<> RequestText(std::string url, Action<void(std::string)> loadCallback, ErrorCallback errorCallback, float timeout,
                   ProgressCallback progressCallback = {}); // an empty text is an error
Task<> RequestBytes(std::string url, Action<void(std::string)> loadCallback, ErrorCallback errorCallback, float timeout,
                    ProgressCallback progressCallback = {});

} // namespace WebRequestUtility
