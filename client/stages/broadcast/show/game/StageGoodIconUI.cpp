#include "client/stages/broadcast/show/game/StageGoodIconUI.h"

#include "engine/core/Random.h"

DESCRIBE(StageGoodIconUI, _uiGroup, _spawnGoodIconCount, _spawnGoodIconObject, _spawnGoodIconParentTransform,
         _startPoint, _endPoint, _midPoints, _spawnDelayTime, (_flight, Embedded), _iconLocalScale)

void StageGoodIconUI::Wake() {
    Base::Wake();
    _uiGroup->SetActive(false);
    _spawnGoodIconObject->GetObject().SetActive(false);
    for (int i = 0; i < _spawnGoodIconCount; ++i) {
        Ref<GoodIconUI> icon = Instantiate(_spawnGoodIconObject, _spawnGoodIconParentTransform.Get());
        icon->GetTransform().SetLocalPosition({});
        icon->GetTransform().SetLocalScale(_iconLocalScale);
        icon->Clear();
        _goodIconUIList.push_back(icon);
    }
}

void StageGoodIconUI::SetActiveUI(bool isOn) { _uiGroup->SetActive(isOn); }

void StageGoodIconUI::PlayGoodIconUI(int iconCount, Action<void()> directionAfterEvent) {
    int started = 0;
    for (const Ref<GoodIconUI>& icon : _goodIconUIList) {
        if (started == iconCount) return;
        if (icon->IsPlaying()) continue;
        const Ref<Transform>& mid = Random::Pick(_midPoints);
        icon->PlayGoodIconAni(_startPoint->LocalPosition().XY(), mid->LocalPosition().XY(),
                              _endPoint->LocalPosition().XY(), _spawnDelayTime * static_cast<float>(started), _flight,
                              started == 0 ? directionAfterEvent : nullptr);
        ++started;
    }
}
