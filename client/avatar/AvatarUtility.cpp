/*
 * Builds the path of an avatar's animation clip from the kind of scene, the gender if one is
 * given, and the file name, then loads it. Both public functions end in Load, which picks between
 * default resources and a package.
 */
#include "client/avatar/AvatarUtility.h"

#include "client/storage/packages/ResourceLoad.h"
#include "engine/animation/AnimationClip.h"

namespace AvatarUtility {

// These names become folder names in the path, so they have to be spelled exactly like the
// folders.
DESCRIBE_ENUM(AnimationSubFolderType, None, DefaultMotion, CoupleMotion, MagazineMotion, WeddingPhoto, ShowPuzzle,
              SponsorChance, Senario)

static const char* const AVATAR_ANIMATION_CLIP_PATH = "Avatar/ContentAnimation";

static Shared<AnimationClip> Load(const std::string& file, AnimationSubFolderType folder, bool isDefaultResource) {
    // For M, DefaultMotion and a file Walk this gives
    // Avatar/ContentAnimation/DefaultMotion/M/Walk. Only the package variant appends .anim.
    const std::string path = AVATAR_ANIMATION_CLIP_PATH + ("/" + EnumName(folder)) + "/" + file;
    return isDefaultResource ? ResourceLoad::Load<AnimationClip>(path)
                             : ResourceLoad::Load<AnimationClip>(AVATAR_ANIMATION_CLIP_PATH, path + ".anim");
}

Shared<AnimationClip> GetAvatarAnimationClip(GenderType gender, const std::string& animationFileName,
                                             AnimationSubFolderType subFolderPath, bool isDefaultResource) {
    if (gender == GenderType::None) return nullptr;
    return Load(EnumName(gender) + "/" + animationFileName, subFolderPath, isDefaultResource);
}

Shared<AnimationClip> GetAvatarAnimationClip(const std::string& animationFileName, AnimationSubFolderType subFolderPath,
                                             bool isDefaultResource) {
    return Load(animationFileName, subFolderPath, isDefaultResource);
}

} // namespace AvatarUtility
