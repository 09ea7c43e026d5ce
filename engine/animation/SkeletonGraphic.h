#pragma once

#include "engine/animation/Animating.h"
#include "engine/animation/SkeletonData.h"
#include "engine/ui/Graphic.h"

// A figure in the 2D interface that plays the animations of its data, one after the other. It keeps the proportions of
// its pictures. An Animator beside it moves what lies below: with each animation it plays the state of the same name.
class SkeletonGraphic : public Graphic, public IAnimated {
    COMPONENT(SkeletonGraphic, Graphic)
public:
    const Shared<SkeletonData>& Data() const { return _data; }
    void SetData(Shared<SkeletonData> data); // begins with its start animation

    // Instead of what plays and waits. The old one fades into it over the mix; without one the data say how long.
    void SetAnimation(std::string_view name, bool isLooping, std::optional<float> mix = {});
    // After what plays and waits; a looping one finishes its round.
    void AddAnimation(std::string_view name, bool isLooping, std::optional<float> mix = {});
    void ClearAnimation(float mix = 0); // nothing is shown

    float TimeScale() const { return _timeScale; }
    void SetTimeScale(float scale) { _timeScale = scale; }

    // With the name of the animation, and of what is marked in it.
    Event<const std::string&>& OnStart() { return _onStart; }
    Event<const std::string&>& OnComplete() { return _onComplete; } // each round
    Event<const std::string&>& OnEvent() { return _onEvent; }

    float PreferredWidth() const override;
    float PreferredHeight() const override;
    void Fill(Geometry& geometry) const override;
    std::vector<TextureRange> Textures() const override;
    void Animate() override;

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    struct Entry {
        const SkeletonAnimation* animation = nullptr; // of the data; none: nothing is shown
        bool isLooping = false;
        float mix = 0;
        double time = 0;
        int64_t beginFrame = -1;

        double End() const; // when it can give way to the next one
        Shared<Sprite> Picture() const;
    };
    struct Look { // what is seen: the newer picture, and the older one that it covers so far
        Shared<Sprite> now, before;
        float strength = 1;
        friend bool operator==(const Look&, const Look&) = default;
    };

    std::optional<Entry> MakeEntry(std::string_view name, bool isLooping, std::optional<float> mix,
                                   const Entry& before);
    void Begin(Entry entry);
    void MoveParts();
    void Advance(double seconds);
    void GoTo(double time);
    void RefreshLook();
    void AddPicture(Geometry& geometry, const Sprite& sprite, float alpha) const;

    Shared<SkeletonData> _data;
    std::string _startAnimation;
    bool _startLoops = true, _isRealTime = false;
    float _timeScale = 1;

    Entry _now, _before; // the latter only while it is mixed in
    std::vector<Entry> _waiting;
    Look _look;
    mutable uint32_t _firstNewIndex = 0; // in the geometry that was filled last
    Event<const std::string&> _onStart, _onComplete, _onEvent;
    // Handlers are told at the end of a step.
    std::vector<std::pair<Event<const std::string&>*, std::string>> _due;
    std::vector<std::string> _passedEvents;
};
