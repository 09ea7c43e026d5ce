/*
 * Copies the system's reachability at each update; State and IsOnLine answer from that copy.
 */
#include "client/net/NetworkReachabilityState.h"

#include "engine/device/Device.h"

void NetworkReachabilityState::Update() { _netWorkStatus = Device::System().Reachability(); }
