#pragma once

#include "client/items/OwnObtainItemInfo.h"
#include "client/player/FollowsPlayer.h"
#include "client/ui/PopUpBase.h"

class BaseItemSlotUI;
class Button;
class CountChooser;
class Image;
class TextLabel;

// Makes better materials of those that the player has. It stays open for the next ones.
class PopCombineGlobalMaterial : public FollowsPlayer<PopUpBase> {
    COMPONENT(PopCombineGlobalMaterial, FollowsPlayer<PopUpBase>)
public:
    static Ref<PopCombineGlobalMaterial> CreatePopup() {
        return CreateFrom<PopCombineGlobalMaterial>("Popup/MyBag/PopCombineGlobalMaterial");
    }
    void Open(const Shared<OwnObtainItemInfo>& ownItemInfo); // nothing for what can't be combined

protected:
    void OnPlayerChanged(const PlayerChanges& news) override;

private:
    int64_t TotalOwnQty() const;
    int MaxCount() const;
    bool IsValidAction() const { return MaxCount() > 0; }
    void UpdateUI();
    void UpdateCount();
    void OnLimit();
    void OnClickConfirm();
    Task<> Combine();

    Ref<BaseItemSlotUI> _selectItemSlotUI, _resultItemSlotUI;
    Ref<SceneObject> _animationObject, _animationOffObject; // the way from one to the other
    Ref<Image> _needItemThumbImage, _needItemThumbImage2;
    Ref<TextLabel> _needItemCountText, _needItemCountText2;
    Ref<CountChooser> _customCount;
    Ref<Button> _confirmBtn;

    Shared<OwnObtainItemInfo> _curOwnItemInfo;
    TableRow<MaterialCombineCSVData> _recipe;
    ObtainTableUtility::ItemRow _resultItem;
    TaskHandle _combining;
};
