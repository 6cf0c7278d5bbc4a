namespace Nimbril;

/// <summary>
/// A text that is JSON already, because the game's code built it. <see cref="JsonHelper.GetJson"/> puts it into a
/// request as it is; any other text, whatever it looks like, goes in as a string.
/// </summary>
public readonly record struct JsonText(string Text)
{
    public static implicit operator string(JsonText json) => json.Text;

    public override string ToString() => Text;
}
