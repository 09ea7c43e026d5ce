/*
 * Passes wishes to wait on to the one LoadingUIController. Only IsLoading allows for a controller
 * that doesn't exist yet.
 */
#include "client/app/scenes/LoadingBlockUtility.h"

#include "client/app/scenes/LoadingUIController.h"

bool LoadingBlockUtility::IsLoading() {
    return LoadingUIController::Instance() && LoadingUIController::Instance()->IsLoading();
}

std::shared_ptr<LoadingItemInfo> LoadingBlockUtility::Loading(const Ref<SceneObject>& callObj,
                                                              LoadingItemInfo::Conditions conditions, float timeOut) {
    return callObj ? LoadingUIController::Instance()->Loading(callObj, std::move(conditions), timeOut) : nullptr;
}

void LoadingBlockUtility::StopLoading() { LoadingUIController::Instance()->StopLoading(/*timeOut=*/false); }

void LoadingBlockUtility::Clear(std::shared_ptr<LoadingItemInfo>& itemInfo, bool callOnStopLoading) {
    // This only marks the item as ended. The block drops at the controller's next check, if no
    // other item has to wait.
    if (itemInfo) itemInfo->Clear(callOnStopLoading);
    itemInfo = nullptr;
}
