/*
 * Describes ViewController to the engine, with no members listed.
 */
#include "client/ui/ViewController.h"

DESCRIBE(ViewController)
