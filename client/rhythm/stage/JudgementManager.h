#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/base/ObjectPool.h"
#include "protocol/Enums.h"

class JudgementUI;

// Shows the player's grades, each press with one of its own.
class JudgementManager : public CommonBehaviour {
    COMPONENT(JudgementManager, CommonBehaviour)
public:
    void ShowJudgement(Judgement judgement, int xPerfect); // with how often Perfect followed on Perfect

protected:
    void Wake() override;

private:
    Ref<JudgementUI> Create(const Ref<JudgementUI>& original);
    void Move(const Ref<JudgementUI>& judgement, bool isShown);

    std::vector<Ref<JudgementUI>> _baseJudgementUIObject; // the originals, by grade
    int _defaultCreateCount = 2;                          // made in advance, of each grade
    Ref<SceneObject> _openParent, _closeParent;           // of those that show, and of those that wait
    std::map<Judgement, ObjectPool<JudgementUI>> _judgementObjectPool;
};
