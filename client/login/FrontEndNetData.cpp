/*
 * Clearing resets the record to its defaults but carries userConnectInfos over, by moving it into
 * the fresh value before the assignment.
 */
#include "client/login/FrontEndNetData.h"

void FrontEndNetData::Clear() { *this = {.userConnectInfos = std::move(userConnectInfos)}; }
