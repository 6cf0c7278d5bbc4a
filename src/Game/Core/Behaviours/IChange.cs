/// <summary>
/// Lets Changer trigger a change in a component it finds by this interface.
/// </summary>
public interface IChange
{
    void OnChange();
}
