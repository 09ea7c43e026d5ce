#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/ui/motion/TweenerSession.h"

// One movement as a component of its own. Its attributes are those of the record:
//
//     <TweenScale to="1.1 1.1 1.1" loopType="PingPong" loopCount="-1"/>
class BaseTween : public CommonBehaviour {
    COMPONENT(BaseTween, CommonBehaviour)
public:
    void Play() { session.Play(); }
    void Stop() { session.Stop(); }

protected:
    void Wake() override;
    void OnEnabled() override;

    bool playOnAwake = true; // whenever it becomes active
    TweenerSession session;
};

// They differ in what they do when nothing else is said.

class TweenAlpha : public BaseTween { // away
    COMPONENT(TweenAlpha, BaseTween)
public:
    TweenAlpha();
};

class TweenColor : public BaseTween { // from white to grey
    COMPONENT(TweenColor, BaseTween)
public:
    TweenColor();
};

class TweenPosition : public BaseTween {
    COMPONENT(TweenPosition, BaseTween)
public:
    TweenPosition();
};

class TweenRotation : public BaseTween { // half a turn around its upright axis
    COMPONENT(TweenRotation, BaseTween)
public:
    TweenRotation();
};

class TweenScale : public BaseTween { // to double size
    COMPONENT(TweenScale, BaseTween)
public:
    TweenScale();
};
