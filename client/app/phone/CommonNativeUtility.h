#pragma once

// What only the phone's operating system knows and does.
namespace CommonNativeUtility {

int GetAndroidVersion();     // its API level
void ApplicationDetailPop(); // opens its settings page for this application; a failure only reaches the console

} // namespace CommonNativeUtility
