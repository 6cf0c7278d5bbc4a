using Engine;

namespace Nimbril.Actions;

/// <summary>A curve, in its own seconds, for one property of an object.</summary>
/// <param name="Offset">Added to places, sizes and alphas; scales are multiplied by it, where 0 means "as it is".</param>
public sealed record PropertyCurve(PropertyType PropertyType, Curve Curve, float Offset = 0);
