#include "tests/playing/OldNews.h"

#include "client/avatar/AvatarController.h"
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

template <class T, class F> void ForAll(F check) {
    for (const Ref<SceneObject>& root : Scenes::Roots())
        for (const Ref<T>& part : root->GetComponentsInChildren<T>()) check(*part);
}

void FindOldMoney(int64_t balance, std::vector<std::string>& found) {
    constexpr int64_t SmallestWithoutADouble = 100'000; // a price or a score may be the same number
    if (balance < SmallestWithoutADouble) return;
    ForAll<TextLabel>([&, old = Format("{0:n0}", balance)](const TextLabel& label) {
        if (label.Text() == old && Sight::IsVisible(label.GetObject()))
            found.push_back(Sight::PathOf(label.GetObject()) + " shows money that the player no longer has: " + old);
    });
}

// Nobody else wears just the same.
void FindOldSkins(const EquipAvatarInfo& player, std::vector<std::string>& found) {
    if (player.EquipParts.empty()) return;
    ForAll<AvatarController>([&](const AvatarController& avatar) {
        const EquipAvatarInfo& outfit = avatar.AvatarEquipInfo();
        if (avatar.Gender() == player.Gender && outfit.AvatarCompare(player) && outfit.SkinColor != player.SkinColor)
            found.push_back(Sight::PathOf(avatar.GetObject()) + " has a skin that the player no longer has");
    });
}

} // namespace

std::vector<std::string> FindOldNews(Player& player) {
    constexpr MonetaryType Money[] = {MonetaryType::Den, MonetaryType::Ruby};
    PlayerInfo& data = NetDataManager::PlayerData();
    UserInventory& bag = data.ItemInventoryInfo();
    const Color skin = std::exchange(data.EquipAvatar.SkinColor, Color{0.2f, 0.5f, 0.9f, 1});
    for (MonetaryType money : Money) bag.AddValue(money, 1);
    player.Wait(Moment);
    std::vector<std::string> found;
    for (MonetaryType money : Money) FindOldMoney(bag.GetValue(money) - 1, found);
    FindOldSkins(data.EquipAvatar, found);
    for (MonetaryType money : Money) bag.AddValue(money, -1);
    data.EquipAvatar.SkinColor = skin;
    player.Wait(Moment);
    return found;
}
