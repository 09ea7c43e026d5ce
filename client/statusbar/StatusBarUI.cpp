/*
 * Shows and hides the lasting bar, chooses its parts by mode, and fills them from the player's
 * data. The ways back and the profile mode both end in SetStatusBarMode, while SetGoodsMode swaps
 * the two goods panels. Changes of the player come in through OnPlayerChanged and refresh the
 * parts concerned. Two tasks run beside this, one for the recovery of condition points and one for
 * the end of unlimited condition; their handles let a new start replace the old run.
 */
#include "client/statusbar/StatusBarUI.h"

#include "client/items/buff/BuffNetData.h"
#include "client/items/buff/StatusBarBuffInfoUI.h"
#include "client/items/condition/StatusBarConditionUI.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/statusbar/ApRecovery.h"
#include "client/ui/motion/AppearDisappearMoveObject.h"
#include "engine/core/Clock.h"
#include "engine/task/TaskRunner.h"

DESCRIBE(StatusBarUI, _appearDisappearUIObjectList, _uiGroup, _profile, _buffInfo, _backMove, _condition, _menu, _goods,
         _shoppingmallGoods)

void StatusBarUI::Start() {
    Base::Start();
    AddPacketBaseCallback();
    Initialize();
    DisappearAction(/*action=*/false);
}

void StatusBarUI::OnDestroyed() {
    RemovePacketBaseCallback();
    // Both tasks were started as global ones, so they are ended here by hand: their code must not
    // outlive the bar's own handles.
    _apCalculateProcess.Stop();
    _conditionFreeExpirationProcess.Stop();
    Base::OnDestroyed();
}

void StatusBarUI::Initialize() {
    _goods->DisappearAction();
    _shoppingmallGoods->DisappearAction();
}

// ---- Coming and going

void StatusBarUI::AppearAction(bool action) {
    // A hide that still waits from DisappearAction would switch the bar off in the middle of its
    // new appearance.
    _hiding.Cancel();
    GetObject().SetActive(true);
    _uiGroup->SetActive(true);
    _menu->Initialize();
    for (const auto& part : _appearDisappearUIObjectList) part->AppearAction(action ? -1.0f : 0.0f);
    _menu->AddTutorialObject();
}

void StatusBarUI::DisappearAction(bool action) {
    _menu->Initialize();
    for (const auto& part : _appearDisappearUIObjectList) part->DisAppearAction(action ? -1.0f : 0.0f);
    // Two calls in a row must leave one pending hide at most. With action the object stays active
    // until the slowest part has moved out, since it couldn't be seen sliding otherwise.
    _hiding.Cancel();
    if (action)
        _hiding = Tween::DelayedCall(this, LongestMoveTime(), &StatusBarUI::Hide);
    else
        Hide();
}

void StatusBarUI::Hide() {
    // A scene starts this watch again through CheckConditionFreeItem. The count of condition
    // points isn't stopped here.
    _conditionFreeExpirationProcess.Stop();
    _uiGroup->SetActive(false);
    GetObject().SetActive(false);
}

// Parts of 0.2, 0.5 and 0.3 seconds give 0.5; an empty list gives 0.
float StatusBarUI::LongestMoveTime() const {
    float longest = 0;
    for (const auto& part : _appearDisappearUIObjectList) longest = std::max(longest, part->DurationTime());
    return longest;
}

// ---- What it shows

template <class Part> static void Show(const Ref<Part>& part, bool isShown) {
    if (isShown)
        part->AppearAction();
    else
        part->DisappearAction();
}

void StatusBarUI::SetStatusBarMode(StatusBarModeType modeType) {
    _statusBarMode = modeType;
    // None is just remembered; the parts stay as they were.
    if (modeType == StatusBarModeType::None) return;
    const bool isSponsorChance = modeType == StatusBarModeType::SponsorChance;
    Show(_profile, modeType == StatusBarModeType::Profile);
    Show(_backMove, modeType != StatusBarModeType::Profile);
    Show(_buffInfo, /*isShown=*/true);
    Show(_condition, !isSponsorChance);
    Show(_menu, !isSponsorChance);
    Show(_goods, !isSponsorChance);
}

void StatusBarUI::SetStatusBarProfileMode() {
    _backMove->Clear();
    SetStatusBarMode(StatusBarModeType::Profile);
}

