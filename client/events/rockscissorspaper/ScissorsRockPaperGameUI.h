#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/events/rockscissorspaper/ScissorsRockPaperType.h"
#include "protocol/Enums.h"

class Animator;
class Image;
class ScissorsRockPaperRewardUI;
class Sprite;

// The board of the game: the hands of the host and the player, the lamps that say how it ended, and the prizes. Its
// lights run by themselves; the panel says what has happened.
class ScissorsRockPaperGameUI : public CommonBehaviour {
    COMPONENT(ScissorsRockPaperGameUI, CommonBehaviour)
public:
    void InitUI(std::vector<int> boardValues, int rate); // what each prize is worth at the lowest rate
    void SetBoardRate(int rate);

    void DefaultAction(); // nobody plays
    void StartAction();   // the player chooses his hand
    // Until the show is over. Who wins also sees which prize it is, from 1 on.
    Task<> SetResultAction(RockScissorPaperResultType gameResult, int rewardIndex, ScissorsRockPaperType userHand);

    // The hand that the host must have had; none without one of the player.
    static ScissorsRockPaperType GetNPCScissorsRockPaperType(ScissorsRockPaperType userHand,
                                                             RockScissorPaperResultType gameResult);

private:
    void StopLights();
    Task<> ScissorsRockPaperRandomAction(float changeTime);
    Task<> ResultUISequenceAction();
    Task<> ResultUIAllBlinkAction();
    Task<> RewardUIRandomAction();
    Task<> RewardUIWinAction(int rewardIndex);
    Task<> Throw(ScissorsRockPaperType hostHand, ScissorsRockPaperType userHand);

    void SetHand(Image& image, ScissorsRockPaperType hand) const;
    void SetUserHandShown(bool isShown);
    void SetResultUIOnOff(RockScissorPaperResultType lit); // None: no lamp
    void SetRewardUIEnbleOne(int index);                   // from 0 on; -1: none

    std::vector<Ref<SceneObject>> _resultUIInfo; // the lights of the lamps, in the order of the results
    Ref<Image> _backBoardImage;
    std::vector<Color> _backBoardXrateColors; // of that, by the rate
    std::vector<Ref<ScissorsRockPaperRewardUI>> _scissorsRockPaperRewardUI;
    Ref<Image> _scissorsRockPaperImage, _userHandImage;
    Ref<SceneObject> _userEmptyObject; // until he has chosen
    Shared<Sprite> _scissors, _rock, _paper;
    Ref<Animator> _throw;

    float _defaultScissorsRockPaperRandomChangeTime = 0.2f, _startScissorsRockPaperRandomChangeTime = 0.2f; // seconds
    float _defaultResultUISequenceChangeTime = 0.2f, _startResultUIBlinkTime = 0.2f;
    float _defaultRewardUIRandomChangeTime = 0.2f;
    float _throwTime = 0.7f;
    int _winRewardLoopCount = 2;
    float _winRewardChangeTime = 0.1f, _winRewardChangeAddTime = 0.005f, _winRewardEndDelayTime = 3;
    float _loseDelayTimeTime = 1, _drawDelayTimeTime = 1;

    std::vector<int> _boardValues;
    TaskHandle _hands, _lamps, _boards;
};
