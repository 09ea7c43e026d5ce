#include "client/login/BaseLocalData.h"

void BaseLocalData::Save() {}
