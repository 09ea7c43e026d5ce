/*
 * Keeps the table of slots by which references know whether their object still lives. An Object
 * takes a slot when it is built and notes the slot's generation; a reference copies both and is
 * alive while the slot still has that generation. Destroying the object steps the generation on,
 * which empties all its references at once, and then gives the slot back.
 */
#include "engine/core/Object.h"

#include <cxxabi.h>

// Hands out slots. A freed slot waits behind all other free ones, so that a generation comes round as late as possible.
class ObjectSlots {
public:
    static constexpr uint32_t Mask = (1u << 24) - 1;

    static uint32_t Take(void* address, bool plain) {
        ObjectSlots& self = Instance();
        uint32_t slot;
        // A slot is reused only while more than 4096 wait, so a few short-lived objects can't run
        // quickly through the generations of one slot.
        if (self._free.size() > 4096) {
            slot = self._free.front();
            self._free.pop_front();
        } else {
            slot = static_cast<uint32_t>(self._slots.size());
            if (slot > Mask) throw std::runtime_error("too many live objects");
            self._slots.emplace_back();
            // Growing may have moved the table, and references read it through this pointer.
            RefBase::slots = self._slots.data();
        }
        RefBase::slots[slot].address = address;
        RefBase::slots[slot].plain = plain;
        return slot;
    }

    static void Free(uint32_t slot) {
        RefBase::slots[slot].address = nullptr;
        Instance()._free.push_back(slot);
    }

    static uint32_t ForPlain(const void* object) {
        auto [entry, isNew] = Instance()._plain.try_emplace(object, 0);
        if (isNew) entry->second = Take(const_cast<void*>(object), /*plain=*/true);
        return entry->second;
    }

    static ObjectSlots& Instance() {
        static ObjectSlots& slots = *new ObjectSlots; // outlives every static object
        return slots;
    }

private:
    ObjectSlots() {
        // Slot 0 is never handed out: empty references name it with generation 0, while its own is
        // 1.
        _slots.resize(1);
        RefBase::slots = _slots.data();
    }
    std::vector<RefBase::Slot> _slots;
    std::deque<uint32_t> _free;
    std::unordered_map<const void*, uint32_t> _plain;
};

// Ready before any static object is built, so that an empty reference can always be read.
constinit RefBase::Slot RefBase::firstSlot;
constinit RefBase::Slot* RefBase::slots = &RefBase::firstSlot;

Object::Object() : _slot(ObjectSlots::Take(this, /*plain=*/false)), _generation(RefBase::slots[_slot].generation) {}

Object::~Object() {
    ForgetReferences();
    ObjectSlots::Free(_slot);
}

void Object::ForgetReferences() {
    uint32_t& current = RefBase::slots[_slot].generation;
    // Steps on only once, so the destructor does no harm after an earlier ForgetReferences.
    if (current == _generation) current = (current + 1) & ObjectSlots::Mask;
}

// The part must lie a multiple of 8 bytes from the Object, as the division drops any rest.
RefBase::RefBase(const Object* object, const void* part)
    : _slot(object->_slot),
      _generation(object->_generation),
      _offset((static_cast<const char*>(part) - reinterpret_cast<const char*>(object)) / 8) {}

RefBase::RefBase(const void* plain) : _slot(ObjectSlots::ForPlain(plain)), _generation(slots[_slot].generation) {}

void RefBase::ThrowMissing(const char* type) {
    char* readable = abi::__cxa_demangle(type, nullptr, nullptr, nullptr);
    std::string message = std::string("call through an empty ") + (readable ? readable : type);
    std::free(readable);
    throw MissingObjectError(message);
}
