#pragma once

#include "client/avatar/AvatarManager.h"

// The player's avatar on the path of a stage. Its object is the place where it stands; lengths are those of the path.
class StarAcademy_StageAvatar : public CommonBehaviour {
    COMPONENT(StarAcademy_StageAvatar, CommonBehaviour)
public:
    void Stand(Vector3 place); // dressed as the player is now
    Task<> Walk(Vector3 place);
    Vector3 Place() const { return GetTransform().LocalPosition(); }

protected:
    void OnDisabled() override;

private:
    void SetWalking(bool isWalking);

    Ref<SceneObject> _avatarParent;
    int _sortingOrder = 0;
    float _walkSpeed = 200; // of the path in a second
    float _legSpeed = 1.5f; // that takes more steps than usual

    AvatarManager::Loan _avatarPool;
};
