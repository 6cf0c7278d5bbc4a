namespace Nimbril;

/// <summary>Something that can be made narrower and wider while it is seen.</summary>
public interface IWidthComponent
{
    float Width { get; set; }
}
