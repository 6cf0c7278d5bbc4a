using System;
using Engine;

namespace Nimbril;

/// <summary>
/// Free lives and tickets: one comes at every interval up to a cap. Nothing runs in the background; whoever reads the
/// count first credits what has fallen due since.
/// </summary>
internal static class Refill
{
    /// <param name="next">When the next one comes; null while the count is full.</param>
    public static void Update(ref int count, ref DateTime? next, int cap, int intervalSeconds)
    {
        // Summer time begins and ends in the local one.
        var now = Clock.UtcNow;
        if (count >= cap)
        {
            // More than the cap stays until it is used up.
            next = null;
            return;
        }
        // Further ahead than one interval can only be after the clock was put back.
        if (next?.ToUniversalTime() is not { } due || due > now.AddSeconds(intervalSeconds))
        {
            next = now.AddSeconds(intervalSeconds).ToLocalTime();
            return;
        }
        var elapsed = MathF.Round((float)(now - due).TotalSeconds);
        if (elapsed < 0)
            return;
        var credited = 1 + (long)(elapsed / intervalSeconds);
        if (credited >= cap - count)
        {
            count = cap;
            next = null;
        }
        else
        {
            count += (int)credited;
            next = now.AddSeconds(intervalSeconds - elapsed % intervalSeconds).ToLocalTime();
        }
    }
}
