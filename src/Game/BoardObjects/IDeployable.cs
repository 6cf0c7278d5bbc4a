namespace Nimbril;

public interface IDeployable
{
    /// <summary>The way cars drive from here.</summary>
    Direction Direction { get; }
}
