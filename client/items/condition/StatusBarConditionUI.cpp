/*
 * Shows the condition as a number and as the group of its class, and opens PopCondition on a
 * touch.
 */
#include "client/items/condition/StatusBarConditionUI.h"

#include "client/items/buff/BuffNetData.h"
#include "client/items/condition/PlayerConditionUtility.h"
#include "client/items/condition/PopCondition.h"
#include "client/net/NetDataManager.h"
#include "engine/core/Format.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(StatusBarConditionUI::ConditionInfo, conditionType, groupObject)
DESCRIBE(StatusBarConditionUI, _conditionInfos, _conditionValueText, OnClickConditionPop)

void StatusBarConditionUI::SetCondition(int condition) {
    // The condition-free state goes before the class of the number. It is read only here, so a
    // change of it shows with the next call.
    PlayerConditionType type = NetDataManager::BuffNetData().IsConditionFree()
                                   ? PlayerConditionType::Infinity
                                   : PlayerConditionUtility::GetConditionType(condition);
    // Switches the other groups off as well; a class without an entry leaves them all hidden.
    for (const ConditionInfo& info : _conditionInfos) info.groupObject->SetActive(info.conditionType == type);
    _conditionValueText->SetText(Format("{0}%", condition));
}

void StatusBarConditionUI::OnClickConditionPop() {
    if (Ref<PopCondition> popup = PopCondition::CreatePopup()) popup->OpenPopup();
}
