/*
 * Initialize pairs the dancers with the places in list order and files them by slot, and
 * GetAvatarParent looks them up there, ignoring the team colour.
 */
#include "client/rhythm/stage/dancers/StageAvatarFormationSingle.h"

DESCRIBE_ENUM(SingleFormationType, NONE, ONE, TWO, THREE, FOUR, FIVE, SIX)
DESCRIBE(StageAvatarFormationSingle, _formationType, _formationTrans)

void StageAvatarFormationSingle::Initialize(const std::vector<GameLobbyAvatarDataInfo>& avatarInfoList) {
    _formationTransformDic.clear();
    // The shorter list sets the end: with 5 dancers and 4 places the fifth gets none.
    for (size_t i = 0; i < std::min(avatarInfoList.size(), _formationTrans.size()); ++i)
        _formationTransformDic[avatarInfoList[i].slotIndex] = _formationTrans[i];
}

Ref<Transform> StageAvatarFormationSingle::GetAvatarParent(int userIndex, TeamColor) const {
    auto place = _formationTransformDic.find(userIndex);
    return place == _formationTransformDic.end() ? nullptr : place->second;
}
