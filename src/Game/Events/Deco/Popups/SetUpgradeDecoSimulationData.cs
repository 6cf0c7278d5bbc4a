/*
 * Builds the contents of the upgrade bar and writes the selected object's name, level and cost
 * into them. Build must come first, since the setters write into the objects it creates. The two
 * buttons call the actions handed to Build; the setters only change what is seen. The bar itself
 * is moved, shown and hidden by UpgradeDecoSimulation.
 */
using System;
using System.Numerics;
using Engine;
using Pellwright;

namespace Nimbril;

public interface ISetUpgradeData
{
    /// <summary>Where the points that are spent fly to, in the world.</summary>
    Vector3 IconButtonPosition { get; }

    GameObject ButtonObject { get; }

    void OnSetName(string? objectName);

    void OnSetCost(int level, int maxLevel, int cost);

    void OnSetMaxLevel();

    /// <summary>The bar of the levels, and the close button with it.</summary>
    void SetActiveSlider(bool isActive);
}

/// <summary>What the upgrade bar shows of the selected object: how far it is built, and what its next level costs.</summary>
public sealed class SetUpgradeDecoSimulationData : Component, ISetUpgradeData
{
    private FillBar _sliderBar = null!;
    private Transform _iconButton = null!;
    private GameObject _textName = null!;
    private GameObject _textCost = null!;
    private GameObject _textButton = null!;
    private GameObject _textProgress = null!;
    private GameObject _sliderBarObject = null!;
    private GameObject _buttonClose = null!;

    /// <summary>
    /// Read afresh each time, so it follows the bar while that slides.
    /// </summary>
    public Vector3 IconButtonPosition => _iconButton.Position;

    public GameObject ButtonObject { get; private set; } = null!;

    /// <summary>
    /// Both actions are fixed here for good. What they do for each selected object is changed
    /// behind them, through OnSetSelect of UpgradeDecoSimulation.
    /// </summary>
    public void Build(GameObject bar, Action onBuild, Action onClose)
    {
        bar.Image("ui/panel");
        _textName = bar.RectChild("Name").Sized(280, 50).Anchored(Anchor.Left, 42, 30).Text("", 34, PopupBuilding.Ink);
        _sliderBarObject = bar.RectChild("Levels").Image("ui/bar-track").Sized(260, 40).Anchored(Anchor.Left, 52, -22);
        _sliderBar = _sliderBarObject.RectChild("Fill").Image("ui/bar-fill").AddComponent<FillBar>();
        _textProgress = _sliderBarObject.RectChild("Count").Stretched().Number(26, ColorType.Non);

        ButtonObject = bar.Button("BuildButton", ColorType.Green, TextID.Text_Build, onBuild, 40).Sized(312, 108)
            .Anchored(Anchor.Right, -44, 2).With<EnterPressListener>();
        _textButton = ButtonObject.GetComponent<ISetButtonIconText>()!.TextButton!;
        // The caption's parent also takes the point icon and the cost, which puts all three side
        // by side on the button.
        var face = _textButton.transform.Parent!.gameObject;
        _iconButton = face.RectChild("Point").BundleImage<LoadTextureDecoSimulation>("point").Kept(58).transform;
        _textCost = face.RectChild("Cost").Number(40, ColorType.Green);

        _buttonClose = bar.IconButton("BackButton", ColorType.Red, "icons/icon-close", onClose).Sized(70, 72)
            .Anchored(Anchor.TopRight, 6, 36).With<SoundButton>(static sound => sound.Type = SoundButton.SoundType.Close)
            .With<BackPressListener>();
        // Enter builds and Back closes; the listeners sit on the two buttons named here.
        bar.With<Pellwright.KeyListener>(keys => keys.ObjectListeners = [ButtonObject, _buttonClose]);
    }

    public void OnSetName(string? objectName) => Pellwright.Helper.SetText(_textName, objectName);

    public void OnSetCost(int level, int maxLevel, int cost)
    {
        Pellwright.Helper.SetText(_textCost, (object)cost);
        Pellwright.Helper.SetText(_textProgress, Configs.FORMAT_COUNT_CHEST_STAR, level, maxLevel);
        // The cast keeps the fraction: level 2 of 5 fills 0.4, where whole numbers would give 0
        // until the last level. It needs a maxLevel above 0.
        _sliderBar.Amount = (float)level / maxLevel;
    }

    /// <summary>
    /// Changes the caption alone; the cost and the bar of levels keep what they last showed.
    /// </summary>
    public void OnSetMaxLevel() => Pellwright.Helper.SetText(_textButton, TextID.max_level);

    /// <summary>
    /// The name and the build button stay as they are.
    /// </summary>
    public void SetActiveSlider(bool isActive)
    {
        _sliderBarObject.SetActive(isActive);
        _buttonClose.SetActive(isActive);
    }
}
