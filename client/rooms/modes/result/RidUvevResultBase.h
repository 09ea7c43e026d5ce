#pragma once

#include "client/avatar/AvatarManager.h"
#include "client/rooms/modes/result/RidUvevResultData.h"
#include "client/ui/PopUpBase.h"
#include "engine/task/Task.h"
#include "engine/tween/Ease.h"

class AvatarWindow;
class Image;
class ParticleSystem;
class RectTransform;
class ResultLevelUI;
class ResultRewardUI;
class RidUvevResultPlayerRankUI;
class Sprite;
class TextLabel;

struct RankSprite {
    RECORD(RankSprite)
    int Rank = 0;
    Shared<Sprite> RankIcon, RankBG;
};
struct TeamColorSprite {
    RECORD(TeamColorSprite)
    ::TeamColor TeamColor{};
    Shared<Sprite> BGSprite;
};

// The end of a dance in a room, as a show: the title, the song, the dancers in their order with all that they reached,
// and what the player gets for it. Every way on leads back to the room. The kinds of results add their own parts.
class RidUvevResultBase : public PopUpBase {
    COMPONENT(RidUvevResultBase, PopUpBase)
public:
    void ClosePopUp(bool isUnconditional) override; // at any moment of the show

protected:
    void Wake() override;
    void Fill(const RidUvevResultData& resultData); // and begins the show

    // The show of a deriving class, in this order.
    virtual bool IsWin() const { return true; }
    virtual void ShowDancer();                        // the player himself, celebrating or not
    virtual Task<> ShowDefeat() { co_return; }        // after the title
    virtual Task<> ShowSpecialReward() { co_return; } // before the usual ones
    virtual void CountPoints() {}                     // the last of the rewards

    Task<> Appear(const Ref<RectTransform>& part, float seconds); // it slides in; the next one may begin a bit earlier
    int MyRank() const;                                           // 0 for who isn't listed
    void OnClickConfirm() { ClosePopUp(/*isUnconditional=*/false); }
    void OnClickBuffList();
};
