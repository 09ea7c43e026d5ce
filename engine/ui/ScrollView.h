#pragma once

#include "engine/core/Binding.h"
#include "engine/ui/EventSystem.h"
#include "engine/ui/Layouts.h"

// Shows a part of its content, which the player moves with a finger. What lies outside is cut off by a RectMask on the
// viewport.
class ScrollView : public Component,
                   public IInitializePotentialDragHandler,
                   public IBeginDragHandler,
                   public IDragHandler,
                   public IEndDragHandler,
                   public IScrollHandler {
    COMPONENT(ScrollView, Component)
public:
    enum class Movement {
        Unrestricted, // without ends
        Elastic,      // goes a little beyond the ends, and springs back
        Clamped,
    };

    // The normalized position, in every frame in which the content moved in its view or one of them changed its size,
    // whoever did it; after all hooks and tweens, before drawing.
    BindableEvent<Vector2> onValueChanged;
    // Whoever acts on the present place before that tells of it says so: then it tells of this frame in any case, also
    // when the content comes back to where it was.
    void NoteMove();

    Ref<RectTransform> Content() const { return _content; }
    void SetContent(const Ref<RectTransform>& content) { _content = content; }
    Ref<RectTransform> Viewport() const { return _viewport; } // none: the own rectangle
    bool IsHorizontal() const { return _isHorizontal; }
    void SetHorizontal(bool isHorizontal) { _isHorizontal = isHorizontal; }
    bool IsVertical() const { return _isVertical; }
    void SetVertical(bool isVertical) { _isVertical = isVertical; }
    Movement GetMovement() const { return _movement; }
    void SetWheelStep(float step) { _wheelStep = step; }

    // From 0 at the left or the bottom to 1 at the right or the top, and beyond them while the content is pulled over
    // its ends. Both ends are exact. Content that fits into the view is at 0.
    float HorizontalNormalizedPosition() const { return Position(Axis::Horizontal); }
    float VerticalNormalizedPosition() const { return Position(Axis::Vertical); }
    Vector2 NormalizedPosition() const { return {HorizontalNormalizedPosition(), VerticalNormalizedPosition()}; }
    void SetHorizontalNormalizedPosition(float position) { SetPosition(Axis::Horizontal, position); }
    void SetVerticalNormalizedPosition(float position) { SetPosition(Axis::Vertical, position); }
    void SetNormalizedPosition(Vector2 position);

    Vector2 Velocity() const { return _velocity; } // in units per second
    void SetVelocity(Vector2 velocity) { _velocity = velocity; }
    void StopMovement() { _velocity = {}; }

    void OnInitializePotentialDrag(PointerEventData& data) override;
    void OnBeginDrag(PointerEventData& data) override;
    void OnDrag(PointerEventData& data) override;
    void OnEndDrag(PointerEventData& data) override;
    void OnScroll(PointerEventData& data) override;

    static void ReportMoves(); // called by the canvases once a frame

protected:
    void OnEnabled() override;
    void OnDisabled() override;
    void LateUpdate() override;

private:
    // Where the content lies on an axis, seen from the lower end of the view.
    struct Extent {
        float begin = 0, size = 0, view = 0;
        float rest = 0; // where content that fits into the view begins

        float Hidden() const { return size - view; }
        float WayBack() const; // to the nearest place at which no end of it is seen from inside
        friend bool operator==(const Extent&, const Extent&) = default;
    };
    RectTransform& View() const { return _viewport ? *_viewport : GetRect(); }
    bool Scrolls(Axis axis) const { return axis == Axis::Horizontal ? _isHorizontal : _isVertical; }
    Extent Measure(Axis axis) const;
    float Position(Axis axis) const;
    void SetPosition(Axis axis, float position);
    void Move(Axis axis, float way);
    void Pull(Axis axis, float way);
    void Glide(Axis axis, float seconds);
    void Report();
    Ref<ScrollView> FindListAround() const; // that can be scrolled up or down

    Ref<RectTransform> _content, _viewport;
    bool _isHorizontal = true, _isVertical = true;
    Movement _movement = Movement::Elastic;
    bool _hasInertia = true;
    float _deceleration = 0.135f; // the part of the speed that is left after a second
    float _elasticity = 0.1f;     // the seconds that the way back from beyond an end takes, more or less
    float _wheelStep = 60;        // for a line of the wheel

    std::optional<int> _finger; // that drags it
    Vector2 _fingerPlace;       // in the view
    Vector2 _velocity, _lastPlace;
    std::array<Extent, 2> _reported;
    bool _hasMoved = false; // since then, wherever it is now
};
DESCRIBED_ENUM(ScrollView::Movement)
