#pragma once

// The rules of avatars.
namespace AvatarUtility {

void ClearContentAnimationBundle(); // releases the packages

} // namespace AvatarUtility
