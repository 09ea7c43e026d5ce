/*
 * Lets the player stake tickets, money or free plays on a hand against the host and shows the
 * outcome. The terms lie in the event store; Info reads them, and the Set methods put them on the
 * panel together with _rewardRate. Play is one coroutine from the confirm question to the last
 * hand and calls PlayHand again after a draw. _isReplayDue outlives a play, so that a replay which
 * did not get through can be made up for without a new stake.
 */
#include "client/events/rockscissorspaper/MissionDetailUI_ScissorsRockPaper.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/sound/SoundManager.h"
#include "client/events/EventHeaderUI.h"
#include "client/events/EventNetData.h"
#include "client/events/EventPacket.h"
#include "client/events/rockscissorspaper/ScissorsRockPaperButtonUI.h"
#include "client/events/rockscissorspaper/ScissorsRockPaperGameUI.h"
#include "client/items/InventoryUtility.h"
#include "client/items/ItemInventoryInfo.h"
#include "client/items/obtain/ObtainProbUtility.h"
#include "client/items/obtain/PopObtainItem.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "client/ui/widgets/Countdown.h"
#include "engine/core/Format.h"
#include "engine/core/Random.h"
#include "engine/render/Sprite.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(MissionDetailUI_ScissorsRockPaper, _ticketUIGroup, _ticketImage, _ticketCountText, _rewardSlotUI, _startButton,
         _monetoryAndTicketInfoGroup, _monetoryAndTicketImage, _monetoryAndTicketValueText, _freeInfoGroup,
         _freeValueText, _freeValueRemainTimeText, _rewardXGroup, _multipleRewardRateText, _plusButton, _minusButton,
         _scissorsRockPaperGameUI, _scissorsRockPaperButtonUI, OnClickStartBtn, OnClickMinus, OnClickPlus,
         OnClickProbInfo)

using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;
using Result = RockScissorPaperResultType;

static EventNetData& Store() { return NetDataManager::EventData(); }
static EventPacket& Service() { return PacketManager::GetPacketProc<EventPacket>(); }

// ---- The rules of an event

namespace {

using Terms = Messages::EventRockScissorPaper; // of a play

bool Is(const Terms& play, std::initializer_list<RockScissorPaperRuleType> rules) {
    return std::ranges::count(rules, play.EventRuleType) > 0;
}

using enum RockScissorPaperRuleType;
bool NeedsTicket(const Terms& play) { return Is(play, {TicketWithRate, TicketWithoutRate}); }
bool HasRate(const Terms& play) { return Is(play, {MonetaryWithRate, TicketWithRate}); }
bool HasFreePlays(const Terms& play) { return Is(play, {OnlyFree, FreeWithMonetary}); }
// FreeWithMonetary costs only once the free plays are gone: with FreePlayCount 2 it is free, with
// 0 it takes MonetaryQty. OnlyFree never costs, not even at 0; CanPay refuses it then.
bool Costs(const Terms& play) {
    return Is(play, {MonetaryWithRate, MonetaryWithoutRate, TicketWithRate, TicketWithoutRate}) ||
           (Is(play, {FreeWithMonetary}) && play.FreePlayCount < 1);
}

// Tickets and money are named by the same two fields, so the ticket count and the price share one
// item.
ObtainTableUtility::ItemRow PriceItem(const Terms& play) {
    return ObtainTableUtility::GetObtainItemTableData(play.MonetaryItemType, play.MonetaryItemId);
}

// An unknown item, or one without an inventory, counts as 0, so a price above 0 cannot be paid
// with it.
int64_t CountOwned(const ObtainTableUtility::ItemRow& item) {
    ItemInventoryInfo* inventory = item ? InventoryUtility::GetInventory(item->ObtainType, item->Index) : nullptr;
    return inventory ? inventory->GetItemTotalQty(item) : 0;
}

} // namespace

// Callers get a reference in any case. For an event that the store does not hold it is a default
// one, which lives until the program ends.
const GetEventRockScissorPaperDetailInfo& MissionDetailUI_ScissorsRockPaper::Info() const {
    static const GetEventRockScissorPaperDetailInfo unknown;
    const auto* info = Store().EventRockScissorPaperDic.Find(CurrentEventIndex());
    return info ? *info : unknown;
}

// ---- What the panel shows

