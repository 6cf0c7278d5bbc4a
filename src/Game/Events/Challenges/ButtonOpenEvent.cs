using Engine;

namespace Nimbril;

/// <summary>The badge on the tab of the challenges: a present waits, or a new challenge.</summary>
public sealed class ButtonOpenEvent : Component, IButtonMainMenu
{
    private IndicateObject? _indicator;
    private bool _isSelect;

    public void Build()
    {
        _indicator = gameObject.RectChild("Indicator").Hidden().AddComponent<IndicateObject>();
        _indicator.Build();
        _indicator.gameObject.Anchored(Anchor.Top, 0, 22);
    }

    protected override void OnStarted()
    {
        RushManager.OnRushEnded += OnRushEnded;
        RushManager.OnStartRush += OnStartRush;
        ShowIndicate();
    }

    /// <summary>The home screen is back from the map, where the present may have been taken.</summary>
    protected override void OnEnabled() => ShowIndicate();

    protected override void OnRemoved()
    {
        RushManager.OnRushEnded -= OnRushEnded;
        RushManager.OnStartRush -= OnStartRush;
    }

    public void ShowIndicate()
    {
        if (RushManager.IsRushUnlocked && !_isSelect)
            Show(RushManager.HasReward ? TextID.Text_Button_Claim : RushManager.IsRushEnded ? TextID.Text_New : null);
    }

    public void OnRushEnded() => Show(null);

    private void OnStartRush() => OnRushAppeared(RushManager.HasReward);

    public void OnRushAppeared(bool hasReward)
    {
        if (!_isSelect && !hasReward)
            Show(TextID.Text_New);
    }

    public void ChangeToSelect()
    {
        _isSelect = true;
        Show(null);
    }

    public void ChangeToNormal()
    {
        _isSelect = false;
        ShowIndicate();
    }

    private void Show(TextID? text)
    {
        _indicator?.SetActive(text is not null);
        if (text is { } shown)
            _indicator?.SetText(shown);
    }
}
