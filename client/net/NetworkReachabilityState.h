#pragma once

#include "client/app/BaseManager.h"
#include "engine/device/OperatingSystem.h"

// Whether the phone is online, and how.
class NetworkReachabilityState : public BaseManager {
public:
    void Update() override;
    NetworkReachability State() const { return _netWorkStatus; }
    // False before the first frame.
    bool IsOnLine() const { return _netWorkStatus != NetworkReachability::NotReachable; }

private:
    NetworkReachability _netWorkStatus = NetworkReachability::NotReachable;
};
