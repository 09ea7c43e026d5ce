#pragma once

#include "engine/render/Sprite.h"
#include "engine/task/Task.h"

#include <optional>

// The files of players' own pictures, and of those in chats.
namespace DownLoadImageUtility {

std::string ProfileImageSaveFolder();
std::string ChatImageSaveFolder();
// The hash comes from other players: none when it is no good as a part of a file name.
std::optional<std::string> ProfileImagePath(std::string_view hash, int64_t usersn);
std::optional<std::string> ChatImagePath(std::string_view hash, int64_t key);

// 128 × 128 pixels. None when the bytes are no picture, or a far larger one.
Shared<Sprite> ByteToSprite(std::string_view bytes);
// The same for other players' photos, which may take long: no frame waits for it.
Task<Shared<Sprite>> LoadBytes(std::shared_ptr<const std::string> bytes);
Task<Shared<Sprite>> LoadFile(std::string path);

void RemoveProfileImageSaveFolder();
void RemoveProfileImageFile(std::string_view hash, int64_t usersn);
void RemoveChatImageSaveFolder();
void RemoveChatImageFile(std::string_view hash, int64_t key);

} // namespace DownLoadImageUtility
