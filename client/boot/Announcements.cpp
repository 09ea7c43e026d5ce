// Which features don't want to be disturbed.
#include "client/ui/messages/NotificationMessage.h"

#include "client/app/GameManager.h"
#include "client/app/scenes/SceneControllManager.h"

bool NotificationMessage::IsDancing() { return GameManager::SceneCtr().CurrentScene() == SceneType::InGame; }
