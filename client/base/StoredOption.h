#pragma once

#include "engine/content/Preferences.h"

#include <concepts>
#include <vector>

// Options join one of these as they are made, so that none is forgotten when they are loaded.
class StoredOptions {
public:
    struct Option {
        virtual void Load() = 0;
        virtual void Store() const = 0;
    };

    StoredOptions() = default;
    StoredOptions(const StoredOptions&) = delete;

    void Add(Option& option) { _options.push_back(&option); }
    void Load() {
        for (Option* option : _options) option->Load();
    }
    void Store() const {
        for (const Option* option : _options) option->Store();
    }

private:
    std::vector<Option*> _options;
};

// A value that is stored under its key as soon as it is set. Switches are stored as 1 and 0.
template <class T> class StoredOption : StoredOptions::Option {
public:
    StoredOption(StoredOptions& group, const char* key, T otherwise)
        : _key(key), _otherwise(otherwise), _value(otherwise) {
        group.Add(*this);
    }

    const T& Get() const { return _value; }
    void Set(T value) {
        _value = std::move(value);
        Store();
    }

private:
    void Store() const override {
        if constexpr (std::same_as<T, std::string>)
            Preferences::SetText(_key, _value);
        else if constexpr (std::same_as<T, float>)
            Preferences::SetFloat(_key, _value);
        else
            Preferences::SetInt(_key, static_cast<int>(_value));
    }
    void Load() override {
        if constexpr (std::same_as<T, std::string>)
            _value = Preferences::GetText(_key, _otherwise);
        else if constexpr (std::same_as<T, float>)
            _value = Preferences::GetFloat(_key, _otherwise);
        else if constexpr (std::same_as<T, bool>)
            _value = Preferences::GetInt(_key, _otherwise) == 1;
        else
            _value = static_cast<T>(Preferences::GetInt(_key, static_cast<int>(_otherwise)));
    }

    const char* _key;
    T _otherwise, _value;
};
