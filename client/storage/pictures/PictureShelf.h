#pragma once

#include "engine/core/Asset.h"
#include "engine/core/DateTime.h"

class Sprite;

// Where the pictures of one kind are kept on this device: a folder, and a local record that lists them by a number.
// DownLoadImageManager fetches all kinds in the same way.
class PictureShelf {
public:
    struct Picture {
        std::string hash, path;
        Shared<Sprite> sprite; // none before it is first shown in this run
    };

    static PictureShelf& Profiles(); // by user
    static PictureShelf& Chats();    // by message
    virtual ~PictureShelf() = default;

    virtual void Load() = 0; // what has lost its file is forgotten
    virtual std::optional<std::string> PathFor(std::string_view hash, int64_t key) const = 0;
    virtual std::optional<Picture> Find(int64_t key) const = 0;
    virtual void NoteUse(int64_t key) = 0;
    virtual void SetSprite(int64_t key, const Shared<Sprite>& sprite) = 0; // none: the file is no good, and goes
    // In the place of the one with this key. On a full shelf the one that nobody has seen for the longest time goes.
    virtual void Keep(int64_t key, const Picture& picture) = 0;
};
