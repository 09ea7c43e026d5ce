#pragma once

#include "client/base/CommonBehaviour.h"
#include "protocol/Enums.h"

class GameRoomObserverListPop;
class GameRoomPromotionPop;
class ReversePop;

// The buttons at the side of a room: the player's outfits, who watches, an advert for the room, turned arrows.
class GameRoomSideSlideUI : public CommonBehaviour {
    COMPONENT(GameRoomSideSlideUI, CommonBehaviour)
public:
    void UpdateSideUIInfo(GameCategory gameCategory);

private:
    void SetReverseButton(GameCategory gameCategory);
    void OnClickObserverInfo();
    void OnClickMyCoordi();
    void OnClickPromotion();
    void OnClickReverse();

    Ref<SceneObject> _codiButtonGroup, _promotionButtonGroup, _reverseButtonGroup;
    Ref<GameRoomObserverListPop> _gameRoomObserverListPop;
    Ref<GameRoomPromotionPop> _gameRoomPromotionPop;
    Ref<ReversePop> _reversePop;
};