void StatusBarUI::SetStatusBarBackMove(std::string key, Action<void()> onClickCallback, StatusBarModeType modeType) {
    _backMove->SetBackMove(std::move(key), std::move(onClickCallback));
    SetStatusBarMode(modeType);
}

void StatusBarUI::PopStatusBarBackMove() {
    _backMove->PopBackMove();
    // When RefreshUI returns false, the player's panel takes the place of the way back.
    if (!_backMove->RefreshUI()) SetStatusBarProfileMode();
}

void StatusBarUI::SetGoodsMode(StatusBarGoodsModeType modeType) {
    // The same mode again changes nothing, so the panel doesn't go and come back. From Default to
    // ShoppingMall, _goods goes and _shoppingmallGoods comes.
    if (modeType == _curGoodsMode) return;
    const bool wasMall = _curGoodsMode == StatusBarGoodsModeType::ShoppingMall;
    const bool isMall = modeType == StatusBarGoodsModeType::ShoppingMall;
    _curGoodsMode = modeType;
    if (wasMall)
        _shoppingmallGoods->DisappearAction();
    else
        _goods->DisappearAction();
    if (isMall)
        _shoppingmallGoods->AppearAction();
    else
        _goods->AppearAction();
}

void StatusBarUI::SetHomeMove(bool interactibleHomeButton, Action<void()> callback) {
    _menu->SetInteractibleQuickButton(MenuType::Home, interactibleHomeButton);
    _menu->SetHomeMove(std::move(callback));
}

// ---- Keeping it up to date

void StatusBarUI::RefreshAll(bool request) {
    RefreshProfile();
    RefreshCondition();
    RefreshGoods();
    _menu->RefreshNoticeIcon_All();
    if (request) _buffInfo->SetBuffInfo();
}

void StatusBarUI::RefreshProfile() { _profile->SetProfileUI(NetDataManager::PlayerData()); }
void StatusBarUI::RefreshCondition() { _condition->SetCondition(NetDataManager::PlayerData().Ap); }

void StatusBarUI::RefreshGoods() {
    if (_curGoodsMode == StatusBarGoodsModeType::ShoppingMall)
        _shoppingmallGoods->RefreshUI();
    else
        _goods->RefreshUI();
}

void StatusBarUI::OnPlayerChanged(const PlayerChanges& news) {
    if (news.Profile) RefreshProfile();
    if (news.Condition) RefreshCondition();
    if (news.Items) RefreshGoods();
    _menu->RefreshNoticeIcon_All();
}

void StatusBarUI::PacketResultCallback(PacketHeader header, int result) {
    // UseBuffItem is the packet declared for this class, so a success means that the buffs have to
    // be fetched again; a failure leaves them as shown.
    if (Succeeded(result)) _buffInfo->SetBuffInfo();
}

// ---- Condition

void StatusBarUI::SetApCalculateProcess() {
    // Two counts at once would each credit the same time to the player.
    _apCalculateProcess.Stop();
    _apCalculateProcess = StartGlobalTask(ApCalculateProcess());
}

Task<> StatusBarUI::ApCalculateProcess() {
    PlayerInfo& player = NetDataManager::PlayerData();
    double checkTime = Clock::Uptime();
    // The task ends at full points, or without a positive frequency. Points spent after that need
    // a new SetApCalculateProcess.
    while (player.Ap < ApRecovery::FullAp && player.ApUpdateFrequencySec > 0) {
        const double now = Clock::Uptime();
        // checkTime moves on only when Recover returns true. Until then the time handed over grows
        // from the same start: about 0, 1, then 2 seconds.
        if (ApRecovery::Recover(player, static_cast<float>(now - checkTime))) checkTime = now;
        co_await Wait::RealSeconds(1);
    }
}

void StatusBarUI::CheckConditionFreeItem() {
    _conditionFreeExpirationProcess.Stop();
    _conditionFreeExpirationProcess = StartGlobalTask(ConditionFreeExpirationProcess());
}

// The expiration is read anew each second, so one that is moved back meanwhile prolongs the wait.
// Stopping the task early leaves the flag as it is.
Task<> StatusBarUI::ConditionFreeExpirationProcess() {
    BuffNetData& buffs = NetDataManager::BuffNetData();
    if (!buffs.IsConditionFree()) co_return;
    while (buffs.ConditionFreeExpirationTime() > NetDataManager::ServerTime()) co_await Wait::Seconds(1);
    buffs.SetIsConditionFree(false);
}
