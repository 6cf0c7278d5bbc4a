/*
 * Shows in a pill how long an offer still lasts. Build makes the clock and the text that the
 * countdown writes to, so it comes before CountTo.
 */
using System;
using Engine;

namespace Nimbril;

/// <summary>How long an offer lasts. When the time is up it says so.</summary>
public sealed class OfferCountdown : TimeCountdown2
{
    public override string GetText(int seconds)
        => seconds > 0 ? TextManager.GetText(TextID.text_Left, base.GetText(seconds)) : TextManager.GetText(TextID.Ended);

    internal OfferCountdown Build()
    {
        gameObject.Image("ui/pill").RectChild("Clock").TickingClock().Sized(56, 56).Anchored(Anchor.Left, -12, 2);
        TextCooldown = gameObject.RectChild("Time").Stretched(48, 2, 16, 4).Number(26, ColorType.Non);
        return this;
    }

    public void CountTo(DateTime? end)
    {
        // GetText(0) takes the branch without a time, so an end already reached reads as ended at
        // once.
        FinishTime = end;
        if (Finished)
            Text = GetText(0);
    }
}
