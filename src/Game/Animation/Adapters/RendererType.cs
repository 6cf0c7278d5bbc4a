/*
 * Kinds of renderer as single bits that can be combined; 15 is 1 + 2 + 4 + 8.
 */
using System;

namespace Nimbril;

[Flags]
public enum RendererType
{
    SpriteRenderer = 1,
    ParticleSytem = 2,
    Image = 4,
    Renderer = 8,
    All = 15,
}
