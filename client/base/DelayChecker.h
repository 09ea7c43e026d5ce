#pragma once

#include "engine/core/Clock.h"

#include <map>

// Keeps something from being asked for again too soon, key by key.
template <class T> class DelayChecker {
public:
    DelayChecker() = default;
    DelayChecker(float defaultDelaySec, bool useAutoUpdate)
        : UseAutoUpdate(useAutoUpdate), DefaultDelaySec(defaultDelaySec) {}

    bool UseAutoUpdate = true; // a check that succeeds begins the next delay
    float DefaultDelaySec = 3;

    bool Check(const T& key) { return Check(key, DefaultDelaySec); }
    bool Check(const T& key, float delaySec) {
        auto found = _delayCheckList.find(key);
        if (found != _delayCheckList.end() && found->second > Clock::RealTime()) return false;
        if (UseAutoUpdate) Update(key, delaySec);
        return true;
    }
    void Update(const T& key) { Update(key, DefaultDelaySec); }
    void Update(const T& key, float delaySec) { _delayCheckList[key] = Clock::RealTime() + delaySec; }
    void Clear() { _delayCheckList.clear(); }

private:
    std::map<T, double> _delayCheckList; // when each key is free again
};
