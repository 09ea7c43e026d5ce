#pragma once

#include "client/base/CommonBehaviour.h"
#include "protocol/Enums.h"

class AnimationClip;

// The clips that avatars have for certain scenes.
namespace AvatarUtility {

// As their folders are called.
enum class AnimationSubFolderType {
    None,
    DefaultMotion,
    CoupleMotion,
    MagazineMotion,
    WeddingPhoto,
    ShowPuzzle,
    SponsorChance,
    Senario
};
DESCRIBED_ENUM(AnimationSubFolderType)

// None when there is no such clip, and for no gender.
Shared<AnimationClip> GetAvatarAnimationClip(GenderType gender, const std::string& animationFileName,
                                             AnimationSubFolderType subFolderPath, bool isDefaultResource);
// For either gender.
Shared<AnimationClip> GetAvatarAnimationClip(const std::string& animationFileName, AnimationSubFolderType subFolderPath,
                                             bool isDefaultResource);

constexpr GenderType ConvertGenderToSharedGender(GenderType gender) { // of an avatar: never that of a costume
    return gender == GenderType::M || gender == GenderType::F ? gender : GenderType::None;
}

} // namespace AvatarUtility
