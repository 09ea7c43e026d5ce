/*
 * Closes through the base class first, then opens the hub again, but only while the main scene is
 * current.
 */
#include "client/mall/gacha/CostumeGachaPanel.h"

#include "client/app/GameManager.h"
#include "client/app/scenes/SceneControllManager.h"
#include "client/mall/gacha/MainCostumeGacha.h"

DESCRIBE(CostumeGachaPanel, _costumeGacha)

void CostumeGachaPanel::ClosePop() {
    MainPanelBase::ClosePop();
    if (GameManager::SceneCtr().CurrentScene() == SceneType::Main) _costumeGacha->Open();
}
