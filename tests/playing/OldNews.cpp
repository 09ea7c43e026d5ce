/*
 * Finds labels and avatars that don't follow a change of the player's data. The constructor puts
 * false counts into the bags; Find restores the true ones, changes the skin, waits a moment and
 * searches the scenes for what is left of the old. Sight leaves out labels that can't be seen and
 * gives the path of what was found. The destructor puts back counts that are still false.
 */
#include "tests/playing/OldNews.h"

#include "client/avatar/AvatarController.h"
#include "client/fam/FamInventory.h"
#include "client/items/InventoryUtility.h"
#include "client/items/UserInventory.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "engine/core/Format.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/TextLabel.h"
#include "tests/Player.h"
#include "tests/playing/Sight.h"

namespace {

constexpr float Moment = 0.3f;

// A price or a score is hardly ever such a number.
int OddOneAbove(int count) {
    // 2 becomes 137; 139 becomes 141, since 140 would end in 0.
    constexpr int Least = 137;
    count = std::max(count + 1, Least);
    return count % 10 == 0 ? count + 1 : count;
}

template <class T, class F> void ForAll(F check) {
    for (const Ref<SceneObject>& root : Scenes::Roots())
        for (const Ref<T>& part : root->GetComponentsInChildren<T>()) check(*part);
}

// Nobody else wears just the same.
void FindOldSkins(const EquipAvatarInfo& player, std::vector<std::string>& found) {
    // Without parts there is no outfit by which to know the player's avatar.
    if (player.EquipParts.empty()) return;
    ForAll<AvatarController>([&](const AvatarController& avatar) {
        const EquipAvatarInfo& outfit = avatar.AvatarEquipInfo();
        // Gender and outfit mark an avatar as the player's; the skin then tells whether it is up
        // to date.
        if (avatar.Gender() == player.Gender && outfit.AvatarCompare(player) && outfit.SkinColor != player.SkinColor)
            found.push_back(Sight::PathOf(avatar.GetObject()) + " has a skin that the player no longer has");
    });
}

} // namespace

OldNews::OldNews() {
    for (ItemInventoryInfo* bag : {static_cast<ItemInventoryInfo*>(&InventoryUtility::MyInventory()),
                                   static_cast<ItemInventoryInfo*>(&InventoryUtility::FamInventory())})
        for (const ItemInventoryInfo::Item& item : bag->ItemList())
            if (item->qty > 1) _stacks.push_back({*bag, item, item->qty, OddOneAbove(item->qty)});
    // Told after the search, since UpdateItem works on the bags whose lists the loops above go
    // through.
    for (const Stack& stack : _stacks) stack.Set(stack.told);
}

// Meanwhile the servers may have told how many there really are.
OldNews::~OldNews() {
    for (const Stack& stack : _stacks)
        if (stack.item->qty == stack.told) stack.Set(stack.owned);
}

void OldNews::Stack::Set(int count) const {
    // The change is made on a copy, so the bag learns of it through UpdateItem and not behind its
    // back.
    OwnObtainItemInfo changed = *item;
    changed.qty = count;
    bag.UpdateItem(changed);
}

std::vector<std::string> OldNews::Find(Player& player) {
    PlayerInfo& data = NetDataManager::PlayerData();
    std::vector<std::string> found;
    // An avatar that keeps the former skin now differs from the data, which is what FindOldSkins
    // looks for.
    const Color skin = std::exchange(data.EquipAvatar.SkinColor, Color{0.2f, 0.5f, 0.9f, 1});
    for (const Stack& stack : _stacks) stack.Set(stack.owned);
    player.Wait(Moment);
    FindOldCounts(found);
    FindOldSkins(data.EquipAvatar, found);
    data.EquipAvatar.SkinColor = skin;
    // Gives the screen time to take up the true skin again before the script goes on.
    player.Wait(Moment);
    return found;
}

void OldNews::FindOldCounts(std::vector<std::string>& found) const {
    std::set<std::string> old;
    // Written with groups of thousands: 1200 owned was told as 1201, so the search is for 1,201.
    // The whole text of a label must match; a count inside a longer text isn't found.
    for (const Stack& stack : _stacks) old.insert(Format("{0:n0}", stack.told));
    ForAll<TextLabel>([&](const TextLabel& label) {
        if (old.contains(label.Text()) && Sight::IsVisible(label.GetObject()))
            found.push_back(Sight::PathOf(label.GetObject()) + " shows what the player no longer has: " + label.Text());
    });
}
