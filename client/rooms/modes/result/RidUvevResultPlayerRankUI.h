#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/rooms/modes/result/RidUvevResultData.h"

class Button;
class Image;
class ReverseBadge;
class Sprite;
class TextCountAnimation;
class TextLabel;

// How one dancer has done.
class RidUvevResultPlayerRankUI : public CommonBehaviour {
    COMPONENT(RidUvevResultPlayerRankUI, CommonBehaviour)
public:
    void Initialize(const Shared<Sprite>& bgSprite); // nobody
    void SetRankInfo(const RidUvevResultPlayerData& playerResultInfo, const Shared<Sprite>& rankSprite,
                     const Shared<Sprite>& bgSprite);
    void EnableTotalScore(bool enable);
    void EnableJudgeMentInfo(bool enable);
    void DelayReverseUI(int level); // shows with which level of reverse notes he danced

private:
    void OnClickFriendAdd();

    Ref<SceneObject> _uiGroup, _resultInfoGroup;
    Ref<Image> _bgImage, _rankIconImage;
    Ref<TextLabel> _rankText, _nickNameText;
    Ref<TextCountAnimation> _totalScoreCountAniText;
    std::vector<Ref<TextCountAnimation>> _judgementCountAniTexts; // from the best one to Miss
    Ref<Button> _friendAddButton;
    Ref<SceneObject> _isMineObject;
    Ref<Image> _maxPerfectMaxComboImage;
    Shared<Sprite> _maxPerfectSprite, _maxComboSprite;
    Ref<ReverseBadge> _reverse;

    int64_t seq = -1; // whom the button asks to be a friend; -1 for nobody
    RidUvevResultPlayerData _player;
};
