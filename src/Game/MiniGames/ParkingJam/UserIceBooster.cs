using Engine;

namespace Nimbril;

public interface IParkingJamIceBooster
{
    void OnUsed();
}

/// <summary>The ice button of the parking jam. It glows when the queue comes close, and is grey once it can't be used.</summary>
public sealed class UserIceBooster : UserCounter, IParkingJamIceBooster
{
    private readonly PingPongController _pulse = new();
    private GameObject _glow = null!;
    private GameObject _ready = null!;
    private GameObject _spent = null!;
    private GameObject _plus = null!;

    public override ItemType ItemType => ItemType.ParkingJamIceBooster;

    public bool IsUsable => _ready.ActiveSelf;

    protected override EventID ChangedEvent => EventID.ParkingJamIceBoosterChange;

    protected override int StoredValue => GamePrefs.ParkingJamIceBooster;

    /// <param name="place">Hidden, so that the counter wakes only when it has all its parts.</param>
    internal static UserIceBooster Add(GameObject place)
    {
        var ice = place.AddComponent<UserIceBooster>();
        ice._glow = place.RectChild("Glow").Image("ui/glow").Sized(230, 230).Hidden();
        ice._glow.GetComponent<Image>()!.RaycastTarget = false;
        ice._pulse.Construct(1, 1.15f, 0.2f, 0.1f, scale => ice._glow.Scaled(scale));

        ice._spent = place.RectChild("IceSpent").Image("ui/button-disabled").Stretched();
        Helper.SetAlpha(AddIcon(ice._spent).GetComponent<Image>()!, 0.5f);
        var button = ice._ready = place.RectChild("IceButton").Image("ui/button-yellow").Stretched();
        AddIcon(button).Collects(ice.ItemType);
        ice.TextNumber = button.RectChild("Badge").Image("ui/badge").Sized(46, 46).Anchored(Anchor.TopRight, 7, 9)
            .RectChild("Count").Sized(40, 32).Anchored(Anchor.Center, 0, 1).Number(24, ColorType.Red);
        ice._plus = button.RectChild("Plus").Image("ui/badge-plus").Sized(46, 46).Anchored(Anchor.TopRight, 7, 9);
        button.Pressable(static () => ParkingJamController.Instance!.Slowdown(), SoundFactory.panelBooster);
        ice.SetUsable(ParkingJamController.CanUseIce);
        place.SetActive(true);
        return ice;

        static GameObject AddIcon(GameObject plate)
            => plate.RectChild("Icon").OnPlate().RectChild("Picture").Image("icons/icon-booster-ice").Sized(84, 84);
    }

    public void OnUsed()
    {
        StopGlow();
        SetUsable(false);
    }

    internal void Suggest()
    {
        if (!IsUsable || _pulse.Playing)
            return;
        _glow.SetActive(true);
        _pulse.Play();
    }

    internal void UpdateGlow(float deltaTime) => _pulse.Update(deltaTime);

    internal void SetGlowHidden(bool isHidden) => _glow.SetActive(!isHidden && _pulse.Playing);

    internal void StopGlow()
    {
        _pulse.ForceStop();
        _glow.SetActive(false);
    }

    private void SetUsable(bool isUsable)
    {
        _ready.SetActive(isUsable);
        _spent.SetActive(!isUsable);
    }

    protected override void Show(int value)
    {
        base.Show(value);
        _plus.SetActive(value <= 0);
    }
}
