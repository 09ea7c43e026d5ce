/*
 * Stores the user's data before it calls SetData, because the overrides read it there.
 */
#include "client/player/profile/CharacterInfoContentsListPanelItem_Base.h"

DESCRIBE(CharacterInfoContentsListPanelItem_Base, _searchMoreBtnObject, OnClickSearchMore)

void CharacterInfoContentsListPanelItem_Base::SetBaseData(const Messages::GetTargetUserDataRes& user) {
    _curUserInfo = user;
    SetData();
}
