#include "client/items/obtain/PopObtainItem.h"

#include "client/app/GameManager.h"
#include "client/app/scenes/SceneControllManager.h"

DESCRIBE(PopObtainItem)

Ref<PopObtainItem> PopObtainItem::CreatePopup() {
    if (GameManager::SceneCtr().CurrentScene() == SceneType::Title) return nullptr;
    return CreateFrom<PopObtainItem>("Popup/ObtainItem/PopObtainItem");
}

void PopObtainItem::Open(const std::vector<Messages::GiftItemInfo>& giftItems, PopObtainInfoType infoType) {}
void PopObtainItem::Open(const std::vector<CustomItemInfo>& customItems, PopObtainInfoType infoType) {}
