/*
 * Declares the popup for changing the decoration of one owned costume. It listens both to the
 * answers about decorations and to changes of the player's items, and redraws as much as each
 * calls for.
 */
#pragma once

#include "client/avatar/EquipAvatarInfo.h"
#include "client/net/IPacketCallbackBase.h"
#include "client/player/FollowsPlayer.h"
#include "client/ui/PopUpBase.h"

class AvatarWindow;
class BaseItemSlotUI;
class Button;
class CostumeDecoList;
class Image;
class OwnCostumeInfo;
class TextLabel;

// The decorations of a costume that the player owns: he sees each on his avatar, puts one on, or takes it off.
class PopCostumeDecoChange : public FollowsPlayer<PopUpBase>, public IPacketCallbackBase {
    COMPONENT(PopCostumeDecoChange, FollowsPlayer<PopUpBase>)
    PACKET_CALLBACK(AVATAR_MINOR::EquipCostumeDeco, AVATAR_MINOR::RemoveCostumeDeco)
public:
    static Ref<PopCostumeDecoChange> CreatePopup() {
        return CreateFrom<PopCostumeDecoChange>("Popup/CostumeDeco/PopCostumeDecoChange");
    }
    void Open(const EquipAvatarInfo& myEquipAvatarInfo, int64_t costumeIndex); // stays empty when nothing fits
    void PacketResultCallback(PacketHeader header, int result) override;

protected:
    void OnPlayerChanged(const PlayerChanges& news) override;

private:
    using Deco = TableRow<ItemCostumeDecoCSVData>;
    // Redraws everything that depends on the choice, and ends with UpdateStatus.
    void UpdateUI();
    void SelectItem(const Deco& deco);
    // Renews only the buttons and the status line, which is all that a change in the bag can
    // affect.
    void UpdateStatus();
    void OnClickEquipDeco();
    void OnClickRemoveDeco();

    Ref<SceneObject> _contentObject, _emptyObject;
    Ref<AvatarWindow> _avatarWindow;
    Ref<TextLabel> _costumeNameText, _decoNameText, _decoStatusText, _priceText;
    Ref<BaseItemSlotUI> _costumeSlot;
    Ref<Image> _decoThumbImage;
    Ref<CostumeDecoList> _decoList;
    Ref<Button> _equipBtn, _removeBtn;
    Color _defaultColor, _ableColor, _unableColor;

    std::vector<Deco> _costumeDecoList; // those that fit
    // Present whenever the list above has entries.
    Shared<OwnCostumeInfo> _curOwnCostumeData;
    // One of the list above; empty until Open has found some, and from then on replaced but never
    // cleared.
    Deco _selected;
};
