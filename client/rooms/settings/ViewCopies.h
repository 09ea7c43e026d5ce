#pragma once

#include "engine/scene/SceneObject.h"

// As many views as there are things to choose from. They are copies of the first one, which waits in the template, and
// lie beside it.
template <class T> class ViewCopies {
public:
    // Copies that are too many are hidden, until they are needed again.
    void SetCount(const Ref<T>& first, size_t count) {
        if (_views.empty()) _views.push_back(first);
        while (_views.size() < count) _views.push_back(Instantiate(first, first->GetObject().Parent()));
        _count = count;
        for (size_t i = 0; i < _views.size(); ++i) _views[i]->GetObject().SetActive(i < count);
    }
    T& operator[](size_t index) { return *_views.at(index); }
    auto begin() const { return _views.begin(); }
    auto end() const { return _views.begin() + static_cast<std::ptrdiff_t>(_count); }

private:
    std::vector<Ref<T>> _views;
    size_t _count = 0;
};
