/*
 * Masks that Flags combines and tests, so each value needs its own bit.
 */
using System;

namespace Nimbril;

[Flags]
public enum FlagType
{
    RGBChangedByAnimation = 1,
    AlphaChangedByAnimation = 2,
}
