namespace Pellwright;

/// <summary>Shows localised and other texts.</summary>
public interface ISetText : IGameObject
{
    string Text { get; set; }

    void SetTextFormat(TextID textID, object[] values);

    void SetTextFormat(string format, TextID textID, object[] values);

    void SetText(TextID textID);

    void SetText(object? value);
}
