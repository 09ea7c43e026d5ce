/*
 * Shows one promotion stage and takes the player from there into its dance. Open loads the table
 * row, and the UpdateUI methods draw from that row and from the shared promotion data. A press on
 * the button runs OpenAndPlay as a single task: if the stage isn't open yet it asks for a ticket,
 * then it prepares the dance with the server, connects and enters the game. The task and the end
 * of the countdown both lead back to UpdateUI, so the view follows the promotion data.
 */
#include "client/stages/broadcast/promotion/PopDancerGradePromotionStage.h"

#include "client/app/language/LanguageUtility.h"
#include "client/data/tables/PlayerTables.h"
#include "client/items/InventoryPacket.h"
#include "client/items/InventoryUtility.h"
#include "client/items/ObtainTableUtility.h"
#include "client/items/UserInventory.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerPacket.h"
#include "client/rhythm/GameModeResourceUtility.h"
#include "client/rhythm/GameType.h"
#include "client/shop/PopStore.h"
#include "client/shop/StoreTabs.h"
#include "client/stages/broadcast/promotion/DancerGradePromotionNetData.h"
#include "client/stages/broadcast/promotion/DancerGradePromotionUtility.h"
#include "client/stages/story/session/PVENetData.h"
#include "client/stages/story/session/PveStart.h"
#include "client/stages/story/session/PveWaitingPacket.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/widgets/Countdown.h"
#include "engine/core/Format.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

using LanguageUtility::GetDescription;
using enum ItemGlobalFuncType;

DESCRIBE(PopDancerGradePromotionStage::MissionUIInfo, _groupObject, TypeText, ValueText)
DESCRIBE(PopDancerGradePromotionStage, _gameModeText, _gameModeImage, _timerGroup, _timeText, _missionUIInfos,
         _musicTitleText, _bpmText, _gameroomText, _gamemodeKeyType, _reward, _desText, _confirmBtn,
         _confirmBtn_OpenObject, _confirmBtn_PlayObject, _confirmBtn_OpenItemIconImage, OnClickClose, OnClickConfirm)

static const DancerGradePromotionNetData& Promotion() { return NetDataManager::DancerGradePromotionNetData(); }

Ref<PopDancerGradePromotionStage> PopDancerGradePromotionStage::CreatePopup() {
    return CreateFrom<PopDancerGradePromotionStage>("Popup/DancerGradePromotion/PopDancerGradePromotionStage");
}

// If the table doesn't know the index, the popup is open but not filled in, and
// IsValidPromotionStage keeps a press on the button from doing anything.
void PopDancerGradePromotionStage::Open(int dancerGrade, int promotionStageIndex) {
    OpenPop();
    _curDancerGrade = dancerGrade;
    _stageTableData = DancerGradePromotionUtility::GetPromotionStageTableData(promotionStageIndex);
    if (_stageTableData) UpdateUI();
}

// The null check comes first because the later terms read the row. A stage that still needs a
// ticket is valid too: the promotion has to be open, the stage itself need not be.
bool PopDancerGradePromotionStage::IsValidPromotionStage() const {
    return _stageTableData && Promotion().IsOpenPromotion(_curDancerGrade) &&
           !Promotion().IsClearPromotionStage(_curDancerGrade, _stageTableData->Index);
}

// ---- What is seen

void PopDancerGradePromotionStage::UpdateUI() {
    using namespace GameModeResourceUtility;
    // Needs a loaded row. Open checks for it before the first call, and the later callers can run
    // only after that.
    const DancerGradePromotionStageCSVData& stage = *_stageTableData;
    _gameModeText->SetText(GetGameCategoryName(stage.GameCategory));
    _gameModeImage->SetSprite(GetGameCategoryDefaultIcon(stage.GameCategory));
    _gameroomText->SetText(GetGameModeGroupName(stage.GameCategory, stage.GameMode));
    _gamemodeKeyType->SetText(GetGameModeNoteTypeDifficultyDescription(stage.GameCategory, stage.GameMode));
    _reward->SetItemData(ObtainItemInfo(stage.RewardType, stage.RewardId, stage.RewardQty));
    UpdateUI_Mission();
    UpdateUI_Music();
    UpdateUI_StageTimer();
    UpdateUI_Btn();
}

