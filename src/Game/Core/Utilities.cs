using System.Collections.Generic;

/// <summary>Small things that every class may need.</summary>
public static partial class Utilities
{
    /// <summary>Assigns a value that is another, and tells whether it was.</summary>
    public static bool TrySet<T>(ref T currentValue, T newValue)
    {
        if (EqualityComparer<T>.Default.Equals(currentValue, newValue))
            return false;
        currentValue = newValue;
        return true;
    }
}
