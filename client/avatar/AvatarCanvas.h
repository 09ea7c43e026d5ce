#pragma once

#include "client/avatar/HeadTracker.h"
#include "client/base/CommonBehaviour.h"

class AvatarChatController;
class AvatarController;
class AvatarEmoticonController;
class Canvas;
class Image;
class TextLabel;
struct FamSimpleInfo;

// Over the head of an avatar: who it is, and what it says. It follows the head and turns to the camera that it is
// given.
class AvatarCanvas : public CommonBehaviour {
    COMPONENT(AvatarCanvas, CommonBehaviour)
public:
    static constexpr float BASE_CANVAS_SCALE = 0.017777778f;

    void Initialize(); // for the avatar: empty, and below it
    void Clear();
    // It lies below the avatar, or at the root of the scene.
    void SetAvatarCanvasPosition(bool avatarControllerChild);
    void SetSorting(int sortingLayerId, int sortingOrder);
    void SetTargetCamera(const Ref<Transform>& cameraTrans) { _targetCamera = cameraTrans; }

    void SetAvatarInfo(const std::string& nickname, int userLevel, int dancerGrade, int64_t coupleRingID,
                       const FamSimpleInfo& famInfo);
    void SetNickName(const std::string& nickName);
    void SetLevel(int userLevel);
    void SetCoupleRing(int64_t coupleRingID);
    void SetFamInfo(const FamSimpleInfo& famInfo);
    void ShowAvatarInfo(int side = 0); // more to the left (-1) or to the right (1), where another one is close
    void HideAvatarInfo();

    const Ref<AvatarEmoticonController>& GetEmoticonController() const { return _emoticonController; }
    const Ref<AvatarChatController>& ChatController() const { return _chatController; }

protected:
    void LateUpdate() override;

private:
    void Empty();
    void UpdateTracker();
    Vector3 Scale() const;

    Ref<AvatarController> _myAvatarController;
    Ref<Canvas> _canvas;
    float _scaleRate = 1, _fixedScaleRate = 1;
    bool _isFixedScale = false; // as large as ever, whatever the avatar's scale
    bool _isAvatarControllerChildPosition = true;
    Ref<Transform> _target;
    HeadTracker _tracker;
    Ref<Transform> _targetCamera;

    Ref<SceneObject> _avatarHudGroup;
    Ref<TextLabel> _levelText, _nicknameText;
    Ref<Image> _dancerGradeImage, _coupleRingImage;
    Ref<SceneObject> _famNameObjectGroup, _famMarkObjectGroup;
    Ref<TextLabel> _famNameText;
    Ref<AvatarEmoticonController> _emoticonController;
    Ref<AvatarChatController> _chatController;
};
