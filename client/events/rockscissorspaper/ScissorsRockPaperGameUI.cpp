/*
 * Draws the board of the game: hands flicker, lamps blink and prizes light up until a result
 * arrives. The lights run as tasks in three handles; DefaultAction, StartAction and
 * SetResultAction stop them first, so that no endless task paints over the new state. InitUI has
 * to come before DefaultAction, as the light on the prizes needs _boardValues. SetResultAction
 * leaves the board standing as it ended, until one of the other two starts the lights again.
 */
#include "client/events/rockscissorspaper/ScissorsRockPaperGameUI.h"

#include "client/app/sound/SoundManager.h"
#include "client/events/rockscissorspaper/ScissorsRockPaperRewardUI.h"
#include "engine/animation/Animator.h"
#include "engine/core/Random.h"
#include "engine/render/Sprite.h"
#include "engine/ui/Image.h"

DESCRIBE_ENUM(ScissorsRockPaperType, None, Scissors, Rock, Paper, Max)
DESCRIBE(ScissorsRockPaperGameUI, _resultUIInfo, _backBoardImage, _backBoardXrateColors, _scissorsRockPaperRewardUI,
         _scissorsRockPaperImage, _userHandImage, _userEmptyObject, _scissors, _rock, _paper, _throw,
         _defaultScissorsRockPaperRandomChangeTime, _startScissorsRockPaperRandomChangeTime,
         _defaultResultUISequenceChangeTime, _startResultUIBlinkTime, _defaultRewardUIRandomChangeTime, _throwTime,
         _winRewardLoopCount, _winRewardChangeTime, _winRewardChangeAddTime, _winRewardEndDelayTime, _loseDelayTimeTime,
         _drawDelayTimeTime)

using Hand = ScissorsRockPaperType;
using Result = RockScissorPaperResultType;

static void Play(FXSound sound) { SoundManager::Instance().Play(sound); }

// Any but the one before, where there is another one.
static int PickOther(int from, int toExclusive, int before) {
    // Starting with the last value makes the loop run at least once. The hands are 1 to 3, so
    // after 2 comes 1 or 3. With a single value to pick from, the break lets it repeat, or the
    // loop would never end.
    int picked = before;
    while (picked == before) {
        picked = Random::Range(from, toExclusive);
        if (toExclusive - from < 2) break;
    }
    return picked;
}

// ---- What it shows

void ScissorsRockPaperGameUI::InitUI(std::vector<int> boardValues, int rate) {
    _boardValues = std::move(boardValues);
    SetBoardRate(rate);
    SetRewardUIEnbleOne(-1);
}

void ScissorsRockPaperGameUI::SetBoardRate(int rate) {
    // Rate 3 takes colour 2, counted from 0. A rate without a colour leaves the present one.
    if (rate >= 1 && rate <= std::ssize(_backBoardXrateColors))
        _backBoardImage->SetColor(_backBoardXrateColors[rate - 1]);
    for (size_t i = 0; i < _scissorsRockPaperRewardUI.size(); ++i) {
        // Boards without a value are hidden: of 5 boards with 4 values the last one goes. A value
        // of 100 at rate 3 reads 300.
        _scissorsRockPaperRewardUI[i]->GetObject().SetActive(i < _boardValues.size());
        if (i < _boardValues.size()) _scissorsRockPaperRewardUI[i]->SetBoardQtyText(_boardValues[i] * rate);
    }
}

// None and Max leave the sprite as it is.
void ScissorsRockPaperGameUI::SetHand(Image& image, Hand hand) const {
    if (hand == Hand::Scissors) image.SetSprite(_scissors);
    if (hand == Hand::Rock) image.SetSprite(_rock);
    if (hand == Hand::Paper) image.SetSprite(_paper);
}

void ScissorsRockPaperGameUI::SetUserHandShown(bool isShown) {
    _userHandImage->GetObject().SetActive(isShown);
    _userEmptyObject->SetActive(!isShown);
}

void ScissorsRockPaperGameUI::SetResultUIOnOff(Result lit) {
    for (int i = 0; i < std::ssize(_resultUIInfo); ++i) _resultUIInfo[i]->SetActive(i == static_cast<int>(lit));
}

void ScissorsRockPaperGameUI::SetRewardUIEnbleOne(int index) {
    for (int i = 0; i < std::ssize(_scissorsRockPaperRewardUI); ++i)
        _scissorsRockPaperRewardUI[i]->SetActiveBoard(i == index);
}

// ---- Before and while the player chooses

void ScissorsRockPaperGameUI::DefaultAction() {
    StopLights();
    SetUserHandShown(false);
    _hands = StartTask(ScissorsRockPaperRandomAction(_defaultScissorsRockPaperRandomChangeTime));
    _lamps = StartTask(ResultUISequenceAction());
    _boards = StartTask(RewardUIRandomAction());
}

void ScissorsRockPaperGameUI::StartAction() {
    StopLights();
    SetUserHandShown(false);
    // No task lights the prizes while the player chooses, so the one left lit is put out here.
    SetRewardUIEnbleOne(-1);
    _hands = StartTask(ScissorsRockPaperRandomAction(_startScissorsRockPaperRandomChangeTime));
    _lamps = StartTask(ResultUIAllBlinkAction());
}

void ScissorsRockPaperGameUI::StopLights() {
    for (TaskHandle* lights : {&_hands, &_lamps, &_boards}) lights->Stop();
}

