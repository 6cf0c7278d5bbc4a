namespace Nimbril;

/// <summary>Gives its content as a text that <see cref="IDeserialize"/> reads.</summary>
public interface ISerialize
{
    string Serialize();
}
