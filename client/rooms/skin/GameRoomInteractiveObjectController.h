#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/OrderedMap.h"

class GameRoomInteractiveObject;
class GameRoomPlayerSlot;

// All that can be used in a room, and which of it the player is near.
class GameRoomInteractiveObjectController : public CommonBehaviour {
    COMPONENT(GameRoomInteractiveObjectController, CommonBehaviour)
public:
    void LoadInteractiveObject(int64_t skinIndex);
    Ref<GameRoomInteractiveObject> GetInteractiveObjectByIndex(int64_t index) const;       // none when it isn't here
    int64_t InsideInteractiveObjectIndex() const { return _insideInteractiveObjectIndex; } // 0: he is near none
    void StartInteractiveAction(int64_t index, const Ref<GameRoomPlayerSlot>& playerSlot);
    void EndInteractiveAction(int64_t index);

protected:
    void LateUpdate() override;

private:
    int64_t FindNearObject() const;

    Ref<Transform> _interactiveObjectParent;
    OrderedMap<int64_t, Ref<GameRoomInteractiveObject>> _interactiveObjectList;
    int64_t _insideInteractiveObjectIndex = 0;
};
