using System;

namespace Nimbril;

public static partial class ExtensionMethods
{
    /// <summary>1 is 100%; two decimals unless they are zeros.</summary>
    public static string ToPercentageString(this float ratio)
    {
        var percentage = ratio * 100;
        var hundredths = MathF.Round(percentage * 100);
        return hundredths % 100 > 0 ? $"{hundredths * 0.01f:0.00}%" : $"{(int)MathF.Round(percentage)}%";
    }
}
