namespace Nimbril;

/// <summary>Is offered taps anywhere on the screen, by priority.</summary>
public interface ITapListener
{
    /// <summary>True when it took the tap.</summary>
    bool OnTapped();
}
