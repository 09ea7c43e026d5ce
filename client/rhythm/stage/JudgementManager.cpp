/*
 * Keeps a pool of grade displays for each grade. Showing one takes it from its pool, which moves
 * it below the open parent and switches it on; after its own running time it is released, moved
 * back and switched off. Several presses can thus show at the same time.
 */
#include "client/rhythm/stage/JudgementManager.h"

#include "client/rhythm/stage/JudgementUI.h"
#include "engine/tween/Tween.h"

DESCRIBE(JudgementManager, _baseJudgementUIObject, _defaultCreateCount, _openParent, _closeParent)

void JudgementManager::Wake() {
    CommonBehaviour::Wake();
    for (size_t i = 0; i < _baseJudgementUIObject.size(); ++i) {
        // The position in the list is the grade's number, so the originals must stand in the order
        // of the enum.
        ObjectPool<JudgementUI>& pool = _judgementObjectPool[static_cast<Judgement>(i)];
        pool.InitializeCreateCount = _defaultCreateCount;
        pool.ExpandCreateCount = 1;
        pool.OnTake = {this, [this](const Ref<JudgementUI>& judgement) { Move(judgement, /*isShown=*/true); }};
        pool.OnRelease = {this, [this](const Ref<JudgementUI>& judgement) { Move(judgement, /*isShown=*/false); }};
        pool.SetOnCreate({this, [this, original = _baseJudgementUIObject[i]] { return Create(original); }});
    }
}

Ref<JudgementUI> JudgementManager::Create(const Ref<JudgementUI>& original) {
    Ref<JudgementUI> judgement = Instantiate(original, _closeParent.Get());
    // A new copy waits switched off until it is taken.
    judgement->GetObject().SetActive(false);
    return judgement;
}

void JudgementManager::Move(const Ref<JudgementUI>& judgement, bool isShown) {
    SceneObject& object = judgement->GetObject();
    object.SetParent((isShown ? _openParent : _closeParent).Get(), /*keepWorld=*/false);
    object.SetActive(isShown);
}

void JudgementManager::ShowJudgement(Judgement judgement, int xPerfect) {
    auto pool = _judgementObjectPool.find(judgement);
    // A grade without an original shows nothing.
    if (pool == _judgementObjectPool.end()) return;
    ObjectPoolWrapper<JudgementUI> taken = pool->second.Take();
    taken.Value()->SetJudgement(judgement, xPerfect);
    // The timer holds the wrapper by copy, so it gives back the very display that was taken here.
    Tween::DelayedCall(this, taken.Value()->GetEndTime(), [taken] { taken.Release(); });
}
