/*
 * Runs the popup in which a stage on air is prepared. Open shows what is known locally and starts
 * EnterShowDancer; once that request succeeds, UpdateUI starts the chat, loads the list and fills
 * the slots. Touches on the list come back through OnSelectSupporter, which puts a supporter on a
 * slot or takes him off, then brings list and play button into line. The slots hold the choice, so
 * the button, the marks in the list and the start request all read them. OnClickPlay starts one
 * task that asks, prepares, connects and enters the game.
 */
#include "client/stages/broadcast/show/ShowDancer.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/avatar/AvatarController.h"
#include "client/avatar/AvatarWindow.h"
#include "client/data/TableDataManager.h"
#include "client/data/tables/BroadcastTables.h"
#include "client/data/tables/PlayerTables.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/NpcUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/player/PlayerPacket.h"
#include "client/rhythm/GameType.h"
#include "client/rhythm/MusicUtility.h"
#include "client/rhythm/stage/StageUtility.h"
#include "client/stages/broadcast/show/BroadcastPlayUI.h"
#include "client/stages/broadcast/show/ShowDancerNetData.h"
#include "client/stages/broadcast/show/ShowDancerSupporterScrollController.h"
#include "client/stages/broadcast/show/ShowDancerUtility.h"
#include "client/stages/broadcast/show/SupporterUtility.h"
#include "client/stages/broadcast/show/TutorialSenario_ShowDancer.h"
#include "client/stages/broadcast/show/chat/AIChat.h"
#include "client/stages/story/session/PveStart.h"
#include "client/stages/story/session/PveWaitingPacket.h"
#include "client/tutorial/TutorialUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/motion/CommonAnimation.h"
#include "client/ui/motion/SkelAnimUtility.h"
#include "engine/core/Format.h"
#include "engine/render/Sprite.h"
#include "engine/scene/RectTransform.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;
using MessageBoxUtility::MessageBoxConfirm;

DESCRIBE(ShowDancer::SlotInfo, _avatar)
DESCRIBE(ShowDancer, _stageText, _stageImage, _onAirSpine, _playUI, _myAvatar, _avatarSlots, _supporterLoading,
         _supporterScroll, _aiChat, _playButton, _playEffect, _tutorial_supporterObject, OnClickPlay)

static const PlayerInfo& Player() { return NetDataManager::PlayerData(); }

// ---- The next stage, before the servers have said who may help

void ShowDancer::Open() {
    OpenPop();
    _showDacnerStageId = Player().ShowDancerStageId;
    // Must come before the Refresh below, which raises this event and so gives the avatar and the
    // chat their first play state.
    _playUI->OnChangePlay.Add(this, &ShowDancer::OnChangePlay);
    if (!TableDataManager::LoadTable(TableDataManager::TableType::SupporterMotion))
        MessageBoxConfirm("[MainShowDancer.Open] SupporterMotion Table is nullptr.");
    UpdateUI_Stage();
    // The avatar is shown before Refresh, so that ApplyPlay already finds it in its window.
    _myAvatar->Show(Player().EquipAvatar);
    if (_myAvatar->Avatar()) _myAvatar->Avatar()->MyMotion();
    _playUI->Refresh();
    // The slots have no supporters yet, so the button stays off until the answer has come and
    // UpdateUI has filled them.
    UpdatePlayButton();
    PacketManager::GetPacketProc<PlayerPacket>().RequestGetUserBuffInfo();
    StartTask(EnterShowDancer());
}

void ShowDancer::OnDestroyed() {
    PopUpBase::OnDestroyed();
    // Gives back the table that Open has loaded.
    TableDataManager::ClearTable(TableDataManager::TableType::SupporterMotion);
}

// The id is that of the next stage: with a last stage of 50, an id of 50 still has to be danced
// and 51 means that all are done.
bool ShowDancer::IsCompleteAll() const { return _showDacnerStageId > ShowDancerUtility::GetShowdacerLastStage(); }

