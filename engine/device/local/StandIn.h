#pragma once

#include "engine/device/local/LocalSettings.h"

// What the stand-ins have in common: they answer later, as the settings say, and keep what they must remember in the
// folder "Phone" of the data folder.
class StandIn {
public:
    explicit StandIn(const LocalSettings& settings) : _settings(settings) {}
    StandIn(const StandIn&) = delete;

    static std::string Folder();
    // The default value when there is no such file, and after a report when it is damaged.
    template <class T> static T Recall(const char* file) {
        T value{};
        Recall(file, TypeOf<T>(), &value);
        return value;
    }
    template <class T> static void Remember(const char* file, const T& value) { Remember(file, TypeOf<T>(), &value); }

protected:
    // Never within this call, and not at all when the stand-in is gone by then.
    void Answer(const LocalAnswer& how, std::function<void(DeviceResult)> answer) const;

    const LocalSettings& _settings;

private:
    static void Recall(const char* file, const TypeInfo& type, void* value);
    static void Remember(const char* file, const TypeInfo& type, const void* value);

    std::shared_ptr<const bool> _life = std::make_shared<bool>();
};
