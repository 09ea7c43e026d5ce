/*
 * Describes ViewController with no fields or handlers of its own.
 */
#include "client/ui/lists/ViewController.h"

DESCRIBE(ViewController)