void ShowDancer::UpdateUI_Stage() {
    _stageText->SetText(IsCompleteAll() ? GetDescription("broadcast_complete")
                                        : GetDescriptionFormat("broadcast_stage", _showDacnerStageId));
    // After the last stage the id lies past the end. With a last stage of 50, an id of 51 is cut
    // to 50, so the picture of the last stage stays on view.
    const int shownStage = std::min(_showDacnerStageId, ShowDancerUtility::GetShowdacerLastStage());
    TableRow<ShowDancerCSVData> stage = ShowDancerUtility::GetShowDancerInfo(shownStage);
    if (!stage) return;
    if (auto picture = StageUtility::GetStageCommonTexture(stage->StageIndex)) _stageImage->SetSprite(picture);
    if (!MusicUtility::GetMusicInfo(stage->MusicIndex))
        MessageBoxConfirm(Format("[MainShowDancer.Open] {0} MusicInfo is nullptr.", stage->MusicIndex));
}

// Without an answer the stage stays closed, and the way back is open.
Task<> ShowDancer::EnterShowDancer() {
    // This object is also the state of the stage: OnPlayerChanged takes it as closed for as long
    // as the object is active. If the request fails, it stays so.
    _supporterLoading->SetActive(true);
    _supporterScroll->GetObject().SetActive(false);
    SkelAnimUtility::SetAnimation(_onAirSpine, "OnAir_loading", /*loop=*/true);
    RequestResult result = co_await PacketManager::GetPacketProc<PveWaitingPacket>().RequestEnterShowDancer();
    result.ShowLoss();
    if (result.IsSuccess()) UpdateUI();
}

// ---- On air

void ShowDancer::UpdateUI() {
    // Comes before FillSlots, because each supporter placed there may push a line into the chat.
    StartChat();
    SkelAnimUtility::SetAnimation(_onAirSpine, "OnAir_on", /*loop=*/true);
    _supporterLoading->SetActive(false);
    _supporterScroll->GetObject().SetActive(true);
    // The list has to be loaded first, since FillSlots chooses from its table data, in the order
    // in which the list was sorted.
    _supporterScroll->LoadData(Player().DancerGrade);
    FillSlots(_supporterScroll->TableData());
    // FillSlots reaches the button only through OnSelectSupporter. When it merely removes
    // somebody, or changes nothing, the button is brought up to date here.
    UpdatePlayButton();
    StartTutorial();
}

void ShowDancer::StartChat() { _aiChat->StartChat(Player().NickName, ShowDancerChatType::Ingame); }
void ShowDancer::OnPlayerChanged(const PlayerChanges& news) {
    const bool isOnAir = !_supporterLoading->IsActiveSelf(); // a closed stage has no viewers
    // StartChat reads the nickname anew, so a changed profile reaches the chat by starting it
    // again.
    if (news.Profile && isOnAir) StartChat();
}

void ShowDancer::StartTutorial() {
    using enum TutorialSenario_ShowDancer::PhaseType;
    if (!TutorialUtility::HasTutorial(TutorialType::ShowDancer, /*checkPlay=*/true)) return;
    const auto add = [](TutorialSenario_ShowDancer::PhaseType phase, RectTransform& target, Action<void()> onClick) {
        TutorialUtility::AddTargetObject({TutorialType::ShowDancer, phase, &target, std::move(onClick)});
    };
    // The tutorial's click runs the same method as the button, with the same checks. The two
    // result phases below only point at the supporters and have no click action.
    add(ShowDancerReady_Start, _playButton->GetRect(), {this, &ShowDancer::OnClickPlay});
    add(ShowDancerReady_Result_Succ, *_tutorial_supporterObject, {});
    add(ShowDancerReady_Result_Fail, *_tutorial_supporterObject, {});
    TutorialUtility::CheckTutorialStart(TutorialType::ShowDancer,
                                        {ShowDancerReady, ShowDancerReady_Result_Succ, ShowDancerReady_Result_Fail});
}

void ShowDancer::UpdatePlayButton() {
    const bool isReady = IsValidSelectedSupporter() && !IsCompleteAll();
    _playButton->SetInteractable(isReady);
    _playEffect->SetActive(isReady);
}

// ---- Who dances beside the player

bool ShowDancer::IsValidSelectedSupporter() const {
    // A single empty slot makes this false. It asks only whether the slots are taken, not by whom.
    return std::ranges::all_of(_avatarSlots, [](const SlotInfo& slot) { return slot._supporterInfo.has_value(); });
}

