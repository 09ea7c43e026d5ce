#pragma once

#include "client/avatar/EquipAvatarInfo.h"
#include "client/items/ObtainItemInfo.h"
#include "client/ui/PopUpBase.h"

class AvatarWindow;
class BaseItemSlotUI;
class RewardTryOnList;

// What somebody may get: a list of it, and an avatar that tries on the clothes which are touched. The template
// `UI/RewardTryOn` has both.
class RewardTryOnPopUp : public PopUpBase {
    COMPONENT(RewardTryOnPopUp, PopUpBase)
public:
    struct Reward {
        int64_t Index = 0; // of its row
        ObtainItemInfo Item;
        friend bool operator==(const Reward&, const Reward&) = default;
    };

    void SelectItem(const Reward& reward); // or takes it back
    // What this popup adds to the slot of a reward.
    virtual void Mark(BaseItemSlotUI& slot, const Reward& reward) const {}

protected:
    // What the tables don't know is left out.
    template <class Row> void ShowRewards(const std::vector<TableRow<Row>>& rows) {
        std::vector<Reward> rewards;
        for (const TableRow<Row>& row : rows) {
            int periodMin = 0;
            if constexpr (requires { row->Period_Min; }) periodMin = row->Period_Min;
            rewards.push_back({row->Index, {row->ObtainType, row->ObtainId, row->Qty, periodMin}});
        }
        ShowRewards(std::move(rewards));
    }
    void ShowRewards(std::vector<Reward> rewards);

    bool IsSelected(const Reward& reward) const { return std::ranges::count(_selectList, reward.Index) > 0; }
    virtual bool AdmitsSelection() { return true; } // of one more; may make room for it
    virtual void OnSelected() {}
    static bool IsOwnedForGood(const Reward& reward); // a costume

    std::vector<int64_t> _selectList; // indices, in the order of the choice

private:
    void TryOn(const Reward& reward, bool isPutOn);

    Ref<RewardTryOnList> _scrollController;
    Ref<AvatarWindow> _avatarWindow;
    EquipAvatarInfo _outfit;
};
