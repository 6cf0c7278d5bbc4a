namespace Nimbril;

/// <summary>The record of an event that this game can't play yet: its text is kept as it is.</summary>
public abstract class KeptRecord : SaveData
{
    private string _json = "";

    public override bool IsDefault() => _json.Length == 0;

    public override void SetDefault() => _json = "";

    public override string Serialize() => _json;

    public override void Deserialize(string json) => _json = json;

    public override bool IsEquals(string json) => _json == json;
}