void PopDancerGradePromotionStage::UpdateUI_Mission() {
    const auto missions = DancerGradePromotionUtility::GetStageMissionList(*_stageTableData);
    // Rows without a mission are hidden, and missions beyond the number of rows are left out.
    for (size_t i = 0; i < _missionUIInfos.size(); ++i) {
        const MissionUIInfo& row = _missionUIInfos[i];
        row._groupObject->SetActive(i < missions.size());
        if (i >= missions.size()) continue;
        row.TypeText->SetText(DancerGradePromotionUtility::GetLanguage_MissionType(missions[i].MissionType));
        row.ValueText->SetText(Format("{0:n0}", missions[i].Value));
    }
}

void PopDancerGradePromotionStage::UpdateUI_Music() {
    _musicTitleText->SetText(DancerGradePromotionUtility::GetMusicTitle(*_stageTableData));
    _bpmText->SetText(DancerGradePromotionUtility::GetMusicTempo(*_stageTableData));
}

void PopDancerGradePromotionStage::UpdateUI_StageTimer() {
    const bool isOpen = Promotion().IsOpenPromotionStage(_curDancerGrade, _stageTableData->Index);
    // The timer is shown only for a stage that is open; one that waits for its ticket has no time
    // to count down.
    _timerGroup->SetActive(isOpen);
    if (!isOpen) return;
    // GetPromotionStage is dereferenced unchecked, which relies on the test for an open stage
    // above. At the end of the time the whole popup is redrawn, so the button's look and text are
    // chosen anew from the promotion data.
    Countdown::Show(*_timeText, {.end = Promotion().GetPromotionStage(_stageTableData->Index)->ExpireTime,
                                 .keys = {"dancergrade_promotion_popup_period1", "dancergrade_promotion_popup_period2",
                                          "dancergrade_promotion_popup_period3"},
                                 .endKey = "dancergrade_promotion_popup_period4",
                                 .onEnd = {this, &PopDancerGradePromotionStage::UpdateUI}});
}

void PopDancerGradePromotionStage::UpdateUI_Btn() {
    const auto ticket = ObtainTableUtility::GetObtainItemTableData(Item_DancerGrade_Promotion_Ticket);
    // Set before the validity check, so the icon is up to date on a disabled button too. Without a
    // table entry for the ticket the sprite is cleared.
    _confirmBtn_OpenItemIconImage->SetSprite(ticket ? ObtainTableUtility::GetSprite_ObtainItemThumb(ticket) : nullptr);
    const bool isValid = IsValidPromotionStage();
    _confirmBtn->SetInteractable(isValid);
    // For a stage that isn't valid the button is just disabled; its look and the description stay
    // as they last were.
    if (!isValid) return;
    const bool isOpen = Promotion().IsOpenPromotionStage(_curDancerGrade, _stageTableData->Index);
    // Exactly one of the two looks is active: play for an open stage, open for one that costs a
    // ticket.
    _confirmBtn_PlayObject->SetActive(isOpen);
    _confirmBtn_OpenObject->SetActive(!isOpen);
    _desText->SetText(GetDescription(isOpen ? "dancergrade_promotion_popup_des2" : "dancergrade_promotion_popup_des1"));
}

// ---- The way onto the stage

void PopDancerGradePromotionStage::OnClickConfirm() {
    // The task can wait long for answers from the player and the server. Checking the handle keeps
    // a second press from asking for another ticket or starting the dance twice.
    if (IsValidPromotionStage() && !_playActionCor.IsRunning()) _playActionCor = StartTask(OpenAndPlay());
}

