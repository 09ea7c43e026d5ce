#pragma once

#include "engine/scene/SceneObject.h"
#include "engine/tween/Tween.h"

class CanvasGroup;
class Image;
class TextLabel;

// Movements that many screens have. Callers keep the tween to cancel it; there is none when there is nothing to move.
namespace TweenAnimationUtility {

enum class DirectionType { Left, Right };

using Objects = std::vector<Ref<SceneObject>>;
using CanvasGroups = std::vector<Ref<CanvasGroup>>;

// A popup grows in and can be used when it is open. Its other parts follow a little later. Windows with the style
// `opens` need none of this.
void OpenPopUpTween(const Ref<SceneObject>& popupObject, Objects mainUIGroups, CanvasGroups mainCanvasGroups,
                    Objects otherScaleGroups = {}, CanvasGroups otherCanvasGroups = {}, Action<void()> onComplete = {},
                    Action<void()> onOtherComplete = {});
void ClosePopUpTween(const Ref<SceneObject>& popupObject, CanvasGroups mainCanvasGroups,
                     Action<void()> onComplete = {});

// Counts from one number to the other, while the target swells and shrinks again. Without a difference or a time it is
// done at once.
TweenHandle TextCountAnimationTween(SceneObject& owner, int preCount, int curCount, const Ref<Transform>& scaleUpTarget,
                                    float animationTime, Action<void(int)> onUpdate, Action<void(int)> onComplete);

// Fades in, again and again with `loop`.
TweenHandle ImageTweenAlpha(Image& targetImage, bool loop, TweenEaseType loopType, float duration,
                            Action<void()> onComplete = {});

struct TextScroll {
    bool loop = true;
    float loopStartDelay = 2; // seconds of rest before each round
    bool useSizeCheck = true; // a text that fits stays where it is
    float moveSpeed = 80;     // units a second
    float startPosOffset = 0, endPosOffset = 0;
    DirectionType directionType = DirectionType::Left;
};
// A text runs through its mask, out on one side and in again on the other. It hangs on the edge towards which it runs.
TweenHandle TextScrollAnimation(const RectTransform& mask, RectTransform& text, TextScroll how = {},
                                Action<void()> onComplete = {});

// How the cells of a list appear.
TweenHandle ItemSlotAppearAction(SceneObject& owner, const Ref<Transform>& scaleTarget,
                                 const Ref<CanvasGroup>& canvasGroup, Action<void()> onComplete = {});

// Types the text letter by letter; what stands between colour tags comes as a whole.
Task<> TextDialougeAction(Ref<TextLabel> textUI, std::string source, Action<void()> onComplete = {});

} // namespace TweenAnimationUtility
