/*
 * Passes the record to OffLineDataUtility::SaveData; callers who need the error text call that
 * directly.
 */
#include "client/login/BaseLocalData.h"

#include "client/login/OffLineDataUtility.h"

void BaseLocalData::Save() { OffLineDataUtility::SaveData(*this); }
