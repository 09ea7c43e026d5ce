/*
 * Moves content inside a view by finger, wheel, momentum or a position set from code. Measure
 * finds where the content lies at present, and the other steps work out a way from that and hand
 * it to Move, so changes made elsewhere are taken in. While a finger drags, LateUpdate records its
 * speed; afterwards it lets the content glide or spring back. Once a frame ReportMoves compares
 * each enabled view with what it last reported and tells the listeners.
 */
#include "engine/ui/ScrollView.h"

#include "engine/core/Clock.h"
#include "engine/ui/Canvas.h"

DESCRIBE_ENUM(ScrollView::Movement, Unrestricted, Elastic, Clamped)
DESCRIBE(ScrollView, (_content, Key("content")), (_viewport, Key("viewport")), (_isHorizontal, Key("horizontal")),
         (_isVertical, Key("vertical")), (_movement, Key("movement")), (_hasInertia, Key("inertia")),
         (_deceleration, Key("deceleration")), (_elasticity, Key("elasticity")), (_wheelStep, Key("wheelStep")),
         onValueChanged)

namespace {

// Rounding moves nothing.
constexpr float Tolerance = 0.01f;
// Slower than this is standing still, in units per second.
constexpr float SlowestSpeed = 5;

std::vector<ScrollView*>& Enabled() {
    static std::vector<ScrollView*> views;
    return views;
}

// How far the content goes beyond an end when a finger pulls it that far: half of it at first, never a whole view.
float Stretch(float pull, float view) { return view > 0 ? view * pull / (2 * view + std::abs(pull)) : 0; }
// The inverse of Stretch: in a view of 100, a pull of 200 shows as 50, and 50 leads back to 200.
// The cap at nine tenths of the view keeps the divisor above zero when something else has put the
// content farther out.
float Unstretch(float way, float view) {
    return view > 0 ? 2 * view * way / (view - std::min(std::abs(way), view * 0.9f)) : 0;
}

} // namespace

float ScrollView::Extent::WayBack() const {
    // Content of 300 in a view of 100 may begin anywhere from -200 to 0: at 20 the way back is
    // -20, at -250 it is 50. Content that fits has a single place, its rest.
    float way = (Hidden() > 0 ? std::clamp(begin, -Hidden(), 0.0f) : rest) - begin;
    return std::abs(way) < Tolerance ? 0 : way;
}

ScrollView::Extent ScrollView::Measure(Axis axis) const {
    if (!_content) return {};
    const RectTransform& view = View();
    Rect rect = _content->GetRectangle(), area = view.GetRectangle();
    float begin = Along(axis, rect.Position()), end = begin + Along(axis, rect.Size());
    // Carries both ends up through each parent until they are in the space of the view. Only scale
    // and position count: an end at -50 under a scale of 2 and a position of 10 comes to -90.
    for (const SceneObject* object = &_content->GetObject(); object && object != &view.GetObject();
         object = object->Parent()) {
        const Transform& transform = object->GetTransform();
        float scale = Along(axis, transform.LocalScale().XY()), place = Along(axis, transform.LocalPosition().XY());
        begin = place + scale * begin;
        end = place + scale * end;
    }
    Extent extent{begin - Along(axis, area.Position()), end - begin, Along(axis, area.Size())};
    // The pivot decides where content that fits lies: 60 in a view of 100 rests at 0, 20 or 40 for
    // a pivot of 0, 0.5 or 1.
    extent.rest = -extent.Hidden() * Along(axis, _content->Pivot());
    return extent;
}

float ScrollView::Position(Axis axis) const {
    Layouts::Refresh(*this);
    Extent extent = Measure(axis);
    float hidden = extent.Hidden();
    // The first check also keeps content that fits away from the division below. Otherwise 200
    // hidden units with a begin of -50 give 0.25.
    if (hidden < Tolerance || std::abs(extent.begin) < Tolerance) return 0;
    return std::abs(extent.begin + hidden) < Tolerance ? 1 : -extent.begin / hidden;
}

