#include "client/login/LoginProcess.h"

LoginProcess& LoginProcess::Instance() {
    static LoginProcess instance;
    return instance;
}

void LoginProcess::StartLoginProcess(bool isTitleSceneLogin) { IsTitleSceneLogin = isTitleSceneLogin; }
