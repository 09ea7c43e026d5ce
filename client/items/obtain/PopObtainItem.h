#pragma once

#include "client/items/ObtainItemInfo.h"
#include "client/ui/CelebrationPopUp.h"

class ObtainItemListUI;
class TextLabel;

// Where the things come from. It decides about the words around them.
enum class PopObtainInfoType {
    None,
    Default,
    Store,
    Gift,
    MemberShip,
    Event,
    Coupon,
    SponsorChance,
    PveReward,
    MailBox,
    FamStore,
    FamMission
};

// Shows the player what has just arrived, twenty things at a time:
//
//     if (auto popup = PopObtainItem::CreatePopup()) popup->Open(data.GiftInfos, PopObtainInfoType::Store);
class PopObtainItem : public CelebrationPopUp {
    COMPONENT(PopObtainItem, CelebrationPopUp)
public:
    // What has no row of its own, such as the points of a season, brings its pictures.
    struct CustomItemInfo {
        Shared<Sprite> BGSprite, ItemSprite;
        int Qty = 0;
    };

    static Ref<PopObtainItem> CreatePopup(); // none on the title screen
    void Open(const std::vector<Messages::GiftItemInfo>& giftItems, PopObtainInfoType infoType);
    void Open(const std::vector<CustomItemInfo>& customItems, PopObtainInfoType infoType);

    void ClosePopUp(bool isUnconditional) override; // turns the page, or closes after the last one

private:
    struct UIItemInfo {
        ObtainItemInfo Item;
        std::optional<CustomItemInfo> Custom;
    };
    struct SceneTouchPause;

    void Open(std::vector<UIItemInfo> uiItems, PopObtainInfoType infoType);
    void SetTitleDesc(PopObtainInfoType infoType);
    Task<> ShowPage();
    std::vector<Ref<SceneObject>> FillSlots();

    Ref<ObtainItemListUI> _useObtainList;
    Ref<SceneObject> _getParticleEffectObject, _descTextGroupObject;
    Ref<TextLabel> _titleText, _descText;
    float _obtainListActiveDelayTime = 0.5f;  // after the band begins to open
    float _obtainListEffectDelayTime = 0.05f; // from one thing to the next
    float _descActiveDelayTime = 0.4f;
    int _fewItems = 6; // so many are shown larger, by
    float _fewItemsScale = 1.5f;

    std::vector<UIItemInfo> _uiItemList;
    size_t _curPageItemStartIndex = 0;
    TaskHandle _page;
    std::shared_ptr<SceneTouchPause> _touchPause;
};
