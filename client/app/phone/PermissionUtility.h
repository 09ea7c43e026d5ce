#pragma once

#include "engine/core/Describe.h"
#include "engine/device/Permissions.h"
#include "engine/task/Task.h"

enum class PermissionType : int { None, Read, Write, ReadWrite, Camera, MicroPhone, BlueTooth, Max };
DESCRIBED_ENUM(PermissionType)

// What the player lets the game do on his phone.
namespace PermissionUtility {

bool PermissionCheck(PermissionType type);
void PermissionRequest(PermissionType type, Action<void(PermissionState)> callback);

// Says first what it is for. Where the phone doesn't ask any more, the player is led to its settings page; that counts
// as a refusal, and whoever needs the permission looks again later.
Task<> RequestCompulsoryPermission(PermissionType type, Action<void(bool isGranted)> onResult);

} // namespace PermissionUtility
