using System.Collections.Generic;
using System.Numerics;
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>The button of a level on any map.</summary>
public interface ILevel : ISetActive, IGetComponent
{
    /// <summary>For what stands on it: called once, with the other level that it shows now, or -1 when it is gone.</summary>
    Callback<int>? OnChanged { get; set; }

    Callback<int>? OnSelectLevel { get; set; }

    /// <summary>What is seen of it; an avatar stands on that and squashes it.</summary>
    Transform ItemTransform { get; }

    int Level { get; set; }

    /// <summary>Where the player's avatar has room: above it at 0, to its left at -1, to its right at 1.</summary>
    int AvatarSide { get; set; }

    /// <summary>Returns the next free order.</summary>
    int SetData(int level, Vector3 position, Callback<int>? onSelectLevel, int order);
}

/// <summary>A round button with a level's number.</summary>
public class BaseLevelSaga : ButtonComponents, ILevel
{
    /// <summary>Buttons change their level all the time while a map scrolls.</summary>
    private static readonly PerGame<Dictionary<int, (string Number, string Name)>> _texts = new(() => []);

    private SpriteRenderer _plate = null!;
    private WorldText _textLevel = null!;
    private int _level;

    public Callback<int>? OnChanged { get; set; }

    public Callback<int>? OnSelectLevel { get; set; }

    public Transform ItemTransform { get; private set; } = null!;

    public GameObject ButtonObject => _ButtonObject;

    public bool activeSelf => gameObject.ActiveInHierarchy;

    public int Level
    {
        get => _level;
        set
        {
            if (!_texts.Value.TryGetValue(value, out var texts))
                _texts.Value[value] = texts = ($"{value}", $"Level{value}");
            (_level, _textLevel.Text, Name) = (value, texts.Number, texts.Name);
            _textLevel.FontSize = value < 100 ? 42 : 34;
        }
    }

    public int AvatarSide { get; set; }

    protected bool _CanPlay { get; set; }

    public void Build()
    {
        var body = gameObject.Tappable(1, 1, OnClickButton).Child("Body");
        ItemTransform = body.transform;
        _plate = body.Child("Plate").Drawn("map/level-button-open").Scaled(1.06f).GetComponent<SpriteRenderer>()!;
        _textLevel = body.Child("Number").At(0, 0.03f).Lettered(42, ColorType.Blue).GetComponent<WorldText>()!;
        gameObject.Ordered([_plate.gameObject, _textLevel.gameObject, .. BuildParts(body)]);
    }

    /// <summary>Adds what else is on the button, and returns it from back to front.</summary>
    protected virtual IEnumerable<GameObject> BuildParts(GameObject body) => [];

    public int SetData(int level, Vector3 position, Callback<int>? onSelectLevel, int order)
    {
        (Level, OnSelectLevel, transform.LocalPosition) = (level, onSelectLevel, position);
        return SetSortingOrder(order);
    }

    public int SetSortingOrder(int order) => GetComponent<ISetSortingOrders>()!.SetSortingOrder(order);

    public void SetActive(bool isActive)
    {
        if (!isActive)
            TellChange(-1);
        gameObject.SetActive(isActive);
    }

    public void OnClickButton() => SelectLevel();

    public virtual void Unlock() { }

    protected virtual void SelectLevel()
    {
        if (_CanPlay)
            OnSelectLevel?.Invoke(Level);
    }

    protected void SetColor(ColorType color)
        => (_plate.Sprite, _textLevel.TextMaterial) = (UIFactory.GetItemLevelSprite(color), UIFactory.GetTextMeshMaterial(color));

    protected void TellChange(int level)
    {
        var onChanged = OnChanged;
        OnChanged = null;
        onChanged?.Invoke(level);
    }
}
