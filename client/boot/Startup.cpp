// What the features do when the game starts, in every frame, when it goes into the background, gets its tables, and may
// have missed something.
#include "client/app/GameManager.h"
#include "client/avatar/AvatarManager.h"
#include "client/data/CSVDataManager.h"
#include "client/items/ObtainTableUtility.h"
#include "client/login/LoginProcess.h"
#include "client/login/account/LoginUtility.h"
#include "client/net/NetPacketChecker.h"
#include "client/player/LocalNotificationUtility.h"
#include "client/player/PlayerChanges.h"
#include "client/tutorial/TutorialManager.h"

void GameManager::StartFeatures() {
    LoginUtility::Init();
    // May be absent at the start; then this step is left out.
    if (AvatarManager::Instance()) AvatarManager::Instance()->Initialize();
}

// TakeOffEnded goes first, so that CompareFields sees its changes in the same frame.
void GameManager::UpdateFeatures() {
    PlayerChanges::TakeOffEnded();
    PlayerChanges::CompareFields();
}

// Notifications are set on the way into the background and cleared on the return, so they are
// pending only while the game is away.
void GameManager::OnApplicationPause(bool isPaused) {
    if (isPaused)
        LocalNotificationUtility::SetLocalNotification();
    else
        LocalNotificationUtility::ClearAllLocalNotification();
}

// Empties what was built from the tables before. OnItemTableLoaded and OnLoaded then fill it anew,
// so a second load doesn't add to the first.
void CSVDataManager::OnBeforeLoad() {
    ObtainTableUtility::Clear();
    TutorialManager::Clear();
}

void CSVDataManager::OnItemTableLoaded(ObtainType obtainType, ObtainTableUtility::DelegateGetItemTableData findItem) {
    ObtainTableUtility::AddObtainTable(obtainType, findItem);
}

void CSVDataManager::OnLoaded() { TutorialManager::Initialize(); }

// Passes on the task of LoginProcess, so whoever awaits it gets that task's result.
Task<bool> NetPacketChecker::ReadPlayerAnew() { return LoginProcess::Instance().LoadPlayerAnew(); }
