#include "client/login/TitleSceneUI.h"

#include "client/app/SceneLoader.h"
#include "client/app/SoundManager.h"

DESCRIBE(TitleSceneUI, _touchToScreen, OnClickStartGame)

void TitleSceneUI::Wake() {
    CommonBehaviour::Wake();
    _instance = this;
}

void TitleSceneUI::Initialize() {}
void TitleSceneUI::ClearTitle() { _touchToScreen->SetActive(false); }
void TitleSceneUI::TouchToScreen() { _touchToScreen->SetActive(true); }

void TitleSceneUI::OnClickStartGame() {
    SoundManager::Instance().Play(FXSound::Title_Start_Touch);
    SceneLoader::SceneLoad(SceneType::Main);
}
