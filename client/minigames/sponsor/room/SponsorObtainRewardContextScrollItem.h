#pragma once

#include "client/base/CommonBehaviour.h"

class Animator;
class BaseItemSlotUI_Mini;
class TextLabel;
struct RewardContextData;

// A line of the live feed: a win, or a remark on what is left.
class SponsorObtainRewardContextScrollItem : public CommonBehaviour {
    COMPONENT(SponsorObtainRewardContextScrollItem, CommonBehaviour)
public:
    void SetData(const RewardContextData& context, bool isNew);

private:
    void ShowWin(const RewardContextData& win);
    void ShowRemark(std::string_view key);

    Ref<SceneObject> _rewardTypeObject, _textTypeObject;
    Ref<BaseItemSlotUI_Mini> _itemSlot;
    Ref<TextLabel> _itemDescText, _descText;
    Ref<SceneObject> _normalBGObject, _specialBGObject;
    Ref<Animator> _arrival;
};
