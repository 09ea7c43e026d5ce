/*
 * Makes a TweenerSession usable as a component. Wake ties the session to its component, which has
 * to come before the first Play, and OnEnabled plays it on every activation if playOnAwake is set.
 * The derived types only fill in different starting values in their constructors.
 */
#include "client/ui/motion/BaseTween.h"

DESCRIBE(BaseTween, playOnAwake, (session, Embedded), Play, Stop)
DESCRIBE(TweenAlpha)
DESCRIBE(TweenColor)
DESCRIBE(TweenPosition)
DESCRIBE(TweenRotation)
DESCRIBE(TweenScale)

void BaseTween::Wake() {
    CommonBehaviour::Wake();
    session.Init(*this);
}

void BaseTween::OnEnabled() {
    CommonBehaviour::OnEnabled();
    if (playOnAwake) Play();
}

static TweenerSession Default(TweenerSession::TweenType type, Vector3 from = {}, Vector3 to = {}) {
    TweenerSession session;
    session.type = type;
    session.from = from;
    session.to = to;
    session.easing = TweenEaseType::easeInOutSine;
    return session;
}

TweenAlpha::TweenAlpha() {
    session = Default(TweenerSession::TweenType::ColorAlpha);
    // Only the alpha differs between the two colours.
    session.fromColor = {0, 0, 0, 1};
    session.toColor = {0, 0, 0, 0};
}
// The colours are those that a new session has by itself.
TweenColor::TweenColor() { session = Default(TweenerSession::TweenType::Color); }
TweenPosition::TweenPosition() { session = Default(TweenerSession::TweenType::Move, {}, {1, 1, 1}); }
TweenRotation::TweenRotation() { session = Default(TweenerSession::TweenType::Rotate, {}, {0, 180, 0}); }
TweenScale::TweenScale() { session = Default(TweenerSession::TweenType::Scale, {1, 1, 1}, {2, 2, 2}); }
