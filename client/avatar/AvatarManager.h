#pragma once

#include "client/base/DontDestroyOnLoadObject.h"
#include "client/base/ObjectPool.h"
#include "protocol/Enums.h"

class AvatarController;
class ObjectTemplate;

// Lends avatars. They are costly to make, so there is a pool for each gender for the whole run. Who takes one gives it
// back with Release(), and leaves it alone from then on. Windows of the 2D interface have AvatarWindow do both.
//
//     _avatar = AvatarManager::Instance()->Take(user.Gender, &_place->GetObject(), sortingLayer, sortingOrder);
//     if (_avatar) _avatar.Value()->SetAvatarEquipInfo(user.EquipAvatar);
class AvatarManager : public DontDestroyOnLoadObject<AvatarManager> {
    COMPONENT(AvatarManager, DontDestroyOnLoadObject<AvatarManager>)
public:
    using Loan = ObjectPoolWrapper<AvatarController>;

    void Initialize();
    // None for any gender but M and F.
    Loan Take(GenderType gender, SceneObject* parent, int canvasSortingLayer = 0, int canvasSortingOrder = 0);
    Loan Take(GenderType gender); // for a stage: what is over its head turns to the object camera

private:
    using Pool = ObjectPool<AvatarController>;

    void CreatePool(Pool& pool, const Shared<ObjectTemplate>& avatar);
    Ref<AvatarController> Create(const ObjectTemplate& avatar);
    void OnTake(Ref<AvatarController> avatar);
    void OnRelease(Ref<AvatarController> avatar);
    Loan TakeFromPool(GenderType gender);

    Shared<ObjectTemplate> _maleAvatar, _femaleAvatar;
    Ref<SceneObject> _avatarPoolRootObject, _useAvatarRootObject; // the latter until they are placed
    int _avatarCount = 5;                                         // of each gender, made at the start
    Pool _maleAvatarPool, _femaleAvatarPool;
};
