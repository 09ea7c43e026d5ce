#include "client/net/NetworkReachabilityState.h"

#include "engine/device/Device.h"

void NetworkReachabilityState::Update() {
    NetworkReachability status = Device::System().Reachability();
    if (status == _netWorkStatus) return;
    _netWorkStatus = status;
    _stateChangeCallback(status);
}

void NetworkReachabilityState::AddStateChangeCallback(Action<void(NetworkReachability)> callback) {
    callback(_netWorkStatus);
    _stateChangeCallback.Add(std::move(callback));
}
