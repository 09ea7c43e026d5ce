/*
 * Shows one round as a marker and decides what a touch on it does. Initialize gives it its table
 * rows and the map it belongs to, and must run before anything else. InputDown then compares its
 * round with the progress in the shared stage info and shows a cleared round, refuses a later one,
 * sends the avatar over, or starts play.
 */
#include "client/stages/story/academy/map/StarAcademy_RoundObject.h"

#include "client/net/NetDataManager.h"
#include "client/stages/story/academy/StarAcademyNetData.h"
#include "client/stages/story/academy/map/StarAcademy_StageMap.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/animation/Animator.h"

DESCRIBE(StarAcademy_RoundObject, _unClearObject, _clearObject, _itemObject, _selectAnimator, _starCountObject,
         _starCountSpriteList, _starCountOnSprite, _starCountOffSprite)

void StarAcademy_RoundObject::Initialize(StarAcademyUtility::RoundRows currTableList, StarAcademy_StageMap& stageMap) {
    _currTableList = std::move(currTableList);
    _stageMap = &stageMap;
    // The list must not be empty, since position and RoundIndex both come from its first row.
    GetTransform().SetLocalPosition(_currTableList.front()->RoundPosition());
    SetStarCount(0);
    SetUnClearRound();
}

void StarAcademy_RoundObject::SetLook(bool isClear, bool hasItem, bool isSelected) {
    _clearObject->SetActive(isClear);
    _unClearObject->SetActive(!isClear);
    if (_itemObject) _itemObject->SetActive(hasItem);
    _selectAnimator->SetBool("Select", isSelected);
}
void StarAcademy_RoundObject::SetClearRound() { SetLook(/*isClear=*/true, /*hasItem=*/false, /*isSelected=*/false); }
void StarAcademy_RoundObject::SetUnClearRound() { SetLook(/*isClear=*/false, /*hasItem=*/true, /*isSelected=*/false); }
// The next round borrows the cleared object but keeps its prize; the animator flag sets it apart.
void StarAcademy_RoundObject::SetSelectRound() { SetLook(/*isClear=*/true, /*hasItem=*/true, /*isSelected=*/true); }

void StarAcademy_RoundObject::SetStarCount(int count) {
    if (_starCountObject) _starCountObject->SetActive(count > 0);
    // A count of 2 with three sprites gives on, on, off. A count above the list size lights them
    // all.
    for (int i = 0; i < std::ssize(_starCountSpriteList); ++i)
        _starCountSpriteList[i]->SetSprite(i < count ? _starCountOnSprite : _starCountOffSprite);
}

void StarAcademy_RoundObject::InputDown() {
    const StarAcademy_StageInfo& stage = NetDataManager::StarAcademyNetData().StageInfo;
    const int ahead = RoundIndex() - stage.CurrRoundIndex(), standing = stage.CurrentAvatarRoundIndex();
    // Nothing is answered during a walk, so StarAcademy_StageMap::Walk must clear its handle
    // before it calls back here.
    if (_stageMap->IsUpdateMoveAvatar()) return;
    if (ahead < 0) return ShowClearRound();
    if (ahead > 0)
        return SnackMessageUtility::SetSnackMessage(
            LanguageUtility::GetDescription(ahead == 1 ? "staracdamy_clear_currround" : "staracademy_clear_prevround"));
    // At 0 the round begins without a walk. Otherwise MoveAvatar updates the avatar's round and
    // calls InputDown again, which then gets past this line.
    if (standing != 0 && standing != RoundIndex()) return _stageMap->MoveAvatar(*this);
    PlayRound();
}
