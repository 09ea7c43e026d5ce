#include "client/login/OffLineDataManager.h"

OffLineDataManager& OffLineDataManager::Instance() {
    static OffLineDataManager instance;
    return instance;
}

void OffLineDataManager::LoadOffLineData() {}
