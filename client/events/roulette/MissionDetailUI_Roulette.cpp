/*
 * Runs a prize wheel for an event, with single plays, five at once and a bonus. The tables give
 * the sectors, the ticket and the bonus; the detail in the event store gives what the player has
 * left and what was drawn. PlayProcess gets the draw first and only then turns the wheel to it, so
 * the turning decides nothing. The processing flag marks the time from the answer to ShowPrizes,
 * and DisableDetailUI goes by it when the player leaves early.
 */
#include "client/events/roulette/MissionDetailUI_Roulette.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/sound/SoundManager.h"
#include "client/events/EventPacket.h"
#include "client/events/roulette/EventRouletteUtility.h"
#include "client/events/roulette/RouletteWheel.h"
#include "client/items/InventoryUtility.h"
#include "client/items/obtain/ObtainProbUtility.h"
#include "client/items/obtain/PopObtainItem.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/shop/buy/PopStoreItemBuy.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/motion/SkelAnimUtility.h"
#include "client/ui/widgets/ImageUtility.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(MissionDetailUI_Roulette::RouletteRewardInfo, ItemSlot, ObtainDirection)
DESCRIBE(MissionDetailUI_Roulette, _rouletteRewardList, _wheel, _dayRemainCountText, _haveTicketCountText,
         _bonusRewardCountText, _bonusRewardGroupObject, _bonusRewardRedDotObject, _bonusItemSlot, _getRewardButton,
         _1CountPlayButton, _5CountPlayButton, _freePlayObject, _ticketPlayObject, _ticketImages, _npcSpine,
         OnClickTicketCount, OnClickBonusReward, OnClick1CountRoulette, OnClick5CountRoulette, OnClickProbInfo)

using LanguageUtility::GetDescriptionFormat;

static constexpr ObtainType TicketType = ObtainType::Item_Global_Functional;

// None while the store holds no detail for the event, so callers have to check.
static const EventRouletteDetailInfo* Detail(int eventIndex) {
    return NetDataManager::EventData().EventRouletteDic.Find(eventIndex);
}

// ---- What it shows

void MissionDetailUI_Roulette::OpenDetailUI() {
    // A show broken off while a sector was lit could leave its light on.
    for (const RouletteRewardInfo& sector : _rouletteRewardList) sector.ObtainDirection->SetActive(false);
    SkelAnimUtility::SetAnimation(_npcSpine, "idle1", /*loop=*/true, /*blend=*/0.25f);
    // Done only at opening, as the sectors come from the tables and a play does not change them.
    ShowSectors();
    RefreshDetailUI();
}

// Needs both the row and the detail. If one is missing, the play buttons go and the plays and the
// bonus are left as they were; the tickets are shown even so, for item 0 if there is no row.
void MissionDetailUI_Roulette::RefreshDetailUI() {
    const auto row = EventRouletteUtility::GetEventRouletteTable(CurrentEventIndex());
    const EventRouletteDetailInfo* detail = Detail(CurrentEventIndex());
    for (const Ref<Button>& button : {_1CountPlayButton, _5CountPlayButton})
        button->GetObject().SetActive(row && detail);
    ShowTickets(row ? row->RequireItemId : 0);
    if (!row || !detail) return;
    ShowPlays(*row, detail->EventRoulette);
    ShowBonus(*row, detail->EventRoulette);
}

void MissionDetailUI_Roulette::OnPlayerChanged(const PlayerChanges& news) {
    // Tickets bought in the shop may allow more plays, so the buttons are worked out again along
    // with the count.
    if (news.Items) RefreshDetailUI();
}

void MissionDetailUI_Roulette::ShowSectors() {
    const auto rewards = EventRouletteUtility::GetEventRouletteRewardList(CurrentEventIndex());
    for (size_t i = 0; i < _rouletteRewardList.size(); ++i) {
        BaseItemSlotUI& slot = *_rouletteRewardList[i].ItemSlot;
        // With 8 slots and 6 rewards the last two slots are emptied, or they would keep what an
        // earlier event put there.
        if (i < rewards.size())
            slot.SetItemData(ObtainItemInfo(rewards[i]->RewardType, rewards[i]->RewardId, rewards[i]->RewardQty));
        else
            slot.SetItemData_Empty();
    }
}

void MissionDetailUI_Roulette::ShowTickets(int64_t ticket) {
    for (const auto& image : _ticketImages)
        ImageUtility::ShowSprite(image, ObtainTableUtility::GetSprite_ObtainItemThumb(TicketType, ticket));
    const int64_t count = InventoryUtility::MyInventory().GetItemTotalQty(TicketType, ticket);
    _haveTicketCountText->SetText(Format("{0:n0}", count));
}

void MissionDetailUI_Roulette::ShowPlays(const EventRouletteCSVData& row, const Messages::EventRoulette& roulette) {
    const int64_t tickets = InventoryUtility::MyInventory().GetItemTotalQty(TicketType, row.RequireItemId);
    // With 7 tickets and 4 plays left, one play is allowed and five are not. Without a limit only
    // the tickets count.
    auto canPlay = [&](int count) {
        return tickets >= count && (!roulette.IsLimit || roulette.RemainPlayCount >= count);
    };
    // A free one is beyond the limit.
    _dayRemainCountText->GetObject().SetActive(row.IsLimit && (roulette.RemainPlayCount != 0 || !roulette.IsFreePlay));
    _dayRemainCountText->SetText(roulette.RemainPlayCount != 0
                                     ? GetDescriptionFormat("roulette_event_today_remain_num", roulette.RemainPlayCount)
                                     : LanguageUtility::GetDescription("roulette_event_today_remain_end"));
    _freePlayObject->SetActive(roulette.IsFreePlay);
    _ticketPlayObject->SetActive(!roulette.IsFreePlay);
    // A free play needs no ticket but opens only the single play; five at once take five tickets
    // even then.
    _1CountPlayButton->SetInteractable(roulette.IsFreePlay || canPlay(1));
    _5CountPlayButton->SetInteractable(canPlay(5));
}

