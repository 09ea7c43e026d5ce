#include "client/login/LoginProcess.h"

#include "client/login/TitleSceneUI.h"

LoginProcess& LoginProcess::Instance() {
    static LoginProcess instance;
    return instance;
}

void LoginProcess::StartLoginProcess(bool isTitleSceneLogin) {
    IsTitleSceneLogin = isTitleSceneLogin;
    if (IsTitleSceneLogin) TitleSceneUI::Instance()->TouchToScreen();
}
