using Engine;
using Nimbril;

namespace Pellwright;

public interface IToggle
{
    AudioClip? ClickSound { get; set; }

    void SetActiveIcon(bool enable);
}

/// <summary>A component on a toggle's object that is called when it changes.</summary>
public interface IToggleChange
{
    void OnValueChange(bool isOn);
}

/// <summary>Gives the <see cref="Toggle"/> on its object the manners of the game's buttons.</summary>
public sealed class ToggleBehaviour : GetComponentHelper, IToggle, IInteractable, IPointerClick
{
    private Toggle? _selectable;
    private IToggleChange[]? _itoggleChanges;
    private IPlayButtonSound? _buttonSound;
    private bool? _interactableBeforeBlock;

    /// <summary>Seen while it is off.</summary>
    public GameObject? OffIcon { get; set; }

    /// <summary>The icon is left as it is.</summary>
    public bool ShowOffIcon { get; set; }

    /// <summary>Once on, only code can turn it off.</summary>
    public bool BlockWhenOn { get; set; }

    public AudioClip? ClickSound
    {
        get => field ?? PanelHelper.ClickButton;
        set;
    }

    public bool Interactable
    {
        get => Toggle.Interactable;
        set => Toggle.Interactable = value;
    }

    private Toggle Toggle => GetComponent(ref _selectable, gameObject)!;

    protected override void OnCreated()
    {
        Toggle.Changed += OnValueChange;
        OnValueChange(Toggle.IsOn);
        Messenger.AddListener<bool>(EventID.BlockOtherButtons, OnBlockOtherButtons);
    }

    protected override void OnRemoved() => Messenger.RemoveListener<bool>(EventID.BlockOtherButtons, OnBlockOtherButtons);

    public void OnValueChange(bool isOn)
    {
        SetActiveIcon(!isOn);
        foreach (var companion in GetComponents(ref _itoggleChanges, gameObject) ?? [])
            companion.OnValueChange(isOn);
        if (BlockWhenOn)
            Interactable = !isOn;
    }

    public void SetActiveIcon(bool enable)
    {
        if (!ShowOffIcon)
            Helper.SetActive(OffIcon, enable);
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (GetComponent(ref _buttonSound, gameObject) is { } sound)
            sound.OnPlaySound();
        else
            PanelHelper.PlaySound(ClickSound);
    }

    /// <summary>A toggle that was made during a block gets only the end of it, and has nothing to restore.</summary>
    private void OnBlockOtherButtons(bool isBlocking)
    {
        var before = _interactableBeforeBlock ?? Interactable;
        _interactableBeforeBlock = isBlocking ? before : null;
        Interactable = before && !isBlocking;
    }
}
