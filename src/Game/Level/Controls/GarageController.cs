/*
 * Counts mana towards a capacity and trades a full load for a special car. Construct sets the
 * capacity, the rates and the starting mana; AddMana then raises the count and TryTakeSpecialCar
 * lowers it by one capacity, each redrawing the bar from the same count. OnPlay reveals a garage
 * that Construct left hidden.
 */
using System;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>Matches fill the garage with mana. A full one gives a special car, and begins anew.</summary>
public sealed class GarageController : StaticSingleton<GarageController>
{
    private RatedDecisionHelper _specialCars = new([]);
    private int _capacity = Configs.GarageMana;
    private int _mana;

    public GameObject Icon { get; set; } = null!;

    /// <summary>Fills from the left.</summary>
    public FillBar Fill { get; set; } = null!;

    /// <summary>In its place until it opens.</summary>
    public GameObject Locked { get; set; } = null!;

    public int Mana => _mana;

    public bool Full => _mana >= _capacity;

    /// <summary>Where mana flies to.</summary>
    public Vector3 ManaPosition => Icon.transform.Position with { Z = 0 };

    public void Construct(int capacity, int[] specialCarRates)
    {
        (_capacity, _specialCars) = (Math.Max(capacity, 1), new RatedDecisionHelper(specialCarRates));
        var hasExtraMana = MainGame.Instance.HasGarage && GamePrefs.MaxLevel >= RemoteConfig.LevelAddGarageExtraMana;
        // The clamp lets a level begin with one car ready at most: at capacity 30, an extra of 45
        // gives 30.
        _mana = hasExtraMana ? Math.Clamp(RemoteConfig.GarageExtraMana, 0, _capacity) : 0;
        Fill.Amount = _mana / (float)_capacity;
        gameObject.SetActive(MainGame.Instance.HasGarage);
        Locked.SetActive(!GamePrefs.GarageEnabled && BoosterButton.IsAnyOpen && !MainGame.Instance.GameController.IsPuzzle);
    }

    public static void ShowOpeningLevel() => PanelHelper.ShowUnlockAtLevel(LevelUnlockFunctionScriptableObject.Instance!.LevelGarage);

    /// <summary>It may have opened with this level.</summary>
    public void OnPlay()
    {
        // A garage already on show is left alone, so a repeated call doesn't play the highlight
        // again.
        if (gameObject.ActiveSelf || !MainGame.Instance.HasGarage)
            return;
        Locked.SetActive(false);
        gameObject.SetActive(true);
        Entity.PlayHighlight(gameObject);
    }

    public void SetSortingOrderAboveOverlay() => gameObject.OverrideUISortingOrder(SortingOrders.UIAboveTutorialOverlay);

    public void ResetSortingOrder() => GetComponent<Canvas>()?.OverridesSorting = false;

    public void AddMana(int count)
    {
        // Not capped: the surplus has to survive until a car is taken.
        _mana += count;
        Fill.Amount = _mana / (float)_capacity;
        SoundManager.PlaySound(SoundFactory.Mana);
        Helper.Vibrate();
        Entity.PlayHighlight(Icon);
    }

    /// <summary>What is too much stays for the next one.</summary>
    public bool TryTakeSpecialCar(out CarType carType)
    {
        carType = CarType.None;
        if (!Full)
            return false;
        var special = (SpecialCarType)_specialCars.Select();
        // A draw that can't be used becomes a joker, so a full garage yields a car whatever the
        // rates select.
        if (special == SpecialCarType.None || (special == SpecialCarType.PoliceCar && !MainGame.Instance.GameController.HasPoliceCar))
            special = SpecialCarType.Joker;
        carType = special.ToCarType();
        // Subtracting instead of clearing keeps the surplus: 13 mana at capacity 10 leaves 3,
        // while 25 leaves 15 and the next call succeeds too.
        _mana -= _capacity;
        Fill.Amount = _mana / (float)_capacity;
        SoundManager.PlaySound(SoundFactory.GetSpawnSpecialCar(special));
        return true;
    }
}
