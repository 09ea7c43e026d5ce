#pragma once

#include "client/net/PacketCallbackBase.h"

class EquipAvatarInfo;
class SponsorChanceAvatarUI;
class SponsorScrollController;

// The list of sponsorships, beside somebody of the staff. Each has a server of its own, to which a tap connects.
class SponsorChanceWaitRoomUI : public PacketCallbackBase {
    COMPONENT(SponsorChanceWaitRoomUI, PacketCallbackBase)
    PACKET_CALLBACK(SPONSORSHIP_LIST_MINOR::NTFStateUpdated, SPONSORSHIP_LIST_MINOR::NTFRewardStateUpdated,
                    SPONSORSHIP_LIST_MINOR::NTFDataUpdated)
public:
    void Open();
    void Close();
    bool IsOpen() const { return GetObject().IsActiveSelf(); }

    void OnConnectSponsor(int64_t sponsorId); // a later tap takes the place of one that still waits
    void RenewList();                         // one has ended, and will open again
    void PacketResultCallback(PacketHeader header, int result) override;

private:
    Task<> ConnectSponsorServer(int64_t sponsorId);
    Task<> Renew();
    EquipAvatarInfo StaffOutfit() const;

    Ref<SponsorChanceAvatarUI> _avatarUI;
    Ref<SponsorScrollController> _sponsorScrollController;
    std::vector<int64_t> _staffEquipCostumeList; // what the staff wears
    Color _staffSkinColor;
    TaskHandle _connectCor, _renewal;
};