void ScrollView::SetPosition(Axis axis, float position) {
    Layouts::Refresh(*this);
    Extent extent = Measure(axis);
    // The position isn't clamped, so values outside 0 to 1 put the content beyond its ends, from
    // where LateUpdate brings it back unless the movement is unrestricted.
    Move(axis, (extent.Hidden() > 0 ? -extent.Hidden() * position : extent.rest) - extent.begin);
    Along(axis, _velocity) = 0;
}

void ScrollView::SetNormalizedPosition(Vector2 position) {
    SetPosition(Axis::Horizontal, position.x);
    SetPosition(Axis::Vertical, position.y);
}

void ScrollView::Move(Axis axis, float way) {
    if (!_content || std::abs(way) < Tolerance) return;
    Vector2 place = _content->AnchoredPosition();
    Along(axis, place) += way;
    _content->SetAnchoredPosition(place);
}

void ScrollView::OnInitializePotentialDrag(PointerEventData&) { StopMovement(); }

void ScrollView::OnBeginDrag(PointerEventData& data) {
    std::optional<Vector2> place = Canvas::ScreenToLocal(View(), data.position);
    // The first finger keeps the view until it is lifted or the view is disabled; others are
    // ignored meanwhile.
    if (_finger || !place || !IsActiveAndEnabled()) return;
    _finger = data.pointerId;
    _fingerPlace = *place;
    // Without this, the first speed measured would include moves from before the drag.
    _lastPlace = {Measure(Axis::Horizontal).begin, Measure(Axis::Vertical).begin};
    StopMovement();
}

void ScrollView::OnDrag(PointerEventData& data) {
    std::optional<Vector2> place = Canvas::ScreenToLocal(View(), data.position);
    if (_finger != data.pointerId || !place) return;
    // The exchange also stores the new place, so each event moves the content only by what came
    // since the last one.
    Vector2 way = *place - std::exchange(_fingerPlace, *place);
    for (Axis axis : {Axis::Horizontal, Axis::Vertical})
        if (Scrolls(axis)) Pull(axis, Along(axis, way));
}

void ScrollView::OnEndDrag(PointerEventData& data) {
    // The velocity stays, and the next LateUpdate glides on with it.
    if (_finger == data.pointerId) _finger.reset();
}

// Goes on from where the content is, whoever moved it meanwhile.
void ScrollView::Pull(Axis axis, float way) {
    if (_movement == Movement::Unrestricted) return Move(axis, way);
    Extent extent = Measure(axis);
    float begin = extent.begin, beyond = -extent.WayBack();
    extent.begin += way;
    // What is seen beyond an end is already stretched, so it is turned back into the full pull
    // before the new way counts. In a view of 100 with the content 50 beyond, the pull was 200;
    // going back by 100 leaves 100, which shows as 33.3. Stretching only the new part would make
    // the result depend on the number of events.
    if (_movement == Movement::Elastic) extent.begin += Unstretch(beyond, extent.view) - beyond;
    float back = extent.WayBack(), stretched = _movement == Movement::Elastic ? Stretch(-back, extent.view) : 0;
    Move(axis, extent.begin + back + stretched - begin);
}

// A wheel that turns up and down is for the list in which a strip lies.
Ref<ScrollView> ScrollView::FindListAround() const {
    for (SceneObject* above = GetObject().Parent(); above; above = above->Parent())
        if (Ref<ScrollView> list = above->GetComponent<ScrollView>();
            list && list->_isVertical && list->Measure(Axis::Vertical).Hidden() > Tolerance)
            return list;
    return nullptr;
}