void MissionDetailUI_ScissorsRockPaper::OpenDetailUI() {
    if (const Messages::EventInfo* event = Store().GetProgressEventInfo(CurrentEventIndex()))
        Header().SetRemainTime(DateTime(event->EndDate),
                               [] { SnackMessageUtility::SetSnackMessage(GetDescription("rock_msg_end")); });
    // The reset below would unlock the start button and forget the rate in the middle of a play.
    if (_play.IsRunning()) return RefreshDetailUI();
    SetProcessing(false);
    _isReplayDue = false;
    _rewardRate = 1;
    RefreshDetailUI();
    _scissorsRockPaperButtonUI->InitUI();
    // Has to follow RefreshDetailUI, which gives the board its prizes; without them no light would
    // go round.
    _scissorsRockPaperGameUI->DefaultAction();
    SetCanStart(true);
}

void MissionDetailUI_ScissorsRockPaper::RefreshDetailUI() {
    const GetEventRockScissorPaperDetailInfo& info = Info();
    const Terms& play = info.EventRockScissorPaper;
    _rewardSlotUI->SetItemData(ObtainItemInfo(info.ObtainType, info.ObtainItemId, info.ObtainItemQty));
    _rewardXGroup->SetActive(HasRate(play));
    SetPrice();
    SetFreePlay();
    _scissorsRockPaperGameUI->InitUI(info.RewardIndexes, _rewardRate);
}

void MissionDetailUI_ScissorsRockPaper::OnPlayerChanged(const PlayerChanges& news) {
    // Only the count follows the inventory; the price comes from the terms and the rate.
    if (news.Items) ShowTickets();
}

void MissionDetailUI_ScissorsRockPaper::ShowTickets() {
    _ticketCountText->SetText(Format("{0:n0}", CountOwned(PriceItem(Info().EventRockScissorPaper))));
}

void MissionDetailUI_ScissorsRockPaper::SetPrice() {
    const Terms& play = Info().EventRockScissorPaper;
    _ticketUIGroup->SetActive(NeedsTicket(play));
    _ticketImage->SetSprite(ObtainTableUtility::GetSprite_ObtainItemThumb(PriceItem(play)));
    ShowTickets();
    _monetoryAndTicketInfoGroup->SetActive(Costs(play));
    _monetoryAndTicketImage->SetSprite(ObtainTableUtility::GetSprite_ObtainItemThumb(PriceItem(play)));
    // MonetaryQty 500 at rate 3 makes 1500, worked out in 64 bits. CanPay compares with the same
    // product.
    _monetoryAndTicketValueText->SetText(Format("{0:n0}", int64_t{play.MonetaryQty} * _rewardRate));
    _multipleRewardRateText->SetText(GetDescriptionFormat("rock_prize", _rewardRate));
}

void MissionDetailUI_ScissorsRockPaper::SetFreePlay() {
    const Terms& play = Info().EventRockScissorPaper;
    _freeInfoGroup->SetActive(!Costs(play));
    _freeValueText->SetText(GetDescriptionFormat("rock_left", play.FreePlayCount));
    const bool isWaiting = HasFreePlays(play) && play.FreePlayCount < 1;
    _freeValueRemainTimeText->GetObject().SetActive(isWaiting);
    // Stopped in any case, or a countdown from earlier terms would run on after a free play has
    // come back.
    Countdown::Stop(*_freeValueRemainTimeText);
    // At its end AskForTerms comes back here through SetFreePlay, which then shows the new count
    // or starts the next countdown.
    if (isWaiting)
        Countdown::Show(*_freeValueRemainTimeText, {.end = DateTime(play.FreePlayTime),
                                                    .keys = {"rock_free"},
                                                    .endKey = "",
                                                    .onEnd = {this, &MissionDetailUI_ScissorsRockPaper::AskForTerms}});
}

// Only the servers know when the next free one comes, and what is paid with when the tickets are used up.
void MissionDetailUI_ScissorsRockPaper::AskForTerms() {
    // The panel is a parameter and not a capture: the lambda itself is gone after the first wait,
    // while parameters live on in the coroutine.
    StartTask([](Ref<MissionDetailUI_ScissorsRockPaper> self) -> Task<> {
        if (!co_await Service().RequestGetEventDetail(self->CurrentEventIndex()).Succeeds()) co_return;
        // Cleared only after a success, so a failed request leaves a due replay as it was.
        self->_isReplayDue = false;
        self->SetPrice();
        self->SetFreePlay();
    }(this));
}

void MissionDetailUI_ScissorsRockPaper::SetRewardRate(int rewardRate) {
    // The inner max keeps the upper bound from falling below the lower one, which std::clamp does
    // not allow. MultiNum 0 gives rate 1.
    _rewardRate = std::clamp(rewardRate, 1, std::max(Info().MultiNum, 1));
    SetPrice();
    SetCanStart(true);
    _scissorsRockPaperGameUI->SetBoardRate(_rewardRate);
}

