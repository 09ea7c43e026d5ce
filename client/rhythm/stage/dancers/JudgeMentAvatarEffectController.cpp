/*
 * Keeps pools of effects and puts them over the heads of the dancers, grades and runs each with
 * their own pools and their own map by slot. Initialize has to fill the pools before ShowJudgement
 * can find an effect in them. Each effect shown later asks for its own removal by slot: a grade
 * when its timer ends, a run through EndAnimation. Removal clears the effect and hands it back to
 * its pool.
 */
#include "client/rhythm/stage/dancers/JudgeMentAvatarEffectController.h"

DESCRIBE(XPerfectEffectInfo, _equalValue, _xPerfectAvatarEffectObject)
DESCRIBE(JudgeMentAvatarEffectController, _scaleRate, _baseJudgementUIObjects, _xPerfectEffectInfoList,
         _defaultCreateCount, _poolRootObject, _useRootObject)

void JudgeMentAvatarEffectController::Initialize() {
    // With the default rate this is 0.25 * 0.017777778, about 0.00444 on each axis.
    GetTransform().SetLocalScale(Vector3(1, 1, 1) * CavnasScale());
    while (!_useJudgementObjectList.empty()) RemoveJudgement(_useJudgementObjectList.begin()->first);
    while (!_useXPerfecrtObjectList.empty()) RemoveXperfectEfeect(_useXPerfecrtObjectList.begin()->first);
    // Once there are pools, a later call only takes back what shows and sets the scale.
    if (!_judgementObjectPool.empty()) return;
    // The index in the list becomes the key of the pool, so a grade finds its pool by its own
    // number. An empty entry gets no pool, and Take then gives nothing for it.
    for (int i = 0; i < std::ssize(_baseJudgementUIObjects); ++i)
        if (_baseJudgementUIObjects[i]) CreatePool(_judgementObjectPool[i], _baseJudgementUIObjects[i]);
    for (int i = 0; i < std::ssize(_xPerfectEffectInfoList); ++i)
        if (const auto& original = _xPerfectEffectInfoList[i]._xPerfectAvatarEffectObject)
            CreatePool(_xPerfecrtObjectPool[i], original);
}

template <class T> void JudgeMentAvatarEffectController::CreatePool(ObjectPool<T>& pool, const Ref<T>& original) {
    pool.InitializeCreateCount = _defaultCreateCount;
    pool.ExpandCreateCount = 1;
    auto move = [](const Ref<T>& effect, const Ref<SceneObject>& parent, bool isShown) {
        effect->GetObject().SetActive(isShown);
        effect->GetObject().SetParent(parent.Get(), /*keepWorld=*/false);
    };
    // The callbacks outlive this call, so they hold copies of move and of the original.
    pool.OnTake = {this, [=, this](const Ref<T>& effect) { move(effect, _useRootObject, /*isShown=*/true); }};
    pool.OnRelease = {this, [=, this](const Ref<T>& effect) { move(effect, _poolRootObject, /*isShown=*/false); }};
    pool.SetOnCreate({this, [=, this] {
                          Ref<T> effect = Instantiate(original, _poolRootObject.Get());
                          // A new effect waits switched off below the pool root until OnTake shows
                          // it.
                          effect->GetObject().SetActive(false);
                          effect->Initialize(this);
                          return effect;
                      }});
}

template <class T>
ObjectPoolWrapper<T> JudgeMentAvatarEffectController::Take(Pools<T>& pools, int index, Shown<T>& shown, int slotIndex) {
    auto pool = pools.find(index);
    // Without a pool for the index, the slot keeps what it already shows.
    if (pool == pools.end()) return nullptr;
    // The old effect goes back first, so that the slot never holds two and the pool may hand the
    // same one out again.
    Remove(shown, slotIndex);
    return shown[slotIndex] = pool->second.Take();
}

template <class T> void JudgeMentAvatarEffectController::Remove(Shown<T>& shown, int slotIndex) {
    // The entry leaves the map before the effect is cleared and released, so the map never names
    // an effect that is back in the pool. A slot that shows nothing is left alone.
    auto effect = shown.extract(slotIndex);
    if (!effect) return;
    effect.mapped().Value()->Clear();
    effect.mapped().Release();
}

void JudgeMentAvatarEffectController::ShowJudgement(int slotIndex, Judgement judgement, int xPerfect,
                                                    const Ref<AvatarController>& targetAvatarController,
                                                    const Ref<Transform>& cameraTransform, bool isJudgeMentAction) {
    // No pool has the key -1, so a grade already over the head stays there.
    const int grade = isJudgeMentAction ? static_cast<int>(judgement) : -1;
    if (auto effect = Take(_judgementObjectPool, grade, _useJudgementObjectList, slotIndex))
        effect.Value()->SetJudgeMent(slotIndex, judgement, xPerfect, targetAvatarController, cameraTransform);
    // The run is handled even when no grade is shown. Its effect waits for the whole time of the
    // grade, so the two follow each other.
    const int run = GetXPerfectEffectIndex(xPerfect);
    if (auto effect = Take(_xPerfecrtObjectPool, run, _useXPerfecrtObjectList, slotIndex))
        effect.Value()->SetXPerfect(slotIndex, xPerfect, targetAvatarController, cameraTransform,
                                    GetJudgeMentTotalAnimationTime(judgement));
}

void JudgeMentAvatarEffectController::RemoveJudgement(int slotIndex) { Remove(_useJudgementObjectList, slotIndex); }

void JudgeMentAvatarEffectController::RemoveXperfectEfeect(int slotIndex) {
    Remove(_useXPerfecrtObjectList, slotIndex);
}

float JudgeMentAvatarEffectController::GetJudgeMentTotalAnimationTime(Judgement judgement) const {
    // As an unsigned number a negative grade becomes huge, so the one comparison with the size
    // covers both ends.
    const size_t grade = static_cast<size_t>(judgement);
    const bool isKnown = grade < _baseJudgementUIObjects.size() && _baseJudgementUIObjects[grade];
    return isKnown ? _baseJudgementUIObjects[grade]->TotalAnimationTime() : 0;
}

int JudgeMentAvatarEffectController::GetXPerfectEffectIndex(int perfectCount) const {
    constexpr int Repeats = 5; // the largest effect comes again and again
    const auto& list = _xPerfectEffectInfoList;
    // An exact match comes first. Otherwise only a multiple of 5 above the largest value gets an
    // effect. With values 5, 10 and 20, a run of 20 matches itself and 25 gets the effect of 20,
    // but 15 and 23 get -1.
    auto chosen = std::ranges::find(list, perfectCount, &XPerfectEffectInfo::_equalValue);
    if (chosen == list.end() && perfectCount % Repeats == 0) {
        auto largest = std::ranges::max_element(list, {}, &XPerfectEffectInfo::_equalValue);
        if (largest != list.end() && largest->_equalValue > 0 && perfectCount > largest->_equalValue) chosen = largest;
    }
    return chosen == list.end() ? -1 : static_cast<int>(chosen - list.begin());
}
