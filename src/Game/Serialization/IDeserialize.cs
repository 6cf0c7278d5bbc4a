namespace Nimbril;

/// <summary>Fills itself from the text that <see cref="ISerialize"/> gave.</summary>
public interface IDeserialize
{
    void Deserialize(string json);
}