void MissionDetailUI_Roulette::ShowBonus(const EventRouletteCSVData& row, const Messages::EventRoulette& roulette) {
    // With BonusChance 10, a count of 9 leaves the button and the red dot off, while 10 and above
    // turn both on.
    const bool isFull = roulette.BonusRewardCount >= row.BonusChance;
    _bonusRewardGroupObject->SetActive(row.IsBonusReward);
    _bonusRewardCountText->SetText(
        GetDescriptionFormat("roulette_event_reward", roulette.BonusRewardCount, row.BonusChance));
    _bonusItemSlot->SetItemData(ObtainItemInfo(row.BonusRewardType, row.BonusRewardId, row.BonusRewardQty));
    _getRewardButton->SetInteractable(isFull);
    _bonusRewardRedDotObject->SetActive(isFull);
}

// ---- Playing

void MissionDetailUI_Roulette::Play(RoulettePlayCountType count) {
    // Covers the question as well as the turning, so a second press on either button is dropped
    // until the first play is over.
    if (!_playTask.IsRunning()) _playTask = StartTask(PlayProcess(count));
}

Task<> MissionDetailUI_Roulette::PlayProcess(RoulettePlayCountType count) {
    const std::string question = LanguageUtility::GetDescription("pop_event_confirm_des");
    if (co_await MessageBoxUtility::AskConfirmCancel(question) != MessageBoxAnswer::Confirm) co_return;
    auto& service = PacketManager::GetPacketProc<EventPacket>();
    // After a refusal the panel stays as it was and the wheel does not move.
    if (!co_await service.RequestReceiveEventRouletteReward(CurrentEventIndex(), count).Succeeds()) co_return;
    // RouletteDirection dereferences the detail without asking, so this check has to come before
    // it.
    if (!Detail(CurrentEventIndex())) co_return;
    RefreshDetailUI();
    // From here on the prizes are known, and leaving the panel shows them.
    SetProcessing(true);
    co_await RouletteDirection();
    ShowPrizes();
}

// To the first prize; all of them are named afterwards.
Task<> MissionDetailUI_Roulette::RouletteDirection() {
    // Refers into the store, so it is read only before the first wait.
    const std::vector<int>& drawn = Detail(CurrentEventIndex())->RewardIndexes;
    // RewardIndexes counts from 1, so a first prize of 3 is sector 2. An empty draw gives -1,
    // which skips the show; PlayProcess still names the prizes afterwards.
    const int sector = drawn.empty() ? -1 : drawn.front() - 1;
    // The sector has to exist both among the slots and on the wheel, whichever has fewer.
    if (sector < 0 || sector >= std::min<int>(std::ssize(_rouletteRewardList), RouletteWheel::Sectors)) co_return;
    SoundManager::Instance().Play(FXSound::Roulette_Event_Roll);
    SkelAnimUtility::SetAnimation(_npcSpine, "idle2", /*loop=*/true, /*blend=*/0.25f);
    co_await _wheel->Spin(sector);
    SoundManager::Instance().Play(FXSound::Den_Gacha_Stop);
    const Ref<SceneObject> light = _rouletteRewardList[sector].ObtainDirection;
    light->SetActive(true);
    co_await Wait::Seconds(0.5f);
    light->SetActive(false);
    // This one plays once, so the idle loop is added behind it to carry on afterwards.
    SkelAnimUtility::SetAnimation(_npcSpine, "shot", /*loop=*/false);
    SkelAnimUtility::AddAnimation(_npcSpine, "idle1", /*loop=*/true, /*blend=*/0.25f);
}

void MissionDetailUI_Roulette::ShowPrizes() {
    // Comes before the early return, or a play without prizes would leave the shop and the bonus
    // button refusing clicks.
    SetProcessing(false);
    const EventRouletteDetailInfo* detail = Detail(CurrentEventIndex());
    if (!detail || detail->giftItemInfos.empty()) return;
    if (Ref<PopObtainItem> popup = PopObtainItem::CreatePopup())
        popup->Open(detail->giftItemInfos, PopObtainInfoType::Event);
}

// Whoever has to leave while the wheel turns learns at once what he has won.
void MissionDetailUI_Roulette::DisableDetailUI() {
    _wheel->Stop();
    // Leaving during the question, or before the answer is there, shows nothing, as the flag is
    // not set yet.
    if (IsProcessing()) ShowPrizes();
    EventDetailUIBase::DisableDetailUI();
}

// ---- Its other buttons

void MissionDetailUI_Roulette::OnClickTicketCount() {
    const auto row = EventRouletteUtility::GetEventRouletteTable(CurrentEventIndex());
    // Without a row it is not known which ticket to offer, and during a turn the shop stays shut.
    if (!row || IsProcessing()) return;
    if (Ref<PopStoreItemBuy> popup = PopStoreItemBuy::CreatePopup()) popup->Open(TicketType, row->RequireItemId);
}

void MissionDetailUI_Roulette::OnClickBonusReward() {
    if (!IsProcessing())
        PacketManager::GetPacketProc<EventPacket>().RequestReceiveEventRouletteBonusReward(CurrentEventIndex());
}

void MissionDetailUI_Roulette::OnClickProbInfo() { ObtainProbUtility::OpenEventRoulette(CurrentEventIndex()); }
