/*
 * Plays the reveal of a draw: closed doors, a touch or a skip, open doors, then the things and the
 * buttons. IntroAction clears the previous run, fills one slot for each gift and invites the touch
 * after a delay. Touch and skip both end in ObtainActionEnd, which starts the timed ShowResult.
 * Tweens and task are kept in handles, so that a new draw in the same window can stop what still
 * runs. The last draw in the net data decides which gifts are rare and which buy button is
 * offered.
 */
#include "client/mall/gacha/PopCostumeGachaObtainItem.h"

#include "client/app/sound/SoundManager.h"
#include "client/mall/gacha/CostumeGachaBuyButton.h"
#include "client/mall/gacha/CostumeGachaNetData.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Graphic.h"

DESCRIBE(PopCostumeGachaObtainItem, _useObtainRootObject, _oneDoorScale, _baseObtainObject, _fadeBackgroundObject,
         _touchStartObject, _skipBtnObject, _resultBtnGroup, _backgroundParticleObject, _getParticleEffectObject,
         _touchStartText, _buyButtons, _doorActionAnimationTime, _touchStartDelayTime, _screenTouchTextEffectStartAlpha,
         _screenTouchTextEffectEndAlpha, _screenTouchTextEffectActionTime, _getParticleEffectActiveDelayTime,
         _obtainListActiveDelayTime, _obtainListEffectDelayTime, _resultBtnGroupDelayTime,
         _obtainListFlashbarActionTime, _obtainListFlashbarTweenType, OnClickTouchStart, OnClickSkip, OnClickConfirm)

void PopCostumeGachaObtainItem::Open(const std::vector<Messages::GiftItemInfo>& obtainList) {
    OpenPop();
    _instance = this;
    IntroAction(obtainList);
}

void PopCostumeGachaObtainItem::ClosePopUp(bool isUnconditional) {
    // A plain close is refused until ShowResult has come to its end; a forced one goes through at
    // any time.
    if (_isEndAction || isUnconditional) ClosePop();
}

void PopCostumeGachaObtainItem::ClosePop() {
    _instance = nullptr;
    PopUpBase::ClosePop();
}

// ---- Closed doors

void PopCostumeGachaObtainItem::IntroAction(const std::vector<Messages::GiftItemInfo>& obtainList) {
    // This comes first, as a timer left from the previous run could open the new doors or show the
    // buttons too early.
    Reset();
    FillItems(obtainList);
    SetDoors(DoorState::Idle);
    _touchStartTween = Tween::DelayedCall(this, _touchStartDelayTime, [this] { InviteTouch(); });
}

void PopCostumeGachaObtainItem::Reset() {
    _isEndAction = false;
    _result.Stop();
    // The text effect repeats without end, so it has to be cancelled here; the other two may still
    // be waiting.
    for (TweenHandle* tween : {&_touchStartTween, &_touchStartActionEndTween, &_touchStartTextEffectTween})
        tween->Cancel();
    for (const auto& part : {_fadeBackgroundObject, _touchStartObject, _skipBtnObject, _resultBtnGroup,
                             _backgroundParticleObject, _getParticleEffectObject})
        part->SetActive(false);
}

// The gift doesn't say which machine it came from, so that is taken from the last draw. Without
// one, or for a thing that is no costume, the answer is no.
static bool IsRare(const Messages::GiftItemInfo& gift) {
    const auto& lastDraw = NetDataManager::CostumeGachaNetData().costumeGachaInfo();
    return lastDraw && gift.ObtainType == ObtainType::Costume &&
           CostumeGachaUtility::IsRareCostume(lastDraw->CostumeGachaMasterIndex, NetDataManager::PlayerData().Gender,
                                              gift.ItemId);
}

void PopCostumeGachaObtainItem::FillItems(const std::vector<Messages::GiftItemInfo>& obtainList) {
    _baseObtainObject->GetObject().SetActive(false);
    // The pool only grows: five gifts after a single one add four copies, and a later single draw
    // hides these four again.
    while (_obtainPool.size() < obtainList.size())
        _obtainPool.push_back(Instantiate(_baseObtainObject, _baseObtainObject->GetObject().Parent()));
    _useObtainCount = obtainList.size();
    constexpr float DoorsInRow = 5; // more of them become smaller
    // One door gets the larger scale, two to five keep 1, and ten shrink to 5 / 10 = 0.5, so that
    // the row keeps its width.
    _useObtainRootObject->SetLocalScale(
        Vector3(1, 1, 1) *
        (_useObtainCount == 1 ? _oneDoorScale : std::min(1.0f, DoorsInRow / static_cast<float>(_useObtainCount))));
    for (size_t i = 0; i < _obtainPool.size(); ++i) {
        _obtainPool[i]->GetObject().SetActive(i < _useObtainCount);
        // The pool may be longer than the list, so the count is checked before the list is read.
        if (i < _useObtainCount) _obtainPool[i]->SetData(obtainList[i], IsRare(obtainList[i]));
    }
}

