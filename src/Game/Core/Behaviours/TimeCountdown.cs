using System;
using Engine;

namespace Nimbril;

/// <summary>Counts by the device's clock, and shows a text of its own while it doesn't.</summary>
public class TimeCountdown : CountdownBehaviour
{
    private string? _tempText;

    public UiText? Label { get; set; }

    /// <summary>What stands there without a count; otherwise what the label shows at first.</summary>
    public TextID FinishTextID { get; set; }

    /// <summary>The words around the time, if there are any.</summary>
    public TextID? FormatTextID { get; set; }

    public Callback? Callback { get; set; }

    public string Text
    {
        get => Label?.Text ?? "";
        set => Label?.Text = value;
    }

    protected override DateTime CurrentTime => TimeHelper.CurrentDateTime;

    public override string GetText(int seconds)
        => FormatTextID is { } format ? TextManager.GetText(format, base.GetText(seconds)) : base.GetText(seconds);

    protected override void OnStarting()
        => _tempText ??= TextManager.GetText(FinishTextID) is { Length: > 0 } text ? text : Text;

    protected override void ShowText(string text) => Text = text;

    protected override void OnStopped()
    {
        OnStarting();
        Text = _tempText!;
    }

    protected override void OnFinished()
    {
        if (_tempText is { Length: > 0 } text)
            Text = text;
        Callback?.Invoke();
    }
}
