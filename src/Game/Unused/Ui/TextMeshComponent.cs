using Engine;

namespace Pellwright;

public interface ITextMeshComponent
{
    void OnSetFont(FontAsset fontAsset);
}

/// <summary>For texts in the world.</summary>
public sealed class TextMeshComponent : BaseText, ITextMeshComponent
{
    private WorldText? _textComponent;

    /// <summary>Given to the text when it is created; null leaves its own.</summary>
    public Anchor? AlignmentOptions { get; set; }

    public override string Text
    {
        get => Component.Text;
        set => Component.Text = value;
    }

    private WorldText Component => Helper.GetComponent(ref _textComponent, gameObject)!;

    public void OnSetFont(FontAsset fontAsset)
    {
        Component.IsBold = fontAsset.IsBold;
        fontAsset.AddAsFallback();
    }

    protected override void OnCreated()
    {
        if (AlignmentOptions is { } alignment)
            Component.Alignment = alignment;
    }
}
