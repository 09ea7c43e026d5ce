#pragma once

// How much care figures get.
namespace Quality {

enum class Level { Low, Medium, High };

inline constinit Level level = Level::High;

inline bool HasOutlines() { return level > Level::Low; }
inline bool HasSprings() { return level > Level::Low; }
inline bool HasFineDetail() { return level == Level::High; }

} // namespace Quality
