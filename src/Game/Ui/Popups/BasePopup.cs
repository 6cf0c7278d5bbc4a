using Engine;
using Nimbril;
using Helper = Pellwright.Helper;

/// <summary>The base of every popup of the game: it can be heard, and writes its texts with short calls.</summary>
public abstract class BasePopup : Pellwright.BasePopup
{
    protected virtual bool IsPlayOpenSound => true;

    protected virtual bool IsPlayCloseSound => false;

    protected override AudioClip? OpenPopupSound => SoundFactory.ShowPopup;

    protected override AudioClip? ClosePopupSound => SoundFactory.ShowPopup;

    protected override void PlayOpenPopupSound()
    {
        if (IsPlayOpenSound)
            PlaySound(OpenPopupSound);
    }

    protected override void PlayClosePopupSound()
    {
        if (IsPlayCloseSound)
            PlaySound(ClosePopupSound);
    }

    protected override void PlaySound(AudioClip? clip) => SoundManager.PlaySound(clip);

    // On whatever object a text stands; without one nothing happens.

    protected static void SetText(GameObject? textObject, TextID textID, params object[] values)
        => Helper.SetText(textObject, textID, values);

    protected static void SetText(GameObject? textObject, string format, params object[] values)
        => Helper.SetText(textObject, format, values);

    protected static void SetTextFormat(GameObject? textObject, string format, TextID textID, params object[] values)
        => Helper.SetTextFormat(textObject, format, textID, values);

    /// <summary>So that a 0 isn't taken for the id of a text.</summary>
    protected static void SetText(GameObject? textObject, int value) => Helper.SetText(textObject, (object)value);

    protected static void SetText(GameObject? textObject, object? value) => Helper.SetText(textObject, value);

    protected static void SetText(GameObject? textObject, string? text) => Helper.SetText(textObject, text);
}
