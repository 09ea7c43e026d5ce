#include "client/lobby/MainScene.h"

#include "client/app/scenes/FadeInOut.h"

DESCRIBE(MainScene)

void MainScene::Start() {
    SceneBase::Start();
    FadeInOut::Instance()->FadeIn();
}
