#pragma once

#include "protocol/Player.h"

// At the login the servers tell everything about the player at once; this hands it to the stores that keep it.
namespace PlayerDataReader {

void Read(const Messages::GetPlayerDataRes& data);
void ReadOptions(const Messages::PlayerOptions& options);

} // namespace PlayerDataReader
