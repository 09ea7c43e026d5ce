/*
 * Puts a profile frame on an image, either as a still sprite or as a looping animation.
 * GetProfileFrame stops whatever moved before, then takes the default sprite or looks up the table
 * row, whose UseEffect decides between Draw and MoveFrame. The image and its Animator are reused
 * from one frame to the next, so each path has to set their enabled state anew.
 */
#include "client/avatar/profile/UserProfileUtility.h"

#include "client/items/ObtainTableUtility.h"
#include "client/storage/packages/KvUtility.h"
#include "engine/animation/Animator.h"
#include "engine/ui/Image.h"
#include "protocol/Models.h"

using Frame = TableRow<ItemUserProfileFrameCSVData>;

// The name under which OverrideClip puts a frame's own clip into the shared controller.
static const char* const MovingClip = "ProfileFrameAction";

static std::string FolderOf(const ItemUserProfileFrameCSVData& frame) { return "ProfileFrame/" + frame.FileFolder; }

// An image without a picture is a white square, and would hide the face.
static void Draw(const Ref<Image>& image, const Shared<Sprite>& frame) {
    image->SetSprite(frame);
    image->SetEnabled(frame != nullptr);
}

static void MoveFrame(const Ref<Image>& image, const ItemUserProfileFrameCSVData& frame) {
    // A frame with the folder "A" and the file "B" has its clip "B_Action" in "ProfileFrame/A".
    auto clip =
        KvUtility::Load<AnimationClip>(FolderOf(frame), frame.FileName() + "_Action", frame.IsDefaultResource, ".anim");
    // Draw has already switched the image off for lack of a sprite, so without a clip no frame is
    // seen, and no white square either.
    if (!clip) return;
    image->SetEnabled(true); // the clip has the pictures
    Ref<Animator> animator = image->GetComponent<Animator>();
    if (!animator) animator = image->GetObject().AddComponent<Animator>();
    // An Animator left from an earlier moving frame was disabled by ClearProfileFrame.
    animator->SetEnabled(true);
    animator->SetController(ResourceLoad::Load<AnimatorController>("ProfileBase/ProfileFrameActionAnimator"));
    // The override replaces a clip of the controller, so the controller is set first.
    animator->OverrideClip(MovingClip, clip);
    animator->SetBool("Loop", true);
    animator->Play("Action");
}

void UserProfileUtility::GetProfileFrame(const Ref<Image>& profileFrameImage,
                                         const Messages::ProfileInfo& profileInfo) {
    GetProfileFrame(profileFrameImage, profileInfo.FrameIndex);
}

void UserProfileUtility::GetProfileFrame(const Ref<Image>& profileFrameImage, int64_t index) {
    if (!profileFrameImage) return;
    // Has to come before the new sprite, or a running animation could go on drawing over it.
    ClearProfileFrame(profileFrameImage);
    // Negative indexes count as the default frame, too.
    if (IsDefaultProfileFrameIndex(index))
        return Draw(profileFrameImage, ResourceLoad::Load<Sprite>("ProfileBase/ProfileFrameDefault"));
    Frame frame = GetItemUserProfileFrameTableData(index);
    // Without a row the image keeps its last sprite, but its animation has been stopped above.
    if (!frame) return;
    Draw(profileFrameImage, frame->UseEffect ? nullptr
                                             : KvUtility::Load<Sprite>(FolderOf(*frame), frame->FileName(),
                                                                       frame->IsDefaultResource, ".png"));
    if (frame->UseEffect) MoveFrame(profileFrameImage, *frame);
}

void UserProfileUtility::GetProfileFrameDefault(const Ref<Image>& profileFrameImage) {
    GetProfileFrame(profileFrameImage, DefaultProfileFrameIndex);
}

void UserProfileUtility::ClearProfileFrame(const Ref<Image>& profileFrameImage) {
    if (!profileFrameImage) return;
    // Disabled and not removed, so that MoveFrame can use it again.
    if (Ref<Animator> animator = profileFrameImage->GetComponent<Animator>()) animator->SetEnabled(false);
}

Frame UserProfileUtility::GetItemUserProfileFrameTableData(int64_t index) {
    return ObtainTableUtility::GetObtainItemTableData<ItemUserProfileFrameCSVData>(ObtainType::Item_UserProfileFrame,
                                                                                   index);
}