bool ShowDancer::IsSelectSupporter(const ShowDancerFamSupprotInfo& supporter) const {
    // An empty slot equals no supporter, so it needs no check of its own. Equality looks at type
    // and value alone, so a changed grade or nickname doesn't lose the choice.
    return std::ranges::count(_avatarSlots, supporter, &SlotInfo::_supporterInfo) > 0;
}

// Who stands there already stays, unless he isn't offered any more.
void ShowDancer::FillSlots(const std::vector<ShowDancerFamSupprotInfo>& supporters) {
    for (SlotInfo& slot : _avatarSlots)
        if (slot._supporterInfo && !std::ranges::count(supporters, *slot._supporterInfo)) RemoveSupporter(slot);
    // With fewer supporters than slots nobody is chosen automatically: one supporter for two slots
    // leaves both as they are.
    if (supporters.size() < _avatarSlots.size()) return;
    // Somebody already chosen must be skipped, because OnSelectSupporter would take him off again.
    // With two slots, A in the first and the list A, B, C, A is skipped, B takes the second slot,
    // and C finds the stage full.
    for (const ShowDancerFamSupprotInfo& supporter : supporters)
        if (!IsValidSelectedSupporter() && !IsSelectSupporter(supporter)) OnSelectSupporter(supporter);
}

void ShowDancer::OnSelectSupporter(const ShowDancerFamSupprotInfo& selectCharacter) {
    // Works as a switch: a supporter found on a slot leaves it, any other one takes the first
    // empty slot.
    auto place = std::ranges::find(_avatarSlots, selectCharacter, &SlotInfo::_supporterInfo);
    if (place != _avatarSlots.end()) {
        RemoveSupporter(*place);
    } else {
        place = std::ranges::find_if(_avatarSlots, [](const SlotInfo& slot) { return !slot._supporterInfo; });
        // A full stage ignores the touch; somebody has to be taken off before another can come.
        if (place == _avatarSlots.end()) return;
        PlaceSupporter(*place, selectCharacter);
    }
    _supporterScroll->RefreshContentList();
    UpdatePlayButton();
}

void ShowDancer::PlaceSupporter(SlotInfo& slot, const ShowDancerFamSupprotInfo& supporter) {
    slot._supporterInfo = supporter;
    // The type is checked as well as the number, because a user and a supporter row may have the
    // same number.
    if (const auto* member = NetDataManager::ShowDancerNetData().GetShowDancerFamInfo(supporter.Value);
        member && supporter.SupportType == ShowDancerTargetType::FamMember) {
        EquipAvatarInfo outfit(member->FamUserInfo.UserInfo.AvatarGender);
        outfit.SetEquipAvatarInfo(member->CurrentAvatarInfo);
        slot._avatar->Show(outfit);
        // The window may have no avatar after Show, so each use of it is guarded.
        if (slot._avatar->Avatar()) slot._avatar->Avatar()->MyMotion();
    } else if (auto row = SupporterUtility::GetSupportInfo(supporter.Value)) {
        slot._avatar->Show(NpcUtility::GetAvatarInfo(*row));
        if (auto clip = SupporterUtility::GetSupporterMotionClip(row->Index); clip && slot._avatar->Avatar())
            slot._avatar->Avatar()->AvatarAnimator()->CrossFade(clip, CommonAnimation::DEFAULT_BLEND_TIME);
    }
    // The new avatar hasn't received the pause state yet; without this it could move while the
    // rest of the stage stands still.
    ApplyPlay();
    PushChat(ShowDancerChatType::FriendSelect, supporter);
}

void ShowDancer::RemoveSupporter(SlotInfo& slot) {
    slot._avatar->Hide();
    // The chat line takes the name from the slot, so it has to be pushed before the slot is
    // emptied.
    PushChat(ShowDancerChatType::FriendNonSelect, *slot._supporterInfo);
    slot._supporterInfo.reset();
}

void ShowDancer::PushChat(ShowDancerChatType type, const ShowDancerFamSupprotInfo& supporter) {
    // While the stage stands still, the line is dropped and not kept for later.
    if (_playUI->IsAniPlay()) _aiChat->PushChatImmediately(supporter.NickName, type, Player().DancerGrade);
}

