#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/data/tables/PlayerTables.h"

class TextLabel;

// The condition on the status bar: the icon of its class, and its value. A touch shows what it means.
class StatusBarConditionUI : public CommonBehaviour {
    COMPONENT(StatusBarConditionUI, CommonBehaviour)
public:
    struct ConditionInfo {
        RECORD(ConditionInfo)
        PlayerConditionType conditionType{};
        Ref<SceneObject> groupObject;
    };
    void SetCondition(int condition);
    void AppearAction() { GetObject().SetActive(true); }
    void DisappearAction() { GetObject().SetActive(false); }
    void OnClickConditionPop();

private:
    std::vector<ConditionInfo> _conditionInfos;
    Ref<TextLabel> _conditionValueText;
};