Task<> ScissorsRockPaperGameUI::ScissorsRockPaperRandomAction(float changeTime) {
    // The wait is the step of the loop, so the first hand shows at once. Starting at 0, which is
    // None, leaves all three hands open for the first pick. Only stopping its handle ends it.
    for (int hand = 0;; co_await Wait::Seconds(changeTime)) {
        hand = PickOther(static_cast<int>(Hand::Scissors), static_cast<int>(Hand::Max), hand);
        SetHand(*_scissorsRockPaperImage, static_cast<Hand>(hand));
    }
}

Task<> ScissorsRockPaperGameUI::ResultUISequenceAction() {
    for (;;)
        for (Result lit : {Result::Draw, Result::Win, Result::Lose}) {
            SetResultUIOnOff(lit);
            co_await Wait::Seconds(_defaultResultUISequenceChangeTime);
        }
}

Task<> ScissorsRockPaperGameUI::ResultUIAllBlinkAction() {
    for (bool isOn = true;; isOn = !isOn) {
        for (const Ref<SceneObject>& lamp : _resultUIInfo) lamp->SetActive(isOn);
        co_await Wait::Seconds(_startResultUIBlinkTime);
    }
}

Task<> ScissorsRockPaperGameUI::RewardUIRandomAction() {
    // Counted once, so a new number of prizes reaches this light with the next DefaultAction.
    const int count = static_cast<int>(std::min(_scissorsRockPaperRewardUI.size(), _boardValues.size()));
    // PickOther needs at least one value to pick from.
    if (count == 0) co_return;
    for (int lit = -1;; co_await Wait::Seconds(_defaultRewardUIRandomChangeTime)) {
        lit = PickOther(0, count, lit);
        SetRewardUIEnbleOne(lit);
    }
}

// ---- How it ended

Hand ScissorsRockPaperGameUI::GetNPCScissorsRockPaperType(Hand userHand, Result gameResult) {
    // The result is the player's: his scissors with Win give the host paper, with Lose rock. A
    // result that is neither copies his hand, as a draw does.
    switch (userHand) {
    case Hand::Scissors:
        return gameResult == Result::Win ? Hand::Paper : gameResult == Result::Lose ? Hand::Rock : Hand::Scissors;
    case Hand::Rock:
        return gameResult == Result::Win ? Hand::Scissors : gameResult == Result::Lose ? Hand::Paper : Hand::Rock;
    case Hand::Paper:
        return gameResult == Result::Win ? Hand::Rock : gameResult == Result::Lose ? Hand::Scissors : Hand::Paper;
    default: return Hand::None;
    }
}

Task<> ScissorsRockPaperGameUI::SetResultAction(Result gameResult, int rewardIndex, Hand userHand) {
    StopLights();
    // The lamps stay dark until the hands are open, or they would give the result away.
    SetResultUIOnOff(Result::None);
    // Without a known result there is nothing to throw; the caller goes on at once.
    if (gameResult != Result::Win && gameResult != Result::Draw && gameResult != Result::Lose) co_return;
    co_await Throw(GetNPCScissorsRockPaperType(userHand, gameResult), userHand);
    SetResultUIOnOff(gameResult);
    if (gameResult == Result::Win) {
        Play(FXSound::Rock_win_fx_a);
        co_await RewardUIWinAction(rewardIndex);
    } else {
        Play(gameResult == Result::Lose ? FXSound::Rock_lose_fx_b : FXSound::Rock_draw_fx_a);
        co_await Wait::Seconds(gameResult == Result::Lose ? _loseDelayTimeTime : _drawDelayTimeTime);
    }
}

// Both swing their fists, and open them in the same moment.
Task<> ScissorsRockPaperGameUI::Throw(Hand hostHand, Hand userHand) {
    SetUserHandShown(true);
    // The closed fist of the swing is the sprite for rock.
    for (const Ref<Image>& image : {_scissorsRockPaperImage, _userHandImage}) SetHand(*image, Hand::Rock);
    _throw->Play("Throw");
    // Nothing waits for the animation itself, so _throwTime has to fit its length.
    co_await Wait::Seconds(_throwTime);
    SetHand(*_scissorsRockPaperImage, hostHand);
    SetHand(*_userHandImage, userHand);
}

// A light goes round the prizes, slower and slower, and stops on the right one when it comes there for the last time.
Task<> ScissorsRockPaperGameUI::RewardUIWinAction(int rewardIndex) {
    const int count = static_cast<int>(std::min(_scissorsRockPaperRewardUI.size(), _boardValues.size()));
    // The loop below ends only when lit meets the index, so one out of range would keep it running
    // for ever. This also keeps a count of 0 away from the remainder.
    if (rewardIndex < 1 || rewardIndex > count) co_return;
    float changeTime = _winRewardChangeTime;
    // With 5 prizes, index 3 and 2 loops it lights 1, 2, 3, 4, 5, 1, 2 and then stays on 3.
    // Arrivals are counted when lit moves on to the prize, before it is shown. From 0.1 in steps
    // of 0.005, those seven waits grow from 0.105 to 0.135 seconds.
    for (int lit = 1, arrivals = 0; arrivals < _winRewardLoopCount || lit != rewardIndex;) {
        SetRewardUIEnbleOne(lit - 1);
        lit = lit % count + 1;
        if (lit == rewardIndex) ++arrivals;
        changeTime += _winRewardChangeAddTime;
        Play(FXSound::Rock_win_rewardr_a);
        co_await Wait::Seconds(changeTime);
    }
    SetRewardUIEnbleOne(rewardIndex - 1);
    Play(FXSound::Rock_win_result_fx_a);
    co_await Wait::Seconds(_winRewardEndDelayTime);
}
