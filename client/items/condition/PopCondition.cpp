/*
 * Draws the player's condition with its classes and effects, and offers to fill it up for rubies.
 * ShowCondition redraws all of it from PlayerData, on opening and whenever news of the condition
 * or the items comes. A click on recovery passes two checks and a question before Recover sends
 * the request. Nothing here writes the new condition; it shows once the news of it arrives.
 */
#include "client/items/condition/PopCondition.h"

#include "client/app/language/LanguageUtility.h"
#include "client/data/CSVDataManager.h"
#include "client/items/condition/ConditionColumnElement.h"
#include "client/items/condition/PlayerConditionUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/player/PlayerPacket.h"
#include "client/shop/StoreProductUtility.h"
#include "client/tutorial/TutorialUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopCondition::ConditionInfo, ConditionType, ConditionBigSprite, ConditionSmallSprite, Selection)
DESCRIBE(PopCondition, _priceText, _curConditionText, _conditionInfo, _conditionImage, _conditionGauge,
         _conditionTypeIcon, _conditionColumnElement, _priceColor, _lackColor, OnClickRecovery)

Ref<PopCondition> PopCondition::CreatePopup() { return CreateFrom<PopCondition>("Popup/Condition/PopCondition"); }

void PopCondition::OpenPopup() {
    OpenPop();
    ShowCondition();
    TutorialUtility::CheckTutorialStart(TutorialType::Condition);
}

void PopCondition::OnPlayerChanged(const PlayerChanges& news) {
    if (news.Condition || news.Items) ShowCondition();
}

void PopCondition::ShowCondition() {
    const PlayerInfo& player = NetDataManager::PlayerData();
    _curConditionText->SetText(Format("{0}%", player.Ap));
    // The cast comes before the division, as whole numbers would give 0 for everything below the
    // maximum.
    _conditionGauge->SetValue(static_cast<float>(player.Ap) / PlayerConditionUtility::MAX_CONDITION_VALUE);
    ShowClasses(player.ConditionType());
    ShowEffects(player.ConditionType());
    _priceText->SetText(Format("{0:#,##0}", RecoveryPrice));
    _priceText->SetColor(player.Ruby() < RecoveryPrice ? _lackColor : _priceColor);
}

void PopCondition::ShowClasses(PlayerConditionType current) {
    // Entry i of both lists belongs together, so the loop ends with the shorter one.
    for (size_t i = 0; i < _conditionInfo.size() && i < _conditionTypeIcon.size(); ++i) {
        const ConditionInfo& info = _conditionInfo[i];
        bool isCurrent = info.ConditionType == current;
        // Set only on a match: if no entry has the current class, the former picture stays.
        if (isCurrent) _conditionImage->SetSprite(info.ConditionBigSprite);
        info.Selection->SetActive(isCurrent);
        _conditionTypeIcon[i]->SetSprite(info.ConditionSmallSprite);
        _conditionTypeIcon[i]->SetAlpha(isCurrent ? 1 : 0.7f);
    }
}

void PopCondition::ShowEffects(PlayerConditionType current) {
    const auto& effects = CSVDataManager::CONDITION;
    // Takes one row for each entry of the table; rows 0, 2, 4 and so on get the stripe.
    std::span rows = _columnList.Take(_conditionColumnElement, effects.Count());
    for (int i = 0; i < effects.Count(); ++i) rows[i]->SetData(*effects[i], current, /*isStriped=*/i % 2 == 0);
}

void PopCondition::OnClickRecovery() {
    // Comes before the price check, so at full condition the player hears of that first, however
    // many rubies there are.
    if (NetDataManager::PlayerData().Ap >= PlayerConditionUtility::MAX_CONDITION_VALUE)
        return MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription("pop_msg_AP_charge_max"));
    if (!StoreProductUtility::CheckBuyPrice(MonetaryType::Ruby, RecoveryPrice, /*usePopStore=*/true,
                                            {this, &PopCondition::ClosePop}))
        return;
    // The request waits for the confirmation; cancelling starts nothing.
    MessageBoxUtility::MessageBoxConfirmCancel(
        LanguageUtility::GetDescriptionFormat("msg_AP_charge_notice", RecoveryPrice),
        {this, [this] { StartTask(Recover()); }});
}

Task<> PopCondition::Recover() {
    // No result is handled here, since a success reaches the popup through OnPlayerChanged.
    co_await PacketManager::GetPacketProc<PlayerPacket>().RequestChargeAp().Succeeds(); // or the player is told
}