// ---- The stage stands still, or goes on

void ShowDancer::OnChangePlay(bool isPlay) {
    ApplyPlay();
    _aiChat->SetPlayChat(isPlay);
}

void ShowDancer::ApplyPlay() {
    // Goes through the player and all slots each time, so it can be called after any change. Empty
    // windows are skipped.
    std::vector<Ref<AvatarWindow>> dancers = {_myAvatar};
    for (const SlotInfo& slot : _avatarSlots) dancers.push_back(slot._avatar);
    for (const Ref<AvatarWindow>& dancer : dancers)
        if (Ref<AvatarController> avatar = dancer->Avatar())
            avatar->SetAniResumePause(_playUI->IsAniPlay(), /*springActiveControll=*/false,
                                      /*decoActiveControll=*/false);
}

// ---- The way onto the stage

void ShowDancer::OnClickPlay() {
    // Checked here too, although the button is off in these cases, because the tutorial can call
    // this method without the button. An incomplete stage is reported before a completed show.
    if (!IsValidSelectedSupporter()) return MessageBoxConfirm(GetDescription("broadcast_notice_friend"));
    if (IsCompleteAll()) return MessageBoxConfirm(GetDescription("showdancer_allclear"));
    // Further clicks do nothing while an earlier one is still being worked on, so only one start
    // request is under way.
    if (!_playActionCor.IsRunning()) _playActionCor = StartTask(Play());
}

Task<> ShowDancer::Play() {
    const bool isTutorial = TutorialUtility::HasTutorial(TutorialType::ShowDancer);
    // In the tutorial the question about the condition is left out, and a failed start leads back
    // into the tutorial below. Otherwise a refusal or a failure just ends the task.
    if (!isTutorial && !co_await AskForCondition()) co_return;
    if (co_await PrepareAndConnect()) co_return PveStart::EnterGame(GameType::ShowDancer);
    if (!isTutorial) co_return;
    // Waits until the message boxes are gone, so that the tutorial doesn't start again beneath
    // one.
    co_await Wait::Until(MessageBoxUtility::IsEmpty); // who is led by the hand gets another try
    StartTutorial();
}

// A tired dancer should know it.
Task<bool> ShowDancer::AskForCondition() {
    const PlayerConditionType condition = Player().ConditionType();
    const char* question = condition == PlayerConditionType::Bad       ? "broadcast_notice_condition1"
                           : condition == PlayerConditionType::VeryBad ? "broadcast_notice_condition2"
                                                                       : nullptr;
    // Any condition other than Bad or VeryBad has no question and counts as a yes.
    if (!question) co_return true;
    co_return co_await MessageBoxUtility::AskConfirmCancel(GetDescription(question)) == MessageBoxAnswer::Confirm;
}

Task<bool> ShowDancer::PrepareAndConnect() {
    // The download is started without being awaited here, and a stage that isn't in the table
    // skips it. The request below is sent in either case.
    if (auto stage = ShowDancerUtility::GetShowDancerInfo(_showDacnerStageId))
        PveStart::DownloadMusic(stage->MusicIndex,
                                "[MainShowDancer] Music Download Error! Index : {0} / Message : {1}");
    std::vector<Messages::ShowDancerInfo> supporters;
    for (const SlotInfo& slot : _avatarSlots)
        supporters.push_back({slot._supporterInfo->SupportType, slot._supporterInfo->Value});
    const RequestResult result =
        co_await PacketManager::GetPacketProc<PveWaitingPacket>().RequestPrepareStartShowDancer(_showDacnerStageId,
                                                                                                supporters);
    result.ShowLoss();
    // The offered list is out of date, so it is asked for again. FillSlots then takes off whoever
    // is missing from the new list and fills his place if enough others are there.
    if (result.Is(Messages::PrepareStartShowDancerResult::SupporterNotInFam)) StartTask(EnterShowDancer());
    // The connection is tried only after the servers have agreed to the start; both must succeed
    // before Play enters the game.
    co_return result.IsSuccess() && co_await PveStart::Connect(PveType::ShowDancer);
}

// Leads to the main scene whatever the argument says.
void ShowDancer::ClosePopUp(bool) { SceneLoader::SceneLoad(SceneType::Main); }
