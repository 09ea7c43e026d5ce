/*
 * Runs the choice of rewards and the avatar that wears them. ShowRewards resets both and loads the
 * list; SelectItem then changes the selection, the outfit and the cells, in that order.
 */
#include "client/items/obtain/RewardTryOnPopUp.h"

#include "client/avatar/AvatarWindow.h"
#include "client/items/InventoryUtility.h"
#include "client/items/obtain/RewardTryOnList.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"

DESCRIBE(RewardTryOnPopUp, _scrollController, _avatarWindow)

void RewardTryOnPopUp::ShowRewards(std::vector<Reward> rewards) {
    const PlayerInfo& player = NetDataManager::PlayerData();
    _selectList.clear();
    _outfit = EquipAvatarInfo(player.Gender);
    _outfit.SetSkinOf(player.EquipAvatar);
    _avatarWindow->Show(_outfit);

    // Done before loading, so that each cell has a table row.
    std::erase_if(rewards, [](const Reward& reward) { return !reward.Item.TableData(); });
    _scrollController->LoadItems(rewards);
    _scrollController->ResetScrollPosition();
}

void RewardTryOnPopUp::SelectItem(const Reward& reward) {
    const bool wasSelected = IsSelected(reward);
    // Taking back is always possible. A new choice asks first, while the list is still without it,
    // as AdmitsSelection may make room.
    if (!wasSelected && !AdmitsSelection()) return;
    if (wasSelected)
        std::erase(_selectList, reward.Index);
    else
        _selectList.push_back(reward.Index);
    TryOn(reward, !wasSelected);
    // Comes after the change of _selectList, so that refreshed cells are marked by the new choice.
    _scrollController->RefreshContentList();
    OnSelected();
}

void RewardTryOnPopUp::TryOn(const Reward& reward, bool isPutOn) {
    const TableRow<CostumeCSVData> costume = reward.Item.TableData().As<CostumeCSVData>();
    // Only costumes of the Parts type change the outfit; other rewards can be selected, but the
    // avatar stays as it is.
    if (!costume || costume->CostumeType != CostumeUtility::CostumeType::Parts) return;
    if (isPutOn)
        _outfit.EquipCostume(costume->Index);
    else
        _outfit.RemoveCostume(costume->Index);
    _avatarWindow->Show(_outfit);
}

bool RewardTryOnPopUp::IsOwnedForGood(const Reward& reward) {
    return reward.Item.ObtainType == ObtainType::Costume &&
           InventoryUtility::MyInventory().HasForGood(ObtainType::Costume, reward.Item.ItemId);
}
