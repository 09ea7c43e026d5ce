/*
 * Shows the side buttons that suit the player's part in the room and opens the popup behind each.
 * Visibility is worked out only in UpdateSideUIInfo, so it has to be called again after the room,
 * the master or the player's part changes. Clicks read the room's data afresh.
 */
#include "client/rooms/room/GameRoomSideSlideUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/wardrobe/outfits/PopMyCoordi.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/ReverseUtility.h"
#include "client/rooms/room/GameRoomObserverListPop.h"
#include "client/rooms/room/GameRoomPromotionPop.h"
#include "client/rooms/room/ReversePop.h"
#include "client/ui/messages/SnackMessageUtility.h"

DESCRIBE(GameRoomSideSlideUI, _codiButtonGroup, _promotionButtonGroup, _reverseButtonGroup, _gameRoomObserverListPop,
         _gameRoomPromotionPop, _reversePop, OnClickObserverInfo, OnClickMyCoordi, OnClickPromotion, OnClickReverse)

static const GameRoomNetData& Room() { return NetDataManager::GameRoomNetData(); }

void GameRoomSideSlideUI::UpdateSideUIInfo(GameCategory gameCategory) {
    _codiButtonGroup->SetActive(Room().IsPlayer());
    _promotionButtonGroup->SetActive(Room().IsMaster());
    SetReverseButton(gameCategory);
    // The levels on offer depend on the game mode, so an open popup must redraw or close; a closed
    // one ignores the call.
    _reversePop->OnRoomChanged();
}

void GameRoomSideSlideUI::SetReverseButton(GameCategory gameCategory) {
    // Someone who only watches gets no button, even where the category allows turned notes.
    _reverseButtonGroup->SetActive(Room().IsPlayer() && ReverseUtility::IsValidReverse(gameCategory));
}

void GameRoomSideSlideUI::OnClickObserverInfo() { _gameRoomObserverListPop->OpenPop(); }

void GameRoomSideSlideUI::OnClickMyCoordi() {
    if (auto popup = PopMyCoordi::CreatePopup()) popup->Open(NetDataManager::PlayerData().EquipAvatar);
}

void GameRoomSideSlideUI::OnClickPromotion() { _gameRoomPromotionPop->OpenPop(Room().RoomSimpleOptions); }

void GameRoomSideSlideUI::OnClickReverse() {
    const Messages::RoomUserDancer* me = Room().GetMyPlayUserInfo();
    // Being ready doesn't hide the button, so it is checked at the click, and a ready player gets
    // a message instead of the popup.
    if (me && me->UserSlotData.ReadyState == ReadyState::Ready)
        SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription("riduvev_fail_ready"));
    else
        _reversePop->OpenPop();
}
