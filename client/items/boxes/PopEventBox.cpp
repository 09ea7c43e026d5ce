#include "client/items/boxes/PopEventBox.h"

#include "client/avatar/AvatarWindow.h"
#include "client/items/ObtainTableUtility.h"
#include "client/items/boxes/EventBoxRewardList.h"
#include "client/items/boxes/EventBoxUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"

DESCRIBE(PopEventBox, _desText, _scrollController, _avatarWindow)

void PopEventBox::ShowBox(const ItemEventBoxCSVData& box) {
    const PlayerInfo& player = NetDataManager::PlayerData();
    _selectList.clear();
    _outfit = EquipAvatarInfo(player.Gender);
    _outfit.SkinColor = player.EquipAvatar.SkinColor;
    _avatarWindow->Show(_outfit);

    auto rewards = EventBoxUtility::GetItemEventBoxRewardGroup(box, player.Gender, ItemEventBoxRewardType::Normal);
    std::erase_if(rewards, [](const Reward& reward) {
        return !ObtainTableUtility::GetObtainItemTableData(reward->ObtainType, reward->ObtainId);
    });
    _scrollController->LoadItems(rewards);
    _scrollController->ResetScrollPosition();
}

void PopEventBox::SelectItem(const Reward& reward) {
    const bool wasSelected = IsSelected(reward);
    if (!wasSelected && !CanSelect()) return;
    if (wasSelected)
        std::erase(_selectList, reward->Index);
    else
        _selectList.push_back(reward->Index);

    auto costume = ObtainTableUtility::GetObtainItemTableData<CostumeCSVData>(reward->ObtainType, reward->ObtainId);
    if (costume && costume->CostumeType == CostumeUtility::CostumeType::Parts) {
        if (wasSelected)
            _outfit.RemoveCostume(costume->Index);
        else
            _outfit.EquipCostume(costume->Index);
        _avatarWindow->Show(_outfit);
    }
    _scrollController->RefreshContentList();
    OnSelected();
}
