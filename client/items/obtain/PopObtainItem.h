#pragma once

#include "client/items/ObtainItemInfo.h"
#include "client/ui/PopUpBase.h"

// Where the things come from. It decides about the words around them.
enum class PopObtainInfoType {
    None, Default, Store, Gift, MemberShip, Event, Coupon, SponsorChance, PveReward, MailBox, FamStore, FamMission
};

// Shows the player what has just arrived, twenty things at a time:
//
//     if (Ref<PopObtainItem> popup = PopObtainItem::CreatePopup()) popup->Open(data.GiftInfos, PopObtainInfoType::Store);
class PopObtainItem : public PopUpBase {
    COMPONENT(PopObtainItem, PopUpBase)
public:
    // What has no row of its own, such as the points of a season, brings its pictures.
    struct CustomItemInfo {
        Shared<Sprite> BGSprite, ItemSprite;
        int Qty = 0;
    };

    static Ref<PopObtainItem> CreatePopup(); // none on the title screen
    void Open(const std::vector<Messages::GiftItemInfo>& giftItems, PopObtainInfoType infoType);
    void Open(const std::vector<CustomItemInfo>& customItems, PopObtainInfoType infoType);
};
