using System;
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>Counts by the game's clock, which the player can't set.</summary>
public class TimeCountdown2 : CountdownBehaviour
{
    private ISetText? _isetText;

    /// <summary>The object with the text.</summary>
    public GameObject? TextCooldown { get; set; }

    /// <summary>Shows this object while it counts only.</summary>
    public bool HideOnFinish { get; set; }

    public Callback? OnFinish { get; set; }

    /// <summary>Gets every new text.</summary>
    public Callback<string>? OnCountdown { get; set; }

    protected ISetText? _ISetTextCooldown => Pellwright.Helper.GetComponent(ref _isetText, TextCooldown);

    public string Text
    {
        get => _ISetTextCooldown?.Text ?? "";
        set => _ISetTextCooldown?.Text = value;
    }

    protected override DateTime CurrentTime => TimeHelper.Now;

    /// <summary>The text this many seconds after the present end.</summary>
    public string GetNextText(int seconds) => GetText(seconds + Math.Max(0, (int)MathF.Ceiling(RestTime)));

    protected override void OnStarting()
    {
        if (HideOnFinish && !gameObject.ActiveSelf)
            gameObject.SetActive(true);
    }

    protected override void ShowText(string text)
    {
        Text = text;
        OnCountdown?.Invoke(text);
    }

    protected override void OnFinished()
    {
        if (HideOnFinish)
            gameObject.SetActive(false);
        OnFinish?.Invoke();
    }
}
