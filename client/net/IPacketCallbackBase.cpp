/*
 * Signs an observer up with the PacketManager and off again, passing the observer itself.
 */
#include "client/net/IPacketCallbackBase.h"

#include "client/net/PacketManager.h"

void IPacketCallbackBase::AddPacketBaseCallback() { PacketManager::Instance().AddNetworkCallback(this); }
void IPacketCallbackBase::RemovePacketBaseCallback() { PacketManager::Instance().RemoveNetworkCallback(this); }
