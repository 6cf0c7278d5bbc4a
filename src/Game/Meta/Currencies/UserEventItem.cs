using Nimbril;

public interface IUpdateItemValue
{
    void OnUpdateItemValue(int value);
}

/// <summary>The player's points in the decoration event.</summary>
public sealed class UserEventItem : UserCounter, IUpdateItemValue
{
    public override ItemType ItemType => ItemType.EventItem;

    protected override EventID ChangedEvent => EventID.EventItemChanged;

    protected override int StoredValue => GamePrefs.DecoSimulationPoints;

    public void OnUpdateItemValue(int value) => OnChanged(value);
}
