#pragma once

#include "client/data/tables/PlayerTables.h"
#include "client/net/IPacketCallbackBase.h"
#include "client/ui/PopUpBase.h"
#include "client/ui/lists/ItemCopies.h"

class ConditionColumnElement;
class Image;
class Slider;
class Sprite;
class TextLabel;

// The condition of the player, what each class of it does, and a way to fill it up.
class PopCondition : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(PopCondition, PopUpBase)
    PACKET_CALLBACK(PLAYER_MINOR::ChargeAp)
public:
    struct ConditionInfo {
        RECORD(ConditionInfo)
        PlayerConditionType ConditionType{};
        Shared<Sprite> ConditionBigSprite, ConditionSmallSprite;
        Ref<SceneObject> Selection;
    };
    static Ref<PopCondition> CreatePopup();
    void OpenPopup();
    void PacketResultCallback(PacketHeader header, int result) override;
    void PacketErrorCallback(PacketHeader header, const std::string& errorMsg) override;

private:
    static constexpr int RecoveryPrice = 1000; // rubies

    void InitializePopup();
    void ShowClasses(PlayerConditionType current);
    void ShowEffects(PlayerConditionType current);
    void OnClickRecovery();
    void Recover();

    Ref<TextLabel> _priceText, _curConditionText;
    std::vector<ConditionInfo> _conditionInfo;
    Ref<Image> _conditionImage;
    Ref<Slider> _conditionGauge;
    std::vector<Ref<Image>> _conditionTypeIcon; // in the order of the classes
    Ref<ConditionColumnElement> _conditionColumnElement;
    ItemCopies<ConditionColumnElement> _columnList;
    Color _priceColor, _lackColor;
};
