using System;
using Engine;

namespace Nimbril;

/// <summary>The player's dice. With none left it shows a plus, which offers more.</summary>
public sealed class UserDice : UserCounter
{
    private GameObject? _boardAdd;

    public override ItemType ItemType => ItemType.Dice;

    protected override EventID ChangedEvent => EventID.RollAndWinDiceChanged;

    protected override int StoredValue => GamePrefs.RollAndWinDices;

    internal void Build(Action onAdd)
        => _boardAdd = gameObject.RectChild("Plus").Image("ui/badge-plus").Sized(48, 48).Anchored(Anchor.Right, 6).Pressable(onAdd);

    protected override void Show(int value)
    {
        base.Show(value);
        _boardAdd?.SetActive(value < 1);
    }
}
