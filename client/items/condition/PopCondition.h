/*
 * Declares the popup together with what it needs to draw each class: two pictures and a mark for
 * the current one.
 */
#pragma once

#include "client/data/tables/PlayerTables.h"
#include "client/player/FollowsPlayer.h"
#include "client/ui/PopUpBase.h"
#include "client/ui/lists/ItemCopies.h"

class ConditionColumnElement;
class Image;
class Slider;
class Sprite;
class TextLabel;

// The condition of the player, what each class of it does, and a way to fill it up.
class PopCondition : public FollowsPlayer<PopUpBase> {
    COMPONENT(PopCondition, FollowsPlayer<PopUpBase>)
public:
    struct ConditionInfo {
        RECORD(ConditionInfo)
        PlayerConditionType ConditionType{};
        Shared<Sprite> ConditionBigSprite, ConditionSmallSprite;
        Ref<SceneObject> Selection;
    };
    static Ref<PopCondition> CreatePopup();
    void OpenPopup();

protected:
    void OnPlayerChanged(const PlayerChanges& news) override;

private:
    // This one number is shown, compared with the player's rubies and named in the question; the
    // request itself carries no price.
    static constexpr int RecoveryPrice = 1000; // rubies

    void ShowCondition();
    void ShowClasses(PlayerConditionType current);
    void ShowEffects(PlayerConditionType current);
    void OnClickRecovery();
    Task<> Recover();

    Ref<TextLabel> _priceText, _curConditionText;
    std::vector<ConditionInfo> _conditionInfo;
    Ref<Image> _conditionImage;
    Ref<Slider> _conditionGauge;
    // Icon i gets the small picture of _conditionInfo[i], so both lists must keep the same order.
    std::vector<Ref<Image>> _conditionTypeIcon; // in the order of the classes
    Ref<ConditionColumnElement> _conditionColumnElement;
    // Rows copied from _conditionColumnElement, as many as the table has effects.
    ItemCopies<ConditionColumnElement> _columnList;
    // The second one is for fewer rubies than the price; exactly 1000 are enough.
    Color _priceColor, _lackColor;
};
