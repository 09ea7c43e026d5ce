/*
 * Loading the offline data is an empty step here: a call returns at once and changes nothing.
 */
#include "client/login/DownLoadImageManager.h"

void DownLoadImageManager::LoadOffLineData() {}
