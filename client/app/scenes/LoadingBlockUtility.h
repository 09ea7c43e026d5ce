#pragma once

#include "client/app/scenes/LoadingItemInfo.h"

// Lets the player wait. A request does that itself, and a task keeps a LoadingBlock.
//
//     LoadingBlockUtility::Loading(&GetObject(), {[this] { return _picture->IsLoaded(); }});
namespace LoadingBlockUtility {

bool IsLoading();
// Until all conditions hold or the object that waits is gone. None, and no block, without an object.
std::shared_ptr<LoadingItemInfo> Loading(const Ref<SceneObject>& callObj, LoadingItemInfo::Conditions conditions,
                                         float timeOut = -1); // seconds of real time; 0 or less sets no limit
void StopLoading();                                           // for everybody
// Ends one reason early and forgets it.
void Clear(std::shared_ptr<LoadingItemInfo>& itemInfo, bool callOnStopLoading);

} // namespace LoadingBlockUtility
