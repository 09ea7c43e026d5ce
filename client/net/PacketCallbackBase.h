#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/net/IPacketCallbackBase.h"

// A part of a screen that hears of the servers while it is enabled:
//
//     class FamRankingPanel : public PacketCallbackBase {
//         COMPONENT(FamRankingPanel, PacketCallbackBase)
//         PACKET_CALLBACK(FAM_MINOR::FamRankingBoard)
//     public:
//         void PacketResultCallback(PacketHeader header, int result) override;
//
// With `_state="Awake_OnDestroy"` it listens from its first waking on, also while it is hidden; with "Custom" it calls
// AddPacketBaseCallback itself.
class PacketCallbackBase : public CommonBehaviour, public IPacketCallbackBase {
    COMPONENT(PacketCallbackBase, CommonBehaviour)
public:
    enum class RegistState : int { Custom, Awake_OnDestroy, OnEnable_OnDisable };

    void PacketResultCallback(PacketHeader header, int result) override {}

protected:
    void Wake() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void OnDestroyed() override;

    RegistState _state = RegistState::OnEnable_OnDisable;
};
DESCRIBED_ENUM(PacketCallbackBase::RegistState)