Task<> PopDancerGradePromotionStage::OpenAndPlay() {
    const bool isOpen = Promotion().IsOpenPromotionStage(_curDancerGrade, _stageTableData->Index);
    // An open stage goes straight to the dance without using a ticket. If OpenWithTicket returns
    // false, the player stays out of the dance.
    if (!isOpen && !co_await OpenWithTicket()) co_return;
    co_await PlayPromotionStage();
}

// Tells whether a stage other than the given one is open for this grade. If stage 2 is open,
// asking for stage 3 gives true and asking for stage 2 gives false.
static bool IsAnotherStageOpen(int dancerGrade, int stageIndex) {
    return std::ranges::any_of(Promotion().PromotionStageInfoList, [=](const auto& stage) {
        return stage.StageIndex != stageIndex && Promotion().IsOpenPromotionStage(dancerGrade, stage.StageIndex);
    });
}

// Returns true only when the server accepted the ticket. Having no ticket, declining a question or
// a failed request gives false, and OpenAndPlay ends there.
Task<bool> PopDancerGradePromotionStage::OpenWithTicket() {
    const int stageIndex = _stageTableData->Index;
    // Without a ticket the player is offered the ticket tab of the store. This popup closes on the
    // way there, and the result is false, since nothing has been opened yet.
    if (InventoryUtility::MyInventory().GetItemTotalQty_GlobalFunc(Item_DancerGrade_Promotion_Ticket) < 1) {
        const auto answer =
            co_await MessageBoxUtility::AskConfirmCancel(GetDescription("pop_dancergrade_promotion_msg3"));
        if (answer != MessageBoxAnswer::Confirm) co_return false;
        PopStore::CreatePopupAndOpenStore(PopStore::StoreCategory::Item, ItemStore_TabGroup::Ticket);
        ClosePop();
        co_return false;
    }
    // The question differs when another stage is open at that moment, so the player knows it
    // before he confirms.
    const std::string question =
        GetDescription(IsAnotherStageOpen(_curDancerGrade, stageIndex) ? "pop_dancergrade_promotion_msg2"
                                                                       : "pop_dancergrade_promotion_msg1");
    if (co_await MessageBoxUtility::AskConfirmCancel(question) != MessageBoxAnswer::Confirm) co_return false;
    auto& inventory = PacketManager::GetPacketProc<InventoryPacket>();
    const RequestResult result = co_await inventory.RequestUsePromotionTicketItem(stageIndex);
    // The server reports the stage as open although the local data said otherwise, so the player's
    // data is fetched again and awaited before UpdateUI draws from it.
    if (result.Is(Messages::UsePromotionTicketResult::IsOpen)) // the servers know more than this phone
        co_await PacketManager::GetPacketProc<PlayerPacket>().RequestGetData().Succeeds();
    // Redraws after a failure as well, so the button and timer match the data as it now stands.
    UpdateUI();
    co_return result.IsSuccess();
}

// The steps build on each other: the server has to accept the preparation before Connect is tried,
// and the game is entered only over a connection. A refused preparation ends the task here, with
// the popup still open.
Task<> PopDancerGradePromotionStage::PlayPromotionStage() {
    // Asked for ahead of the preparation and not awaited here.
    PveStart::DownloadMusic(_stageTableData->MusicIndex,
                            "[DancerGradePromotionStage] Music Download Error! Index : {0} / Message : {1}");
    auto& waiting = PacketManager::GetPacketProc<PveWaitingPacket>();
    if (!co_await waiting.RequestPrepareStartDancerPromotion(_stageTableData->Index).Succeeds()) co_return;
    if (co_await PveStart::Connect(PveType::DancerPromotion)) co_return PveStart::EnterGame(GameType::DancerPromotion);
    // Reached only if Connect fails; the disconnect handling then runs instead of the entry into
    // the game.
    NetDataManager::PVENetData().PveDisConnectProcess();
}
