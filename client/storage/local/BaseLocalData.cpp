/*
 * Hands the record to SaveData, which reports a failure itself.
 */
#include "client/storage/local/BaseLocalData.h"

#include "client/storage/local/OffLineDataUtility.h"

void BaseLocalData::Save() { OffLineDataUtility::SaveData(*this); }
