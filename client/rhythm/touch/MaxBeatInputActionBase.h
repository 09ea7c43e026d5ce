#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/data/tables/NoteTables.h"

// How a button answers to what has happened on its lane.
class MaxBeatInputActionBase : public CommonBehaviour {
    COMPONENT(MaxBeatInputActionBase, CommonBehaviour)
public:
    virtual void StartAction(Action<void()> doneCallback, MaxBeatSlideType slideType) {}
    virtual void StopAction() {}
};
