#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/task/Task.h"

class AvatarWindow;
class Image;
class Sprite;
class TextLabel;
namespace Messages {
struct PartyIngameResultsNtf;
struct RoomUserAvatar;
} // namespace Messages

// What adorns two corners of the photo.
struct DecoSpriteInfo {
    RECORD(DecoSpriteInfo)
    Shared<Sprite> _leftTopSprite, _rightBottomSprite;
};

// The photo of a party that has reached its task: the couple, and those who watched as its guests.
class PartyPhotoUI : public CommonBehaviour {
    COMPONENT(PartyPhotoUI, CommonBehaviour)
public:
    void SetRandomSeed(int randomSeed) { _randomSeed = randomSeed; } // so all see the same decoration
    void SetPhotoUI(const Messages::PartyIngameResultsNtf& party);

protected:
    void Wake() override;

private:
    void ShowDecoration();
    void ShowGuests(const std::vector<Messages::RoomUserAvatar>& guests);
    void ShowText(const std::string& maleName, const std::string& femaleName);
    void OnClickScreenShot();
    void Capture();
    void OnClickConfirm();

    Ref<Image> _leftTopDecoImage, _rightBottomDecoImage;
    std::vector<DecoSpriteInfo> _decoSpriteInfoList;
    Ref<TextLabel> _descriptionText, _dayText;
    std::string _descriptionKey, _dayKey;                        // of their texts
    std::vector<Ref<SceneObject>> _screenshotActivateObjectList; // aren't on the picture that the player takes
    Ref<AvatarWindow> _maleAvatar, _femaleAvatar;                // on one spot: their poses set them apart
    std::vector<Ref<AvatarWindow>> _observerAvatars;

    int _randomSeed = 0;
};
