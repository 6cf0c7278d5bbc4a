namespace Nimbril;

/// <summary>A level text as the level tools save it.</summary>
public class TextData(string text)
{
    private readonly string _text = text;

    public string Text => _text;

    public static TextData? LoadResourcesBinary(string filename) => FileHelper.LoadResourcesBinary<TextData>(filename);
}
