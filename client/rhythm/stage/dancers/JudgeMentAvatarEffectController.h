#pragma once

#include "client/base/ObjectPool.h"
#include "client/rhythm/stage/dancers/JudgeMentAvatarEffect.h"
#include "client/rhythm/stage/dancers/XPerfectAvatarEffect.h"

struct XPerfectEffectInfo {
    RECORD(XPerfectEffectInfo)
    int _equalValue = 0; // how many Perfects in a row it is for
    Ref<XPerfectAvatarEffect> _xPerfectAvatarEffectObject;
};

// Shows the grades of the dancers over their heads, and their runs of Perfects: of both at most one for each slot.
class JudgeMentAvatarEffectController : public CommonBehaviour {
    COMPONENT(JudgeMentAvatarEffectController, CommonBehaviour)
public:
    static constexpr float BASE_CANVAS_SCALE = 0.017777778f;
    float CavnasScale() const { return _scaleRate * BASE_CANVAS_SCALE; }

    void Initialize(); // makes the effects; again, it takes back those that show
    void ShowJudgement(int slotIndex, Judgement judgement, int xPerfect,
                       const Ref<AvatarController>& targetAvatarController, const Ref<Transform>& cameraTransform,
                       bool isJudgeMentAction); // false: only the run
    void RemoveJudgement(int slotIndex);
    void RemoveXperfectEfeect(int slotIndex);

    float GetJudgeMentTotalAnimationTime(Judgement judgement) const; // 0 for a grade without an effect
    int GetXPerfectEffectIndex(int perfectCount) const;              // -1 for none

private:
    template <class T> using Pools = std::map<int, ObjectPool<T>>;
    template <class T> using Shown = std::map<int, ObjectPoolWrapper<T>>; // by slot

    template <class T> void CreatePool(ObjectPool<T>& pool, const Ref<T>& original);
    template <class T> ObjectPoolWrapper<T> Take(Pools<T>& pools, int index, Shown<T>& shown, int slotIndex);
    template <class T> static void Remove(Shown<T>& shown, int slotIndex);

    float _scaleRate = 0.25f;
    std::vector<Ref<JudgeMentAvatarEffect>> _baseJudgementUIObjects; // the originals, by grade
    std::vector<XPerfectEffectInfo> _xPerfectEffectInfoList;
    int _defaultCreateCount = 6; // made in advance, of each
    Ref<SceneObject> _poolRootObject, _useRootObject;

    Pools<JudgeMentAvatarEffect> _judgementObjectPool;
    Pools<XPerfectAvatarEffect> _xPerfecrtObjectPool;
    Shown<JudgeMentAvatarEffect> _useJudgementObjectList;
    Shown<XPerfectAvatarEffect> _useXPerfecrtObjectList;
};
