/*
 * Plays a result screen with made-up numbers. Start sets the experience and fades the scene in;
 * after that Show runs as a task, brings in the parts, counts the numbers and ends with the
 * level-up and the gifts. The waits between its steps set the pace. The described fields must be
 * filled beforehand, since they are used without a check.
 */
#include "client/app/scenes/FadeInOut.h"
#include "client/ui/messages/NotificationMessage.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "client/ui/motion/AppearDisappearMoveObject.h"
#include "client/ui/motion/TextCountAnimation.h"
#include "client/ui/motion/TweenSession.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextLabel.h"

// Lets the parts of the scene LookResult move as a real result would.
class LookResult : public CommonBehaviour {
    COMPONENT(LookResult, CommonBehaviour)
protected:
    void Start() override {
        CommonBehaviour::Start();
        _experience->Initialize(1200);
        FadeInOut::Instance()->FadeIn({this, [this] { StartTask(Show()); }});
    }

private:
    Task<> Show() {
        float delay = 0;
        // The delay grows before it is handed over, so the parts follow each other at 0.08, 0.16,
        // 0.24 seconds and so on.
        for (const Ref<AppearDisappearMoveObject>& part : _parts) part->AppearAction(-1, delay += 0.08f);
        co_await Wait::Seconds(0.6f);
        NotificationMessage::Instance()->AddNotificationMessage(
            SceneLocationType::All, "Tonight at 9: the big street battle. Come with your whole Fam!");
        // The number is too large for 32 bits.
        _score->SetCount(4'812'650'300, 1);
        _stars->Play();
        int count = 214;
        // Each number gets a sixth of the one before, cut to a whole number: 214, 35, 5, 0.
        for (const Ref<TextCountAnimation>& number : _counts) number->SetCount(std::exchange(count, count / 6));
        co_await Wait::Seconds(0.8f);
        _experience->SetCount(2000, 0.6f);
        // Takes as long as the experience's count and the wait below, so the level-up comes when
        // the gauge is full.
        Tween::Value(_gauge.Get(), {0.6f, 1}, 0.6f, &Slider::SetValue);
        co_await Wait::Seconds(0.6f);
        _levelUp->Play();
        _levelUp->GetObject().Find("Label")->GetComponent<TextLabel>()->SetText("42");
        _gifts->Play();
        SnackMessageUtility::SetSnackMessage("Level 42! You can wear the neon jacket now.");
    }

    std::vector<Ref<AppearDisappearMoveObject>> _parts;
    std::vector<Ref<TextCountAnimation>> _counts;
    Ref<TextCountAnimation> _score, _experience;
    Ref<TweenSession> _stars, _levelUp, _gifts;
    Ref<Slider> _gauge;
};
DESCRIBE(LookResult, _parts, _counts, _score, _experience, _stars, _levelUp, _gifts, _gauge)
