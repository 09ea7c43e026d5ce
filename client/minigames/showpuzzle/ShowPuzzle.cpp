/*
 * Runs the popup before a puzzle: it asks the server for entry, shows the player and the ranking,
 * and works out whether the next play is free, takes a ticket or needs one bought.
 * UpdatePlayButton turns the entry data and the inventory into two flags, and the click handlers
 * go by these alone. The flags are worked out again after a new day, a change of the player or a
 * renewed entry, so they can change while a message box is open. A play starts with a request, and
 * the scene changes only when that succeeds.
 */
#include "client/minigames/showpuzzle/ShowPuzzle.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/avatar/profile/UserProfileUI.h"
#include "client/data/ItemDefine.h"
#include "client/data/tables/PlayerTables.h"
#include "client/items/InventoryUtility.h"
#include "client/items/ObtainTableUtility.h"
#include "client/minigames/showpuzzle/ShowPuzzleNetData.h"
#include "client/minigames/showpuzzle/ShowPuzzleRankingScrollController.h"
#include "client/minigames/showpuzzle/ShowPuzzleScreenUI.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/net/ServerDay.h"
#include "client/player/PlayerInfo.h"
#include "client/player/PlayerPacket.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "client/rooms/modes/IngamePacket.h"
#include "client/shop/PopStore.h"
#include "client/stages/broadcast/show/BroadcastPlayUI.h"
#include "client/stages/broadcast/show/chat/AIChat.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(ShowPuzzle, _screen, _play, _aiChat, _userProfileUI, _dancerGradeImage, _nicknameText, _likeScoreText,
         _rankScrollController, _itemImage, _enterCountText, _freeEnterGroup, _ticketEnterGroup, OnClickPlay)

Task<> ShowPuzzle::Open() {
    // Entry is asked for before anything opens, since the widgets filled below draw on its data.
    if (!co_await PacketManager::GetPacketProc<IngamePacket>().ReqShowPuzzleEnter().Succeeds()) co_return;
    OpenPop();
    SetShowPuzzleEnterInfo();
    StartTask(FollowDays());
}

Task<> ShowPuzzle::FollowDays() {
    while (true) {
        co_await ServerDay::Next();
        // Awaited, so that one renewal is over before the wait for the next day begins. A failed
        // one doesn't end the loop.
        co_await Renew();
    }
}

Task<> ShowPuzzle::Renew() {
    // On failure the popup keeps showing the ranking and the counts it had.
    if (!co_await PacketManager::GetPacketProc<IngamePacket>().ReqShowPuzzleEnter().Succeeds()) co_return;
    _rankScrollController->LoadData();
    UpdatePlayButton();
}

void ShowPuzzle::SetShowPuzzleEnterInfo() {
    _screen->ShowPlayer();
    // The listener is added before Refresh, so that a change reported by Refresh already reaches
    // SetPlay.
    _play->OnChangePlay.Add(this, &ShowPuzzle::SetPlay);
    ShowProfile();
    _play->Refresh();
    _itemImage->SetSprite(ObtainTableUtility::GetSprite_ObtainItemThumb(ObtainType::Monetary_Money,
                                                                        static_cast<int64_t>(MonetaryType::Den)));
    _rankScrollController->LoadData();
    PacketManager::GetPacketProc<PlayerPacket>().RequestGetUserBuffInfo();
    UpdatePlayButton();
}

void ShowPuzzle::ShowProfile() {
    const PlayerInfo& player = NetDataManager::PlayerData();
    _aiChat->StartChat(player.NickName, ShowPuzzleChatType::WaitingRoom);
    _nicknameText->SetText(player.NickName);
    DancerGradeUtility::SetSpriteDancerGrade(_dancerGradeImage, player.DancerGrade);
    _userProfileUI->SetProfile(player.ProfileInfo, player.UserSeq, player.Gender, /*useFrame=*/true, /*useLevel=*/true,
                               player.Level);
}

