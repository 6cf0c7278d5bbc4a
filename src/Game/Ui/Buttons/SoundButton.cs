using Engine;
using Nimbril;

namespace Pellwright;

/// <summary>Chooses the sound of the button on its object.</summary>
public sealed class SoundButton : Component, IPlayButtonSound
{
    public SoundType Type { get; set; }

    public void OnPlaySound()
    {
        if (Type != SoundType.Non)
            SoundManager.PlaySound(Type == SoundType.Close ? SoundFactory.ClickCloseButton : SoundFactory.ClickButton);
    }

    public enum SoundType
    {
        Non = -1,
        Common,
        Close,
    }
}
