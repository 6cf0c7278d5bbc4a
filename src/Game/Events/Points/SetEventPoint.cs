using Engine;
using Nimbril;

/// <summary>Shows points of the live events.</summary>
public interface ISetEventPoint
{
    void OnSetPoint(int point, Sprite? iconReward);

    void OnSetPoint(int point);
}

/// <summary>Points and their icon, which show once there are some.</summary>
public sealed class SetEventPoint : Component, ISetEventPoint
{
    public GameObject? Reward { get; set; }

    public GameObject? Text { get; set; }

    public Image? Icon { get; set; }

    public void OnSetPoint(int point, Sprite? iconReward)
    {
        OnSetPoint(point);
        if (iconReward is not null)
            Icon?.Sprite = iconReward;
        Reward?.SetActive(true);
    }

    public void OnSetPoint(int point) => PanelHelper.SetText(Text, Configs.FORMAT_ADD_ITEM, point);
}
