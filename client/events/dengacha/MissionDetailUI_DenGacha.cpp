/*
 * Shows a draw event with its rewards, its price and the time until the next free draw, and
 * carries out a draw. The server settles the prize first; the running light afterwards merely
 * leads to the index it gave. Draw asks, checks the price, sends the request, keeps the result in
 * _draw, plays the light and ends in ShowPrize. The processing flag spans the time between result
 * and prize, so that leaving the page early can still show what was won.
 */
#include "client/events/dengacha/MissionDetailUI_DenGacha.h"

#include "client/app/language/LanguageUtility.h"
#include "client/events/EventPacket.h"
#include "client/events/dengacha/EventDenGachaUtility.h"
#include "client/events/dengacha/MissionRewardUI_DenGacha.h"
#include "client/items/MonetaryUtility.h"
#include "client/items/obtain/ObtainProbUtility.h"
#include "client/items/obtain/PopObtainItem.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/shop/StoreProductUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/motion/SkelAnimUtility.h"
#include "client/ui/widgets/Countdown.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(MissionDetailUI_DenGacha, _missionRewardUI_DenGacha, _freeDenGachaRemainTimeText, _freeDenGacharemainCountText,
         _denGachaRubyNeedCount, _denGachaButton, _freeBtnGroup, _rubyBtnGroup, _rubyImage, _boderImg_on, _fxImg_1,
         _fxImg_2, _dj, _borderAlphaStartValue, _borderAnimaionDuration, _fxBlinkTime, OnClickDenGacha, OnClickProbInfo)

// ---- What it shows

void MissionDetailUI_DenGacha::OpenDetailUI() {
    // Puts out lights and stops tweens left from an earlier showing.
    Release();
    SkelAnimUtility::SetAnimation(_dj, "Idle", /*loop=*/true);
    const auto row = EventDenGachaUtility::GetDenGachaEventInfo(CurrentEventIndex());
    // Without a row the reward list is emptied, so no rewards of a former event stay visible.
    _missionRewardUI_DenGacha->SetRewardUI(row ? row->RewardInfoList() : std::vector<EventRewardInfo>());
    RefreshDetailUI();
}

void MissionDetailUI_DenGacha::RefreshDetailUI() {
    const Messages::EventDenGacha* gacha = NetDataManager::EventData().EventDenGacha.Find(CurrentEventIndex());
    const auto row = EventDenGachaUtility::GetDenGachaEventInfo(CurrentEventIndex());
    // The button needs both the net data and the table row; if either is missing, the remaining
    // fields keep their values.
    _denGachaButton->GetObject().SetActive(gacha && row);
    if (!gacha || !row) return;
    _isFree =
        !Countdown::Show(*_freeDenGachaRemainTimeText, {.end = DateTime(gacha->FreeGachaTime),
                                                        .keys = {"den_gacha_free_period_1", "den_gacha_free_period_2",
                                                                 "den_gacha_free_period_3", "den_gacha_free_period_4"},
                                                        .endKey = "",
                                                        .onEnd = {this, &MissionDetailUI_DenGacha::RefreshDetailUI}});
    _needRubyCount = row->RubyGachaCost;
    _freeDenGacharemainCountText->SetText(
        LanguageUtility::GetDescriptionFormat("den_gacha_count", gacha->RubyGachaCount));
    // A free draw doesn't need any ruby draws to be left. With none left and the countdown still
    // running, the button is locked until the refresh at its end.
    _denGachaButton->SetInteractable(_isFree || gacha->RubyGachaCount >= 1);
    _freeBtnGroup->SetActive(_isFree);
    _rubyBtnGroup->SetActive(!_isFree);
    _rubyImage->SetSprite(MonetaryUtility::GetSprite_ObtainItemThumb(MonetaryType::Ruby));
    _denGachaRubyNeedCount->SetText(std::to_string(_needRubyCount));
}

// ---- Drawing

void MissionDetailUI_DenGacha::OnClickDenGacha() {
    // One draw at a time: clicks during the question, the request or the light are ignored.
    if (!_drawTask.IsRunning()) _drawTask = StartTask(Draw());
}

