#pragma once

#include "engine/core/Action.h"

class ObjectPoolException : public std::logic_error {
public:
    using std::logic_error::logic_error;
};

template <class T> class ObjectPool;

// An object on loan from a pool. Copies name the same loan.
template <class T> class ObjectPoolWrapper {
public:
    ObjectPoolWrapper() = default;
    ObjectPoolWrapper(std::nullptr_t) {}
    explicit operator bool() const { return _place != nullptr; }
    Ref<T> Value() const { return _place ? _place->value : nullptr; }
    bool IsOnLoan() const { return _place && _place->loan == _loan; }
    // Gives the object back. Doing it again changes nothing, even when somebody else has it by then.
    void Release() const {
        if (!IsOnLoan()) return;
        if (auto pool = _place->pool.lock()) (*pool)->TakeBack(_place);
    }
    friend bool operator==(const ObjectPoolWrapper&, const ObjectPoolWrapper&) = default;

private:
    friend class ObjectPool<T>;
    struct Place {
        Ref<T> value;
        std::weak_ptr<ObjectPool<T>*> pool;
        int loan = 0; // the present one; it grows when the object comes back
    };
    ObjectPoolWrapper(std::shared_ptr<Place> place) : _place(std::move(place)), _loan(_place->loan) {}
    std::shared_ptr<Place> _place;
    int _loan = 0;
};

// Keeps objects that are needed often instead of making them anew. It only grows. Set the counts and the other calls
// first: SetOnCreate makes the first objects at once.
template <class T> class ObjectPool {
public:
    using Wrapper = ObjectPoolWrapper<T>;

    ObjectPool() = default;
    explicit ObjectPool(Action<Ref<T>()> onCreate, int initCount = 10) : InitializeCreateCount(initCount) {
        SetOnCreate(std::move(onCreate));
    }
    // Holds just these, and can't make more.
    explicit ObjectPool(const std::vector<Ref<T>>& objects)
        : InitializeCreateCount(static_cast<int>(objects.size())), _isInitialized(true) {
        for (const Ref<T>& object : objects) Push(object);
    }
    ObjectPool(const ObjectPool&) = delete;
    ObjectPool& operator=(const ObjectPool&) = delete;

    Action<void(Ref<T>)> OnTake;
    Action<void(Wrapper)> OnTakeWrapper; // after OnTake
    Action<void(Ref<T>)> OnRelease;
    Action<void(Ref<T>)> OnObjectDestroy; // an idle one, when the pool is disposed of
    Action<void()> OnPoolDestroy;
    int InitializeCreateCount = 10;
    int ExpandCreateCount = 10; // how many are made when the pool is empty

    void SetOnCreate(Action<Ref<T>()> onCreate) {
        _onCreate = std::move(onCreate);
        if (_isInitialized) return;
        _isInitialized = true;
        CreateObjects(InitializeCreateCount);
    }

    // The last object that came back goes out first.
    Wrapper Take() {
        if (!_isInitialized) throw ObjectPoolException("Not Initialize Pool. Please assign OnCreate Function");
        while (!_objects.empty() && !_objects.back()->value) _objects.pop_back(); // destroyed while they were idle
        if (_objects.empty()) {
            CreateObjects(ExpandCreateCount - 1);
            Push(_onCreate());
        }
        Wrapper taken(std::move(_objects.back()));
        _objects.pop_back();
        OnTake(taken.Value());
        OnTakeWrapper(taken);
        return taken;
    }
    void Release(const Wrapper& wrapper) { wrapper.Release(); }

    // Hands the idle objects to OnObjectDestroy; those on loan are left alone. The pool stays usable, with the idle
    // objects that outlive this.
    void Dispose() {
        std::vector<std::shared_ptr<Place>> idle = _objects;
        for (auto place = idle.rbegin(); place != idle.rend(); ++place)
            if ((*place)->value) OnObjectDestroy((*place)->value);
        OnPoolDestroy();
    }

    int TotalCreated() const { return _createCount; } // in advance, without those made for a taker

private:
    friend Wrapper;
    using Place = typename Wrapper::Place;

    void CreateObjects(int count) {
        if (!_onCreate) throw ObjectPoolException("Not Support Create More Objects");
        _createCount += count;
        for (int i = 0; i < count; ++i) Push(_onCreate());
    }
    void Push(Ref<T> object) { _objects.push_back(std::make_shared<Place>(std::move(object), _self)); }
    void TakeBack(const std::shared_ptr<Place>& place) {
        ++place->loan;
        OnRelease(place->value);
        _objects.push_back(place);
    }

    Action<Ref<T>()> _onCreate;
    std::vector<std::shared_ptr<Place>> _objects; // the idle ones
    std::shared_ptr<ObjectPool*> _self = std::make_shared<ObjectPool*>(this);
    int _createCount = 0;
    bool _isInitialized = false;
};
