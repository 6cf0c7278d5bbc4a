using System.Numerics;
using Engine;
using Nimbril.Actions;
using Pellwright;

namespace Nimbril;

public interface ISagaAvatar : IGetComponent
{
    int Level { get; }

    void DropItem();

    /// <param name="active">False keeps it out of sight until <see cref="OnShow"/>.</param>
    void SetAvatar(Vector3 position, Sprite? spriteAvatar, int level, bool active);

    void SetPosition(Vector3 position, int level);

    /// <summary>Its button shows this level now.</summary>
    void OnChangeLevel(int level);

    /// <param name="force">It stays when popups open.</param>
    void OnShow(bool force);

    void OnHide();
}

/// <summary>A player's picture on a level button. It ducks away while something covers the map.</summary>
public sealed class SagaAvatar : ActiveOnSaga, ISagaAvatar
{
    private const float Duration = 0.25f;

    private ActionBehaviour? _scaling;
    private bool _forceShow;
    private bool _showing = true;

    public GameObject? Avatar { get; set; }

    /// <summary>What grows and shrinks.</summary>
    public GameObject Board { get; set; } = null!;

    public int Level { get; private set; }

    private bool IsMoving { set => GetComponent<IAvatarMover>()?.enabled = value; }

    public void DropItem() => GetComponent<IDropItem>()?.DropItem();

    public void SetAvatar(Vector3 position, Sprite? spriteAvatar, int level, bool active)
    {
        Pellwright.Helper.SetSprite(Avatar, spriteAvatar);
        SetPosition(position, level);
        if (!active)
            SetShown(false);
    }

    public void SetPosition(Vector3 position, int level)
    {
        (transform.Position, Level) = (position, level);
        SetShown(true);
        SetActive(true);
    }

    public void OnChangeLevel(int level)
    {
        if (level != Level)
            SetActive(false);
    }

    public void OnShow(bool force)
    {
        (_forceShow, _showing) = (force, true);
        if (activeSelf)
            ScaleBoard(1, () => IsMoving = true);
        else
            SetShown(true);
    }

    public void OnHide() => ScaleBoard(0, null);

    public override void OnOpen(Callback? onComplete)
    {
        if (MainMenu.ShowSaga && !_showing && activeSelf)
            OnShow(force: false);
    }

    public override void OnClose(Callback? onComplete)
    {
        if (!_showing || !activeSelf || _forceShow)
            return;
        IsMoving = _showing = false;
        OnHide();
    }

    protected override void OnCreated() => Messenger.AddListener(EventID.ShowSaga, OnShowSaga);

    protected override void OnRemoved() => Messenger.RemoveListener(EventID.ShowSaga, OnShowSaga);

    private void OnShowSaga() => OnShow(force: false);

    private void SetShown(bool isShown)
    {
        _scaling.OrNull()?.Destroy();
        Board.Scaled(isShown ? 1 : 0);
        IsMoving = isShown;
    }

    private void ScaleBoard(float scale, Callback? onComplete)
    {
        _scaling.OrNull()?.Destroy();
        _scaling = Board.ScaleTo(scale, Duration, Easers.QuadOut, onComplete);
    }
}
