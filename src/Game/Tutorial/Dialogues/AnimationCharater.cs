using Engine;

namespace Nimbril;

/// <summary>Directs the figure on or below its object. Whenever that shows again, it is back in the mood that it began with.</summary>
public sealed class AnimationCharater : Component
{
    private CharacterAnimation? _idle;

    private SetCharacter Figure => field ??= GetComponentInChildren<SetCharacter>(includeInactive: true)!;

    public void SetAnimation(CharacterAnimation mood) => Figure.SetCharacterStatus(Figure.transform.Parent!, mood);

    public void SetScale(float scale) => Figure.SetScale(scale);

    /// <summary>The present mood becomes the one to come back to.</summary>
    public void SetupToPlayAnim() => _idle = Figure.Mood;

    /// <summary>It waits there, hidden.</summary>
    public void Reset(Transform parent)
    {
        transform.SetParent(parent);
        gameObject.SetActive(false);
    }

    protected override void OnStarted() => SetupToPlayAnim();

    protected override void OnEnabled()
    {
        if (_idle is { } idle)
            SetAnimation(idle);
    }
}
