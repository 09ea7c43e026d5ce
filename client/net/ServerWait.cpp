/*
 * Compares the session noted at the start with the present one and throws TaskCancelled when the
 * player is led away. On the way to another scene than the title, only failures are stopped.
 */
#include "client/net/ServerWait.h"

#include "client/app/scenes/SceneLoader.h"
#include "client/net/NetPacketChecker.h"
#include "engine/task/TaskCancelled.h"

ServerWait::ServerWait() : _session(NetPacketChecker::Instance().Session()) {}

void ServerWait::StopIfLedAway(bool hasSucceeded) const {
    const SceneType target = SceneLoader::LeadingTo();
    const bool isSessionOver = _session != NetPacketChecker::Instance().Session() || target == SceneType::Title;
    if (isSessionOver || (target != SceneType::None && !hasSucceeded)) throw TaskCancelled();
}