void PopCostumeGachaObtainItem::SetDoors(DoorState state) {
    for (size_t i = 0; i < _useObtainCount; ++i) _obtainPool[i]->SetDoor(state);
}

void PopCostumeGachaObtainItem::InviteTouch() {
    _touchStartObject->SetActive(true);
    _skipBtnObject->SetActive(true);
    _touchStartTextEffectTween =
        Tween::Fade(*_touchStartText, {_screenTouchTextEffectStartAlpha, _screenTouchTextEffectEndAlpha},
                    _screenTouchTextEffectActionTime, {.repeats = -1, .loop = TweenEaseType::pingPong});
}

// The touch area goes at once, so a second touch can't start the roll again. The skip button
// stays, and can cut the roll short.
void PopCostumeGachaObtainItem::OnClickTouchStart() {
    _touchStartObject->SetActive(false);
    SetDoors(DoorState::Action);
    SoundManager::Instance().Play(FXSound::Costume_Gacha_Roll);
    _touchStartActionEndTween = Tween::DelayedCall(this, _doorActionAnimationTime, [this] { ObtainActionEnd(); });
}

// ---- Open doors

void PopCostumeGachaObtainItem::ObtainActionEnd() {
    // A skip may come while the roll's timer is still waiting. Left alone, it would call this
    // method again and start a second ShowResult.
    _touchStartActionEndTween.Cancel();
    _touchStartObject->SetActive(false);
    _skipBtnObject->SetActive(false);
    _fadeBackgroundObject->SetActive(true);
    SetDoors(DoorState::Finish);
    UpdateUI_CostumeGachaBuyBtn();
    _result = StartTask(ShowResult());
}

// The first three waits add up: with the defaults the particles come 0.15 s after the doors, the
// things at 0.35 s and their effect at 0.95 s. The buttons' delay counts from the doors, so the
// earlier waits are taken off: 2 - 0.95 leaves 1.05 s.
Task<> PopCostumeGachaObtainItem::ShowResult() {
    co_await Wait::Seconds(_getParticleEffectActiveDelayTime);
    _backgroundParticleObject->SetActive(true);
    _getParticleEffectObject->SetActive(true);
    SoundManager::Instance().Play(FXSound::Item_Get);
    co_await Wait::Seconds(_obtainListActiveDelayTime);
    for (size_t i = 0; i < _useObtainCount; ++i) _obtainPool[i]->ShowItem();
    co_await Wait::Seconds(_obtainListEffectDelayTime);
    for (size_t i = 0; i < _useObtainCount; ++i)
        _obtainPool[i]->AppearAction(_obtainListFlashbarActionTime, _obtainListFlashbarTweenType);
    co_await Wait::Seconds(_resultBtnGroupDelayTime - _getParticleEffectActiveDelayTime - _obtainListActiveDelayTime -
                           _obtainListEffectDelayTime);
    _resultBtnGroup->SetActive(true);
    _isEndAction = true;
}

// Once more as before.
void PopCostumeGachaObtainItem::UpdateUI_CostumeGachaBuyBtn() {
    const auto& lastDraw = NetDataManager::CostumeGachaNetData().costumeGachaInfo();
    const auto machine =
        lastDraw ? CostumeGachaUtility::GetCostumeGachaMasterTableData(lastDraw->CostumeGachaMasterIndex) : nullptr;
    for (const auto& button : _buyButtons) {
        // Only a button of the same buy type as the last draw is shown. A machine is found only if
        // there was a last draw, so testing it first also guards the read of the buy type; with
        // neither, all buttons are hidden.
        const bool isShown = machine && button->BuyType() == lastDraw->buyType;
        button->GetObject().SetActive(isShown);
        if (isShown) button->UpdateBuyButton(machine);
    }
}
