using System.Collections.Immutable;
using Engine;

namespace Nimbril;

/// <content>Dialogues.</content>
public sealed partial class UIFactory
{
    private static readonly ImmutableArray<string> _emotionExtras = ["heart", "star-full", "gift", "trophy", "clock"];

    /// <summary>A new figure of that person, which fills the parent.</summary>
    public static SetCharacter GetAnimDBCharacter(CharacterType character, GameObject parent, CharacterAnimation mood)
    {
        var figure = parent.RectChild("Speaker").Stretched().Pivoted(Anchor.Bottom).AddComponent<SetCharacter>();
        figure.Who = character switch
        {
            CharacterType.policer => "police",
            CharacterType.nurse => "nurse",
            CharacterType.mechanic => "builder",
            CharacterType.fireman => "firefighter",
            CharacterType.pilot => "pilot",
            _ => "warden",
        };
        figure.Build(mood);
        return figure;
    }

    /// <summary>What a speaker thinks of, by the number in the dialogue table.</summary>
    public static Sprite? GetEmotionExtra(int index)
        => index >= 0 && index < _emotionExtras.Length ? Resources.Load<Sprite>("icons/icon-" + _emotionExtras[index]) : null;
}
