/*
 * Declares the packet class through which screens draw, claim, reopen and start carnivals. Every
 * request has its own private handler for the answer; callers do not get the data back directly,
 * but find it in the player's stored data and in the popups that the handlers open.
 */
#pragma once

#include "client/mall/gacha/CostumeGachaUtility.h"
#include "client/mall/gacha/PresentGachaUtility.h"
#include "client/net/BasePacket.h"
#include "protocol/ShoppingMall.h"

// The machines that hand out costumes, and the present gacha.
class CostumeGachaPacket : public BasePacket {
public:
    CostumeGachaPacket();

    PendingRequest RequestBuyGacha(int64_t costumeGachaMasterIndex, CostumeGachaUtility::CostumeGachaBuyType buyType,
                                   bool useTicket);
    PendingRequest RequestCompleteReward(int64_t costumeGachaMasterIndex);
    PendingRequest RequestReOpenGacha(int64_t costumeGachaMasterIndex);
    PendingRequest RequestUseCarnival(int64_t costumeGachaMasterIndex); // without such an item nothing is sent
    PendingRequest RequestBuyPresentGacha(PresentGachaUtility::BuyType buyType);

private:
    void RecvBuyGacha(ResultCode result, const Messages::CostumeGachaBuyRes& data);
    void RecvCompleteReward(ResultCode result, const Messages::GachaCompleteRewardRes& data);
    void RecvReOpenGacha(ResultCode result, const Messages::ReOpenGachaRes& data);
    void RecvUseCarnival(const Messages::UseCarnivalItemRes& data);
    // This answer has its own result enum instead of ResultCode, so the codes of the two must not
    // be mixed.
    void RecvBuyPresentGacha(Messages::PresentGachaBuyResult result, const Messages::PresentGachaBuyRes& data);
};