void ShowPuzzle::OnPlayerChanged(const PlayerChanges& news) {
    UpdatePlayButton(); // there may be tickets now
    // News without a profile change, such as new tickets, touches the button only and spares a
    // request to the server.
    if (!news.Profile) return;
    ShowProfile();
    StartTask(Renew()); // he may stand in the ranking
}

void ShowPuzzle::SetPlay(bool isPlay) {
    _screen->SetPlay(isPlay);
    _aiChat->SetPlayChat(isPlay);
}

// Works out what the next play takes. With MaxPlayCount 3 and TodayPlayCount 1, two free plays are
// left and tickets are not looked at; with 3 and 3, one owned ticket switches to the ticket group.
void ShowPuzzle::UpdatePlayButton() {
    const Messages::ShowPuzzleEnterRes& info = NetDataManager::ShowPuzzleNetData().ShowPuzzleEnterInfo;
    // Held at 0, so that a count above the maximum doesn't show as negative: 3 - 4 gives 0.
    const int freePlays = std::max(0, info.MaxPlayCount - info.TodayPlayCount);
    _likeScoreText->SetText(Format("{0:n0}", info.ShowPuzzleLike));
    _isFreeEnter = freePlays > 0;
    // False while free plays are left, even if the player owns tickets, so free plays are used up
    // first.
    _isEnoughtTicket =
        !_isFreeEnter && InventoryUtility::MyInventory().GetItemTotalQty(ItemDefine::SHOWPUZZLE_TICKET.ObtainType,
                                                                         ItemDefine::SHOWPUZZLE_TICKET.Index) > 0;
    _ticketEnterGroup->SetActive(_isEnoughtTicket);
    // The free group also shows when neither a free play nor a ticket is left; the count in it
    // then reads 0, and a click leads to the shop.
    _freeEnterGroup->SetActive(!_isEnoughtTicket);
    _enterCountText->SetText(
        LanguageUtility::GetDescriptionFormat("showpuzzle_game_start", freePlays, info.MaxPlayCount));
}

// ---- A play

void ShowPuzzle::OnClickPlay() {
    const Action<void()> start(this, &ShowPuzzle::StartShowPuzzle);
    // Asked before the condition, so that nobody confirms a warning for a play he can't start.
    if (!_isFreeEnter && !_isEnoughtTicket)
        return MessageBoxUtility::MessageBoxConfirmCancel(LanguageUtility::GetDescription("showpuzzle_ticket_buy_msg"),
                                                          {this, &ShowPuzzle::BuyTicket});
    // A bad condition only warns: confirming it leads to the same start as a click without a
    // warning.
    switch (NetDataManager::PlayerData().ConditionType()) {
    case PlayerConditionType::Bad:
        return MessageBoxUtility::MessageBoxConfirmCancel(
            LanguageUtility::GetDescription("broadcast_notice_condition1"), start);
    case PlayerConditionType::VeryBad:
        return MessageBoxUtility::MessageBoxConfirmCancel(
            LanguageUtility::GetDescription("broadcast_notice_condition2"), start);
    default: return start();
    }
}

void ShowPuzzle::BuyTicket() {
    if (_isFreeEnter) return OnClickPlay(); // since he was asked, a new day has come
    PopStore::CreatePopupAndOpenStore(PopStore::StoreCategory::Item, ItemStore_TabGroup::Ticket);
}

void ShowPuzzle::StartShowPuzzle() {
    // A second click while the request is under way is dropped, so it can't ask for two plays.
    // After a refusal the task has ended and the next click works again.
    if (!_start.IsRunning()) _start = StartTask(RequestStart());
}

Task<> ShowPuzzle::RequestStart() {
    auto& ingame = PacketManager::GetPacketProc<IngamePacket>();
    // The flag is read when the request is sent, not when the button was clicked, so a free play
    // that came up during the warning is used before a ticket.
    if (co_await ingame.ReqShowPuzzleStart(/*useTicket=*/!_isFreeEnter).Succeeds())
        SceneLoader::SceneLoad(SceneType::ShowPuzzleInGame);
}

// The lobby comes when it closes, so it stays until then.
void ShowPuzzle::ClosePopUp(bool isUnconditional) { SceneLoader::SceneLoad(SceneType::Main); }
