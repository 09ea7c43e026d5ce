#pragma once

#include "client/net/PacketCallbackBase.h"

class Image;
class ReceiveCoupleScrollController;

// For who has nobody yet: who has proposed to him, and the way to where couples are made.
class CoupleSceneSoloUI : public PacketCallbackBase {
    COMPONENT(CoupleSceneSoloUI, PacketCallbackBase)
    PACKET_CALLBACK(COUPLE_MINOR::RemoveCoupleRequest, COUPLE_MINOR::NTFAddCoupleRequest,
                    COUPLE_MINOR::CoupleRequestList)
public:
    void SetEnableUI(bool enable);
    void PacketResultCallback(PacketHeader header, int result) override;

private:
    void OnClickCoupleDanceCategory();

    Ref<Image> _coupleCategoryImage;
    Ref<ReceiveCoupleScrollController> _receiveCoupleScrollController;
};
