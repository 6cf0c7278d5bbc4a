using Engine;
using Nimbril;

/// <summary>Gives the image of its object the icon of what the running event collects, if there is one.</summary>
public sealed class SetEventIcon : Component
{
    protected override void OnStarted()
    {
        if (Manager.GetRewardCollectIcon(1) is { } icon)
            GetComponent<Image>()!.Sprite = icon;
    }
}
