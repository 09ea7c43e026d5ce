#pragma once

// A context for drawing without any window or display. It is made once and stays for the whole run.
namespace OffscreenContext {

bool Make(); // and makes it the current one; false when this machine has none to give

} // namespace OffscreenContext
