#pragma once

#include "client/rooms/modes/result/RidUvevResultData.h"
#include "client/ui/PopUpBase.h"
#include "engine/core/Vector.h"
#include "engine/task/Task.h"
#include "engine/tween/Ease.h"

class Animator;
class AvatarWindow;
class Image;
class ParticleSystem;
class RectTransform;
class ResultLevelUI;
class ResultRewardUI;
class RidUvevResultPlayerRankUI;
class Sprite;
class TextLabel;

struct RankSpriteInfo {
    RECORD(RankSpriteInfo)
    int Rank = 0;
    Shared<Sprite> IconSprite, BGSprite;
};
struct TeamRankBGInfo {
    RECORD(TeamRankBGInfo)
    ::TeamColor TeamColor{};
    Shared<Sprite> BGSprite;
};

// The end of a dance in a room, as a show: the title, the song, the dancers in their order with all that they reached,
// and what the player gets for it. Every way on leads back to the room, at any moment of the show. The kinds of results
// add their own parts.
class RidUvevResultBase : public PopUpBase {
    COMPONENT(RidUvevResultBase, PopUpBase)
public:
    void ClosePopUp(bool isUnconditional) override;

protected:
    void Wake() override;
    void Fill(std::shared_ptr<const RidUvevResultData> resultData); // and begins the show

    // What deriving classes do in it, in this order.
    virtual bool IsWin() const { return true; }
    virtual void ShowDancer();                        // the player himself
    virtual Task<> ShowDefeat() { co_return; }        // after the title
    virtual Task<> ShowSpecialReward() { co_return; } // before the usual ones
    virtual void CountPoints() {}                     // the last of the rewards

    const RidUvevResultData& Data() const { return *_resultData; }
    int MyRank() const; // 0 for who isn't listed
    // It slides in; what follows may begin a little earlier.
    void HidePart(const Ref<RectTransform>& part) { MovePart(part, 1, 0); }
    Task<> ShowPart(Ref<RectTransform> part);

private:
    void FillTitle();
    void FillRanks();
    Shared<Sprite> BackgroundOf(const RidUvevResultPlayerData& player) const;
    void MovePart(const Ref<RectTransform>& part, float way, float seconds);
    Task<> ResulAnimation();
    Task<> ShowRanks();
    Task<> ShowRewards();
    void Celebrate();
    void OnClickConfirm() { ClosePopUp(/*isUnconditional=*/false); }
    void OnClickBuffList();

    Ref<SceneObject> _uiGroup, _buttonGroup, _prticleEffectGroup, _succesAnimationGroup;
    std::vector<Ref<ParticleSystem>> _fireWorkParticle;
    Ref<Image> _gameCategoryImg;
    Ref<Animator> _titleBgAnimator;
    std::string _titleBgAnimState = "Show";
    Ref<TextLabel> _gameCategoryText, _noteTypeDifficultyText, _musicInfoText, _bpmText;
    Ref<TextLabel> _xPerfectComboText; // the heading of that column
    std::vector<Ref<RidUvevResultPlayerRankUI>> _rankUIList;
    std::vector<RankSpriteInfo> _rankSpriteInfo;
    Shared<Sprite> _privateDefaultRankBGSprite;
    std::vector<TeamRankBGInfo> _teamRankBGInfo;
    Ref<TextLabel> _myRankText;
    Ref<ResultLevelUI> _level;
    Ref<ResultRewardUI> _exp, _den;
    Ref<AvatarWindow> _avatar;
    Ref<SceneObject> _buffButton; // shows while buffs are at work

    Ref<RectTransform> _appearTitleObject, _appearInfoObject, _appearRankObject, _appearRewardObject,
        _appearButtonObject;
    float _appearXOffset = 2000, _appearAnimationTime = 0.45f;
    TweenEaseType _appearTweenType = TweenEaseType::easeOutCubic;
    float _appearDecreasTime = 0.3f; // by which the next part begins earlier
    float _totalScoreDelayTime = 0.5f, _judgeMentDelayTime = 0.7f;

    std::map<const RectTransform*, Vector2> _homes; // where the parts stay
    std::shared_ptr<const RidUvevResultData> _resultData;
};
