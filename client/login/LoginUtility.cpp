#include "client/login/LoginUtility.h"

void LoginUtility::Init() {}
