#pragma once

#include "engine/core/Action.h"
#include "engine/core/Vector.h"

#include <memory>
#include <optional>

class RunningTween;

// From one value to another. With the last one alone, the first is what the target shows when the tween starts.
template <class T> struct TweenRange {
    template <std::convertible_to<T> A> TweenRange(A to) : to(static_cast<T>(to)) {}
    template <std::convertible_to<T> A, std::convertible_to<T> B> TweenRange(A from, B to)
        : from(static_cast<T>(from)), to(static_cast<T>(to)) {}
    TweenRange(T from, T to) : from(from), to(to) {}

    std::optional<T> from;
    T to;
};

// What a tween moves: the values on its way and who gets them.
class TweenPath {
public:
    virtual ~TweenPath() = default;
    virtual bool IsAlive() const = 0; // whether somebody still gets them
    virtual void Begin() = 0;
    virtual void Go(float way) = 0; // 0 is the start, 1 the end
};

template <class T> class TypedTweenPath final : public TweenPath {
public:
    TypedTweenPath(TweenRange<T> range, Action<void(T)> write, Action<T()> read)
        : _range(std::move(range)), _write(std::move(write)), _read(std::move(read)) {}

    bool IsAlive() const override { return bool(_write); }
    void Begin() override {
        if (!_range.from) _range.from = _read ? _read() : T{};
    }
    void Go(float way) override {
        T value = way == 0 ? *_range.from : way == 1 ? _range.to : Lerp(*_range.from, _range.to, way);
        _write(hook ? hook(value) : value);
    }

    Action<T(T)> hook;

private:
    TweenRange<T> _range;
    Action<void(T)> _write;
    Action<T()> _read;
};

// A started tween or delayed call. Copies name the same one; it may be over, or there may be none.
class TweenHandle {
public:
    TweenHandle() = default;
    TweenHandle(std::nullptr_t) {}
    bool IsRunning() const; // not yet at the end, nor cancelled
    void Cancel();          // without a word
    void Finish();          // jumps to the end at once, with the callbacks that are due

    // Replaces each value that the tween computes; none leaves them as they are. T is that of the tween's values:
    // float, Vector2, Vector3 or Color.
    template <class T> void SetHook(Action<T(T)> hook) {
        if (auto* path = dynamic_cast<TypedTweenPath<T>*>(Path())) path->hook = std::move(hook);
    }

    explicit operator bool() const { return _tween != nullptr; }
    friend bool operator==(const TweenHandle&, const TweenHandle&) = default;

private:
    friend class TweenRunner;
    explicit TweenHandle(std::shared_ptr<RunningTween> tween) : _tween(std::move(tween)) {}
    TweenPath* Path() const;
    std::shared_ptr<RunningTween> _tween;
};
