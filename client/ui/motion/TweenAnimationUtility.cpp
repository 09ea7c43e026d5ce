/*
 * Builds the tweens for popups, counters, images, scrolling texts and list cells, and types out
 * dialogue as a task. The popup functions gather objects and canvas groups into Parts, and
 * ShowParts drives these with one number that is scale and alpha alike. The lambdas hold copies of
 * the lists, so these outlive the call that started the tween.
 */
#include "client/ui/motion/TweenAnimationUtility.h"

#include "engine/core/Text.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/TextLabel.h"

using enum TweenEaseType;

namespace TweenAnimationUtility {

namespace {

constexpr float OPEN_POP_DURATION_TIME = 0.3f;
constexpr float OTHER_ACTIVE_DELAY_TIME = 0.4f;
constexpr float SizeMin = 0.3f; // of a popup that appears, and how visible it is then
constexpr float CountScaleRate = 0.3f;

// What grows together, and what becomes visible with it.
struct Parts {
    Objects scaled;
    CanvasGroups faded;

    // Empty entries are skipped here and in the setters below, so a caller may pass references
    // that aren't set.
    void Show(float size) const {
        for (const Ref<SceneObject>& object : scaled)
            if (object) object->GetTransform().SetLocalScale({size, size, size});
        for (const Ref<CanvasGroup>& group : faded)
            if (group) group->SetAlpha(size);
    }
    void SetActive(bool isActive) const {
        for (const Ref<SceneObject>& object : scaled)
            if (object) object->SetActive(isActive);
    }
    void SetInteractable(bool isInteractable) const {
        for (const Ref<CanvasGroup>& group : faded)
            if (group) group->SetInteractable(isInteractable);
    }
};

// Opening and closing both come through here and differ only in the range, so they share duration
// and ease; an ease set by the caller is overwritten.
TweenHandle ShowParts(SceneObject& popup, const Parts& parts, TweenRange<float> size, TweenOptions options) {
    options.ease = easeOutCubic;
    return Tween::Value(
        &popup, size, OPEN_POP_DURATION_TIME, [parts](float now) { parts.Show(now); }, std::move(options));
}

} // namespace

void OpenPopUpTween(const Ref<SceneObject>& popupObject, Objects mainUIGroups, CanvasGroups mainCanvasGroups,
                    Objects otherScaleGroups, CanvasGroups otherCanvasGroups, Action<void()> onComplete,
                    Action<void()> onOtherComplete) {
    // Without a popup neither callback is called.
    if (!popupObject) return;
    Parts main{std::move(mainUIGroups), std::move(mainCanvasGroups)};
    Parts others{std::move(otherScaleGroups), std::move(otherCanvasGroups)};
    // The small size is set before the objects are switched on, otherwise they could be seen at
    // full size for a moment.
    main.Show(SizeMin);
    main.SetActive(true);
    // Input stays off while the popup grows; onEnd turns it on before onComplete, so the callback
    // finds a usable popup and may still change that.
    main.SetInteractable(false);
    ShowParts(*popupObject, main, {SizeMin, 1}, {.onEnd = {popupObject.Get(), [=] {
                                                               main.SetInteractable(true);
                                                               onComplete();
                                                           }}});
    // Without other parts onOtherComplete isn't called.
    if (others.scaled.empty() && others.faded.empty()) return;
    others.SetActive(false);
    others.Show(SizeMin);
    // The main parts take 0.3 seconds and these wait 0.4, so they start 0.1 seconds after the main
    // ones are done and are open at about 0.7. Until onStart they are inactive but already small.
    ShowParts(*popupObject, others, {SizeMin, 1},
              {.delay = OTHER_ACTIVE_DELAY_TIME,
               .onStart = {popupObject.Get(), [=] { others.SetActive(true); }},
               .onEnd = std::move(onOtherComplete)});
}

void ClosePopUpTween(const Ref<SceneObject>& popupObject, CanvasGroups mainCanvasGroups, Action<void()> onComplete) {
    if (!popupObject) return;
    // No objects are given, so closing changes only the alpha, from 1 to 0.3, and leaves the scale
    // alone.
    Parts main{{}, std::move(mainCanvasGroups)};
    main.SetInteractable(false);
    ShowParts(*popupObject, main, {1, SizeMin}, {.onEnd = {popupObject.Get(), [=] {
                                                               // Turned on again for the next opening. It comes
                                                               // before onComplete, so that what the callback sets
                                                               // is what remains.
                                                               main.SetInteractable(true);
                                                               onComplete();
                                                           }}});
}

TweenHandle TextCountAnimationTween(SceneObject& owner, int preCount, int curCount, const Ref<Transform>& scaleUpTarget,
                                    float animationTime, Action<void(int)> onUpdate, Action<void(int)> onComplete) {
    // On this way out onUpdate isn't called; the number arrives through onComplete alone.
    if (preCount == curCount || animationTime <= 0) {
        onComplete(curCount);
        return nullptr;
    }
    // The scale found now is taken as that at rest, so the target must not be swollen by an
    // earlier count when a new one starts.
    Vector3 scale = scaleUpTarget ? scaleUpTarget->LocalScale() : Vector3(1, 1, 1);
    auto swell = [=](float rate) {
        if (scaleUpTarget) scaleUpTarget->SetLocalScale(scale * (1 + CountScaleRate * rate));
    };
    auto step = [=](float part) {
        // The sine is 0 at both ends and 1 in the middle, so the target is largest, 1.3 times its
        // size, at half time.
        swell(std::sin(Pi * part));
        // Interpolated as double because a float can't hold every int above 2^24. The cast drops
        // the fraction: from 0 to 10, a part of 0.55 shows 5.
        onUpdate(static_cast<int>(Lerp<double>(preCount, curCount, part)));
    };
    return Tween::Value(&owner, {0, 1}, animationTime, step, {.onEnd = {&owner, [=] {
                                                                            // Sets the exact scale again, as the sine of a
                                                                            // rounded Pi isn't quite 0.
                                                                            swell(0);
                                                                            onComplete(curCount);
                                                                        }}});
}

TweenHandle ImageTweenAlpha(Image& targetImage, bool loop, TweenEaseType loopType, float duration,
                            Action<void()> onComplete) {
    return Tween::Fade(targetImage, {0, 1}, duration,
                       {.repeats = loop ? -1 : 1, .loop = loopType, .onEnd = std::move(onComplete)});
}

TweenHandle TextScrollAnimation(const RectTransform& mask, RectTransform& text, TextScroll how,
                                Action<void()> onComplete) {
    // The widths read below must belong to the current text, so the layout is brought up to date
    // first.
    Layouts::Refresh(mask);
    float direction = how.directionType == DirectionType::Right ? 1 : -1;
    float maskWidth = mask.Size().x, textWidth = text.Size().x;
    // Set before the size check, so a text that fits also moves to its start offset. It then gets
    // no tween, and onComplete isn't called.
    text.SetAnchoredPosition({how.startPosOffset, 0});
    if (how.useSizeCheck && maskWidth >= textWidth) return nullptr;

    // Along its way: it starts, is gone, and comes in again.
    float start = how.startPosOffset * direction, end = textWidth + how.endPosOffset, entry = -maskWidth;
    // Both ways are measured along the direction of the run. With a mask of 100, a text of 200, no
    // offsets and a speed of 80, `out` is 200 and `in` is 100, which takes 3.75 seconds. Large
    // offsets could make a way negative, so each is at least 0.
    float out = std::max(end - start, 0.0f), in = std::max(start - entry, 0.0f);
    float runTime = (out + in) / how.moveSpeed;
    auto step = [=, &text](float time) {
        float way = time * how.moveSpeed;
        // In that example the text runs from 0 to 200 in 2.5 seconds, jumps to -100 and is back at
        // 0 after 3.75. Running left, these positions are negated when they are set.
        float x = time >= runTime ? start : way <= out ? start + way : entry + way - out;
        text.SetAnchoredPosition({x * direction, text.AnchoredPosition().y});
    };
    // In a loop each pass is longer than the run, and the text stands at its start for the
    // remainder.
    float seconds = runTime + (how.loop ? how.loopStartDelay : 0);
    return Tween::Value(&text, {0, seconds}, seconds, step,
                        {.repeats = how.loop ? -1 : 1, .onEnd = std::move(onComplete)});
}

TweenHandle ItemSlotAppearAction(SceneObject& owner, const Ref<Transform>& scaleTarget,
                                 const Ref<CanvasGroup>& canvasGroup, Action<void()> onComplete) {
    // Needs both the transform and the canvas group, which are used unchecked in each step.
    auto step = [=](float part) {
        float scale = Lerp(0.8f, 1.0f, part);
        scaleTarget->SetLocalScale({scale, scale, scale});
        canvasGroup->SetAlpha(part);
    };
    return Tween::Value(&owner, {0, 1}, 0.5f, step, {.ease = easeOutCubic, .onEnd = std::move(onComplete)});
}

// The text and its label are taken by value, because the task goes on over many frames after the
// caller's arguments are gone.
Task<> TextDialougeAction(Ref<TextLabel> textUI, std::string source, Action<void()> onComplete) {
    constexpr int LettersPerFrame = 3;
    const std::string tagEnd = "</color>";
    for (int shown = 0; shown <= Text::Length(source); shown += LettersPerFrame) {
        int tag = Text::IndexOf(source, "<color=", shown);
        int end = tag < 0 ? -1 : Text::IndexOf(source, tagEnd, tag);
        // Jumps behind the closing tag as soon as the next step would reach the opening one, so no
        // half tag is shown. In "Get <color=red>5</color> now" the tag is at 4: 0 letters come
        // first, then 3 becomes 24, which includes the whole coloured part. A tag that isn't
        // closed is typed like other text.
        if (end >= 0 && shown >= tag - LettersPerFrame) shown = end + Text::Length(tagEnd);
        textUI->SetText(Text::Substring(source, 0, shown));
        co_await Wait::EndOfFrame();
    }
    // The steps of three can pass over the end, so the full text is set once more.
    textUI->SetText(source);
    onComplete();
}

} // namespace TweenAnimationUtility
