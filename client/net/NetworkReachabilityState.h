#pragma once

#include "client/app/BaseManager.h"
#include "engine/core/Action.h"

enum class NetworkReachability;

// Whether the phone is online, and how.
class NetworkReachabilityState : public BaseManager {
public:
    void Update() override;
    NetworkReachability State() const { return _netWorkStatus; }
    bool IsOnLine() const { return _netWorkStatus != NetworkReachability(); } // false before the first frame
    // Called at once, and then after every change.
    void AddStateChangeCallback(Action<void(NetworkReachability)> callback);

private:
    NetworkReachability _netWorkStatus{};
    Event<NetworkReachability> _stateChangeCallback;
};
