#pragma once

#include "engine/core/Asset.h"
#include "protocol/Enums.h"

class Sprite;

// What the player has picked for his profile, until he confirms it.
class ProfileChangeInfo {
public:
    static constexpr int OwnPhoto = -1;

    void ResetMyProfile(); // as it is
    void PickDefault(int profileIndex, Shared<Sprite> sprite);
    void PickPhoto(SharedDefine_Store::ProfileChangeType changeType, std::string png);
    void PickFrame(int64_t frameIndex);

    SharedDefine_Store::ProfileChangeType ChangeType() const { return _changeType; } // None until something is picked
    const Shared<Sprite>& ChangeCharacterSprite() const { return _changeCharacterSprite; }
    int ProfileIndex() const { return _profileIndex; }
    int64_t FrameIndex() const { return _frameIndex; }
    bool IsPhoto() const { return _profileIndex == OwnPhoto && !_textureBytes.empty(); }
    bool IsChangedCharacter() const; // every new photo is a change
    bool IsChangedFrame() const;
    void Request() const;

    static bool CanUseFrame(int64_t frameIndex); // owned and not expired; everybody has the plain one

private:
    SharedDefine_Store::ProfileChangeType _changeType{};
    Shared<Sprite> _changeCharacterSprite;
    int _profileIndex = 0;
    std::string _textureBytes; // the photo as PNG
    int64_t _frameIndex = 0;
};
