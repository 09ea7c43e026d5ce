#pragma once

#include "engine/content/Preferences.h"

#include <concepts>

// A value that is stored under its key as soon as it is set. Switches are stored as 1 and 0.
template <class T> class StoredOption {
public:
    StoredOption(const char* key, T otherwise) : _key(key), _otherwise(otherwise), _value(otherwise) {}

    const T& Get() const { return _value; }
    void Set(T value) {
        _value = std::move(value);
        if constexpr (std::same_as<T, std::string>)
            Preferences::SetText(_key, _value);
        else if constexpr (std::same_as<T, float>)
            Preferences::SetFloat(_key, _value);
        else
            Preferences::SetInt(_key, static_cast<int>(_value));
    }
    void Load() {
        if constexpr (std::same_as<T, std::string>)
            _value = Preferences::GetText(_key, _otherwise);
        else if constexpr (std::same_as<T, float>)
            _value = Preferences::GetFloat(_key, _otherwise);
        else if constexpr (std::same_as<T, bool>)
            _value = Preferences::GetInt(_key, _otherwise) == 1;
        else
            _value = static_cast<T>(Preferences::GetInt(_key, static_cast<int>(_otherwise)));
    }

private:
    const char* _key;
    T _otherwise, _value;
};