void ScrollView::OnScroll(PointerEventData& data) {
    bool isSideways = _isHorizontal && !_isVertical;
    // Without such a list around it, the strip takes the turn itself and moves sideways.
    if (isSideways && data.delta.x == 0)
        if (Ref<ScrollView> list = FindListAround()) return list->OnScroll(data);
    Axis axis = isSideways ? Axis::Horizontal : Axis::Vertical;
    StopMovement();
    Move(axis, (isSideways ? data.delta.x + data.delta.y : -data.delta.y) * _wheelStep);
    // A wheel stops at the ends even when the movement is elastic. The extent is measured anew
    // because the line above has moved the content.
    if (_movement != Movement::Unrestricted) Move(axis, Measure(axis).WayBack());
}

void ScrollView::LateUpdate() {
    float seconds = Clock::UnscaledDeltaTime();
    // The time is a divisor below.
    if (!_content || seconds <= 0) return;
    if (!_finger) {
        for (Axis axis : {Axis::Horizontal, Axis::Vertical})
            if (Scrolls(axis)) Glide(axis, seconds);
        return;
    }
    // The speed at which the finger lets go is that of the last moments, not of a single frame.
    Vector2 place{Measure(Axis::Horizontal).begin, Measure(Axis::Vertical).begin};
    // The newest frame weighs 0.2 at 60 frames per second, and everything once a frame takes a
    // twelfth of a second or more.
    _velocity = Lerp(_velocity, (place - std::exchange(_lastPlace, place)) / seconds, Clamp01(seconds * 12));
}

void ScrollView::Glide(Axis axis, float seconds) {
    float& speed = Along(axis, _velocity);
    float back = _movement == Movement::Unrestricted ? 0 : Measure(axis).WayBack();
    if (back != 0 && _movement == Movement::Elastic) {
        // A spring that comes to rest without swinging.
        float pace = 2 / std::max(_elasticity, 0.001f), fade = std::exp(-pace * seconds);
        // The place and speed after the given time are computed exactly rather than step by step,
        // so long frames can't make the spring overshoot. From rest 50 beyond an end, with an
        // elasticity of 0.1, the pace is 20 and about 20 units are left after 0.1 seconds.
        float push = speed - pace * back;
        float left = (push * seconds - back) * fade;
        speed = (push - pace * (push * seconds - back)) * fade;
        // The formula only comes ever closer to the end, so the last bit is cut off. The speed
        // must be low as well, or content that passes the end quickly would be stopped there.
        if (std::abs(left) < 0.5f && std::abs(speed) < SlowestSpeed) left = speed = 0;
        return Move(axis, back + left);
    }
    // The power makes the loss independent of the frame rate: 0.135 is left after one second,
    // about 0.37 after half a second.
    speed *= _hasInertia ? std::pow(_deceleration, seconds) : 0;
    if (std::abs(speed) < SlowestSpeed) speed = 0;
    Move(axis, speed * seconds);
    if (_movement != Movement::Clamped) return;
    // Clamped content is put back within the same frame and loses its speed, while elastic content
    // may go past the end and is caught by the spring in the next.
    back = Measure(axis).WayBack();
    if (back != 0) speed = 0;
    Move(axis, back);
}

void ScrollView::OnEnabled() { Enabled().push_back(this); }

void ScrollView::OnDisabled() {
    // The list holds plain pointers, so a view must leave it before it ends.
    std::erase(Enabled(), this);
    _finger.reset();
    StopMovement();
}

// A listener may add views or end some. One that is missed now is still to report in the next frame.
void ScrollView::ReportMoves() {
    // Counts by index and asks for the size each time, because a listener that changes the list
    // would invalidate iterators.
    for (size_t i = 0; i < Enabled().size(); ++i) Errors::Guard("a scroll view", [&] { Enabled()[i]->Report(); });
}

void ScrollView::Report() {
    NoteMove();
    if (!std::exchange(_hasMoved, false)) return;
    // Stored before the listeners run, so that whatever they move counts as new in the next
    // report.
    _reported = {Measure(Axis::Horizontal), Measure(Axis::Vertical)};
    onValueChanged(NormalizedPosition());
}

void ScrollView::NoteMove() {
    _hasMoved |= _reported != std::array{Measure(Axis::Horizontal), Measure(Axis::Vertical)};
}