// Plus and minus also stop at the ends: with MultiNum 5, minus is off at rate 1 and plus at rate
// 5.
void MissionDetailUI_ScissorsRockPaper::SetCanStart(bool canStart) {
    _startButton->SetInteractable(canStart);
    _minusButton->SetInteractable(canStart && _rewardRate > 1);
    _plusButton->SetInteractable(canStart && _rewardRate < Info().MultiNum);
}

void MissionDetailUI_ScissorsRockPaper::OnClickProbInfo() {
    ObtainProbUtility::OpenEventRockScissorPaper(CurrentEventIndex());
}

// ---- A game

void MissionDetailUI_ScissorsRockPaper::OnClickStartBtn() {
    // The start button is still active while the question is open, so a second press is held off
    // here.
    if (!_play.IsRunning()) _play = StartTask(Play());
}

bool MissionDetailUI_ScissorsRockPaper::CanPay() const {
    const Terms& play = Info().EventRockScissorPaper;
    if (!Costs(play)) return play.FreePlayCount > 0;
    return CountOwned(PriceItem(play)) >= int64_t{play.MonetaryQty} * _rewardRate;
}

Task<> MissionDetailUI_ScissorsRockPaper::Play() {
    const std::string question = GetDescription("pop_event_confirm_des");
    // Cancelling comes before _isReplayDue is touched, so a due replay stays due.
    if (co_await MessageBoxUtility::AskConfirmCancel(question) != MessageBoxAnswer::Confirm) co_return;
    // One that was refused or got lost is tried once more; after that it costs again.
    bool isReplay = std::exchange(_isReplayDue, false);
    // A replay skips the check, because its stake was taken with the hand that ended in a draw.
    if (!isReplay && !CanPay()) co_return MessageBoxUtility::MessageBoxConfirm(GetDescription("rock_cant_pay"));
    // Locks the rate as well, so a replay goes out at the same rate as the hand before it.
    SetCanStart(false);
    SoundManager::Instance().Play(FXSound::Rock_start_a);
    while (co_await PlayHand(isReplay)) isReplay = true;
    SetProcessing(false);
    _scissorsRockPaperGameUI->DefaultAction();
    SetCanStart(true);
    // Looked up after the hands, since their answers may have changed the terms.
    const Terms& play = Info().EventRockScissorPaper;
    // PlayHand has refreshed the panel, so a countdown that runs now already leads to the next
    // free play.
    const bool isNextOneKnown = Countdown::IsRunning(*_freeValueRemainTimeText);
    const bool hasNoTicket = NeedsTicket(play) && CountOwned(PriceItem(play)) < 1;
    if (hasNoTicket || (HasFreePlays(play) && play.FreePlayCount < 1 && !isNextOneKnown)) AskForTerms();
}

Task<bool> MissionDetailUI_ScissorsRockPaper::PlayHand(bool isReplay) {
    _scissorsRockPaperGameUI->StartAction();
    const ScissorsRockPaperType hand = co_await _scissorsRockPaperButtonUI->Choose();
    SoundManager::Instance().Play(Random::Range(0, 2) == 0 ? FXSound::Rock_paper2 : FXSound::Rock_paper1_a);
    const bool wasDue = std::exchange(_isReplayDue, true); // the answer to a draw may get lost
    // The chosen hand is not sent. The answer brings the result, and the board works out a hand of
    // the host that fits it.
    if (!co_await Service()
             .RequestReceiveEventRockScissorPaperReward(CurrentEventIndex(), _rewardRate, isReplay)
             .Succeeds()) {
        // A first hand puts back false. A replay within the same play puts back true, so the next
        // Play may send it again without a stake. Play has cleared the flag by then, so if that
        // one fails too, false is put back.
        _isReplayDue = wasDue;
        co_return false;
    }
    RefreshDetailUI();
    // Stays on through a draw and the hand after it; Play switches it off at the end.
    SetProcessing(true);
    // A copy, so that the result, the prize and the popup belong to the same draw whatever the
    // store holds after the wait.
    const EventDrawInfo draw = Store().LastDraw;
    const Result result = draw.GameResult;
    _isReplayDue = result == Result::Draw;
    co_await _scissorsRockPaperGameUI->SetResultAction(result, draw.RewardIndex, hand);
    if (auto popup = draw.ObtainList.empty() ? nullptr : PopObtainItem::CreatePopup())
        popup->Open(draw.ObtainList, PopObtainInfoType::Event);
    co_return result == Result::Draw;
}
