#pragma once

#include "client/net/IPacketCallbackBase.h"
#include "client/ui/PopUpBase.h"

class PromotionMacBoardScrollItemUI;
class TextLabel;

// The newest post of a recommended user. Who has none is shown with his profile instead.
class PopRecommendMacPost : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(PopRecommendMacPost, PopUpBase)
    PACKET_CALLBACK(BOARD_MINOR::LikeBbsDocument)
public:
    static Ref<PopRecommendMacPost> CreatePopup(); // the one that is open, if any
    void Open(int64_t author);
    void PacketResultCallback(PacketHeader header, int result) override;

private:
    void ShowPost();

    static Ref<PopRecommendMacPost> _instance;
    Ref<PromotionMacBoardScrollItemUI> _promotionUI;
    Ref<TextLabel> _popDescText;
};