Task<> MissionDetailUI_DenGacha::Draw() {
    const std::string question = LanguageUtility::GetDescription("pop_event_confirm_des");
    if (co_await MessageBoxUtility::AskConfirmCancel(question) != MessageBoxAnswer::Confirm) co_return;
    // _isFree is read after the answer, because the countdown may have ended and refreshed it
    // while the question was open.
    if (!_isFree && !StoreProductUtility::CheckBuyPrice(MonetaryType::Ruby, _needRubyCount)) co_return;
    auto& service = PacketManager::GetPacketProc<EventPacket>();
    PendingRequest request = _isFree ? service.RequestReceiveEventDenGachaFree(CurrentEventIndex())
                                     : service.RequestReceiveEventDenGachaRuby(CurrentEventIndex());
    if (!co_await std::move(request).Succeeds()) co_return;
    // Stored in a member, since DisableDetailUI may have to show the prize before this task gets
    // there.
    _draw = NetDataManager::EventData().LastDraw;
    SetProcessing(true);
    // The count and the countdown already reflect the draw while the light is still running.
    RefreshDetailUI();
    const int drawn = _draw.RewardIndex;
    // An index outside the shown rewards skips the light, but the prize is still shown.
    if (drawn >= 0 && drawn < _missionRewardUI_DenGacha->Count()) co_await DenGachaAction(drawn);
    ShowPrize();
}

Task<> MissionDetailUI_DenGacha::DenGachaAction(int goalPoint) {
    SkelAnimUtility::SetAnimation(_dj, "Action", /*loop=*/false, /*blend=*/0.25f);
    // Queued behind the action, so the figure returns to idling by itself.
    SkelAnimUtility::AddAnimation(_dj, "Idle", /*loop=*/true, /*blend=*/0.25f);
    _boderImg_on->SetActive(true);
    _boderTween = Tween::Fade(*_boderImg_on, {_borderAlphaStartValue, 1}, _borderAnimaionDuration,
                              {.ease = TweenEaseType::easeInOutCubic, .repeats = -1, .loop = TweenEaseType::pingPong});
    co_await _missionRewardUI_DenGacha->Draw(goalPoint);
    // The value runs from 0 to 2, so each image is lit for half a round. With a blink time of 0.5
    // a round takes 1 second: _fxImg_2 for the first half, _fxImg_1 for the second.
    _starFxTween = Tween::Value(this, {0, 2}, 2 * _fxBlinkTime,
                                [this](float time) {
                                    _fxImg_1->SetActive(time >= 1);
                                    _fxImg_2->SetActive(time < 1);
                                },
                                {.repeats = -1});
    co_await _missionRewardUI_DenGacha->ShowResult(goalPoint);
}

void MissionDetailUI_DenGacha::ShowPrize() {
    // Ends the effects and the processing state before the popup opens, so the page is at rest
    // behind it.
    Release();
    SetProcessing(false);
    if (Ref<PopObtainItem> popup = PopObtainItem::CreatePopup())
        popup->Open(_draw.ObtainList, PopObtainInfoType::Event);
}

void MissionDetailUI_DenGacha::Release() {
    // The tweens go first, as the star tween would otherwise switch its images on again.
    _boderTween.Cancel();
    _starFxTween.Cancel();
    for (const auto& light : {_boderImg_on, _fxImg_1, _fxImg_2}) light->SetActive(false);
    _missionRewardUI_DenGacha->ReleaseActive();
}

// Whoever has to leave while the light runs learns at once what he has won.
void MissionDetailUI_DenGacha::DisableDetailUI() {
    // Comes before the base class disables the page, while the result in _draw still awaits
    // showing. ShowPrize also ends the processing state, so a further call doesn't show the prize
    // again.
    if (IsProcessing()) ShowPrize();
    EventDetailUIBase::DisableDetailUI();
}

void MissionDetailUI_DenGacha::OnClickProbInfo() { ObtainProbUtility::OpenEventDenGacha(CurrentEventIndex()); }
