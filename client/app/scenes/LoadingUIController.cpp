/*
 * Collects the reasons to wait and shows one block for all of them. Loading adds an item and
 * checks at once, so a condition that holds already can end the block within the same call; after
 * that, Update checks in every frame. Items leave the list together, when none has to wait any
 * longer.
 */
#include "client/app/scenes/LoadingUIController.h"

#include "client/app/GameManager.h"
#include "client/app/scenes/SceneBase.h"
#include "engine/animation/SkeletonGraphic.h"
#include "engine/core/Clock.h"

DESCRIBE(LoadingUIController, _uiObject, _shade, _spinner)

void LoadingUIController::OnAwake() { _uiObject->SetActive(false); }

std::shared_ptr<LoadingItemInfo> LoadingUIController::Loading(const Ref<SceneObject>& callObject,
                                                              LoadingItemInfo::Conditions conditions, float timeOut) {
    if (!callObject) return nullptr;
    // One limit serves the whole block, and the latest request that has one sets it: 10 seconds
    // asked for at 100 end at 110, but 5 more asked for at 102 end everything after 107.
    if (timeOut > 0) _timeOut = Clock::RealTime() + timeOut;
    auto item = std::make_shared<LoadingItemInfo>(callObject, std::move(conditions));
    _callObjectList.push_back(item);
    if (!std::exchange(_isLoading, true)) {
        _uiObject->SetActive(true);
        if (_spinner) _spinner->SetAnimation("01", /*isLooping=*/true);
        onStartLoading();
    }
    Check();
    return item;
}

void LoadingUIController::Update() {
    DontDestroyOnLoadObject::Update();
    if (_isLoading) Check();
    if (_shade) _shade->SetActive(!GameManager::SceneCtr().IsLoadingScene());
}

void LoadingUIController::Check() {
    bool mustWait = false;
    // Works on a copy, since a condition may itself change the list. An item that once needn't
    // wait stays ended, even if its condition fails later.
    for (const auto& item : std::vector(_callObjectList)) mustWait |= item->_isRunning = item->MustWait();
    const Ref<SceneBase> scene = SceneBase::Current();
    if (!mustWait || (scene && scene->IsUndisturbed()))
        StopLoading(/*timeOut=*/false);
    else if (_timeOut > 0 && Clock::RealTime() > _timeOut)
        StopLoading(/*timeOut=*/true);
}

void LoadingUIController::StopLoading(bool timeOut) {
    // Taken out before any callback runs, so a callback that stops the loading again can't make
    // the others run twice.
    std::vector<std::shared_ptr<LoadingItemInfo>> ended = std::exchange(_callObjectList, {});
    _timeOut = 0;
    _uiObject->SetActive(false);
    if (std::exchange(_isLoading, false)) onStopLoading();
    for (const auto& item : ended) { // what they raise now shows a new block
        item->_isRunning = false;
        if (!timeOut && item->_callObject) Errors::Guard("a loading callback", [&] { item->_onStopLoading(); });
    }
}
