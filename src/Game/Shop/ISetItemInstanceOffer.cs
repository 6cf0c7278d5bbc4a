/// <summary>The strip with the running offer, on a popup that has room for it.</summary>
public interface ISetItemInstanceOffer
{
    void ShowOffer();
}
