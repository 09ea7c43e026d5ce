#include "client/net/NetworkUtility.h"

void NetworkUtility::DisConnectAll() {} // there are no connections yet
