using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril;

namespace MatchThree;

public static partial class ExtensionMethods
{
    public static List<T> Shuffle<T>(this List<T> list)
    {
        for (var i = 0; i < list.Count - 1; i++)
        {
            var other = Chance.Range(i, list.Count);
            (list[i], list[other]) = (list[other], list[i]);
        }
        return list;
    }

    public static void ResetLocalTransform(this Transform transform)
    {
        transform.ResetocalPosition();
        transform.LocalAngle = 0;
        transform.ResetLocalScale();
    }

    public static void ResetGlobalTransform(this Transform transform)
    {
        (transform.Position, transform.Angle) = (Vector3.Zero, 0);
        transform.ResetLocalScale();
    }

    public static void ResetocalPosition(this Transform transform) => transform.LocalPosition = Vector3.Zero;

    public static void ResetLocalScale(this Transform transform) => transform.LocalScale = Vector3.One;

    /// <summary>An id whose text needs a value, or has no use for the one given, shows its own name.</summary>
    public static string GetText(this TutorialTextID id, string? value = null) => (id, value) switch
    {
        (TutorialTextID.MatchItems, null) => TextManager.GetText(TextID.MatchThree_Tutorial),
        (TutorialTextID.CreateSpecialItem, not null) => string.Format(TextManager.GetText(TextID.MatchThree_Tutorial_Special), value),
        _ => $"{id}",
    };

    public static void PlaySound(this SoundID id) => SoundManager.PlaySound(Config.GetSound(id));
}
