/*
 * Sends good icons from a start point by way of a random middle point to an end point. The icons
 * are made once in Wake and used again, so a call starts at most as many as are idle. The caller's
 * event goes along with the first icon.
 */
#include "client/stages/broadcast/show/game/StageGoodIconUI.h"

#include "engine/core/Random.h"

DESCRIBE(StageGoodIconUI, _uiGroup, _spawnGoodIconCount, _spawnGoodIconObject, _spawnGoodIconParentTransform,
         _startPoint, _endPoint, _midPoints, _spawnDelayTime, _moveDurationTime, _moveEaseType, _lightEffectTime,
         _bombEffectTime, _iconLocalScale)

void StageGoodIconUI::Wake() {
    Base::Wake();
    _uiGroup->SetActive(false);
    _spawnGoodIconObject->GetObject().SetActive(false);
    for (int i = 0; i < _spawnGoodIconCount; ++i)
        _goodIconUIList.push_back(Instantiate(_spawnGoodIconObject, _spawnGoodIconParentTransform.Get()));
}

void StageGoodIconUI::SetActiveUI(bool isOn) { _uiGroup->SetActive(isOn); }

void StageGoodIconUI::PlayGoodIconUI(int iconCount, Action<void()> directionAfterEvent) {
    int started = 0;
    for (const Ref<LikeIconUI>& icon : _goodIconUIList) {
        if (started == iconCount) return;
        // An icon still in flight is passed over and doesn't count as started.
        if (icon->IsPlaying()) continue;
        // Delays follow the icons started: with 0.1 seconds they are 0, 0.1 and 0.2, without gaps
        // for busy ones.
        const LikeFlight flight{.StartPos = _startPoint->Position(),
                                .MidPos = Random::Pick(_midPoints)->Position(),
                                .EndPos = _endPoint->Position(),
                                .Size = _iconLocalScale,
                                .MoveDurationTime = _moveDurationTime,
                                .MoveEaseType = _moveEaseType,
                                .Delay = _spawnDelayTime * static_cast<float>(started),
                                .LightEffectTime = _lightEffectTime,
                                .BombEffectTime = _bombEffectTime};
        // Only one icon carries the event; otherwise ten icons would add the same points ten
        // times.
        icon->PlayGoodIconAni(flight, started == 0 ? directionAfterEvent : nullptr, {});
        ++started;
    }
}
