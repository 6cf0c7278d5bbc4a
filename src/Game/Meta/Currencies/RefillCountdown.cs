using System;
using Nimbril;

/// <summary>The time until the next free life or ticket. These come by the device's clock, so it counts by that too.</summary>
public sealed class RefillCountdown : TimeCountdown2
{
    protected override DateTime CurrentTime => TimeHelper.CurrentDateTime;

    public override string GetText(int seconds) => seconds.ToHHMMSSString();
}
