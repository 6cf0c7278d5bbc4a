using System.Numerics;
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>The button at the end of the road, for a player who has won every level.</summary>
public sealed class LevelMasterSaga : ButtonComponents, ILevel
{
    /// <summary>The number that it carries; which level is played doesn't depend on it.</summary>
    public const int MasterLevel = 1;

    public Callback<int>? OnChanged { get; set; }

    public Callback<int>? OnSelectLevel { get; set; }

    public Transform ItemTransform { get; private set; } = null!;

    public int Level { get; set; } = MasterLevel;

    public int AvatarSide { get; set; }

    public bool activeSelf => gameObject.ActiveInHierarchy;

    public static LevelMasterSaga Build(GameObject root)
    {
        var button = root.AddComponent<LevelMasterSaga>();
        var body = root.Tappable(1.9f, 1.3f, button.OnClickButton).Child("Body").Drawn("map/level-button-master", 10);
        button.ItemTransform = body.transform;
        body.Child("Text").At(0, -0.5f).Lettered(24, ColorType.Purple, 11)
            .With<WorldLabel>(static label => label.TextID = TextID.InfinityLevel);
        return button;
    }

    public int SetData(int level, Vector3 position, Callback<int>? onSelectLevel, int order)
    {
        (Level, OnSelectLevel, transform.LocalPosition) = (level, onSelectLevel, position);
        return 0;
    }

    public void SetActive(bool isActive) => gameObject.SetActive(isActive);

    public void OnClickButton() => OnSelectLevel?.Invoke(Level);
}
