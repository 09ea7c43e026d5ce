#pragma once

#include "client/base/CommonBehaviour.h"

class GameRoomPlayerSlot;

// The dancers of a room, by their slots from 1 on. Each call draws something anew as the room now is; a slot that isn't
// on the screen is left alone.
class GameRoomPlayerSlotController : public CommonBehaviour {
    COMPONENT(GameRoomPlayerSlotController, CommonBehaviour)
public:
    Ref<GameRoomPlayerSlot> GetRoomUserDancer(int slotIndex) const; // none when there is no such slot
    void SetEnableSlot(int slotIndex, bool enable);
    void UpdateLegendCrewSlotPosition(); // three dance against a crew, in the middle
    void UpdateCoupleSlotPosition();     // two have all others around them

    void SetSlotAll();
    void SetSlot(int slotIndex);
    void SetReadyState(int slotIndex);
    void SetSlotState(int slotIndex);
    void SetTeamColor(int slotIndex);
    void SetMasterState(int slotIndex);
    void SetMasterStateAll();
    void SetCoupleInfo(int slotIndex);
    void SetFamInfo(int slotIndex);
    void SetUserInfo(int slotIndex);
    void DoChangeSkinDirection(int slotIndex); // the dancer changes clothes, in a flash of light

    void PushChatMessage(int slotIndex, const std::string& message);
    void PushChatMotion(int slotIndex, const std::string& message, int64_t motionIndex);
    void PushChatEmoticon(int slotIndex, int64_t emoticonIndex);

    void RemoveAvatarAll(); // the scene is left

private:
    void Place(const std::vector<Vector2>& positions);

    std::vector<Ref<GameRoomPlayerSlot>> _RoomUserDancerList;
    std::vector<Vector2> _legendCrewSlotPositions, _coupleSlotPositions;
};
