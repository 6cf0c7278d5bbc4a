using Engine;

/// <summary>Destroys its object after some time, or hides it. The time stands still while this is disabled.</summary>
public sealed class AutoDestroy : Component
{
    private float _countTime;

    /// <summary>In seconds.</summary>
    public float Delay { get; set; }

    /// <summary>False only hides it; shown again, it counts from the start.</summary>
    public bool IsDestroy { get; set; } = true;

    protected override void OnFrame()
    {
        _countTime += Clock.DeltaTime;
        if (_countTime < Delay)
            return;
        _countTime = 0;
        if (IsDestroy)
            gameObject.Destroy();
        else
            gameObject.SetActive(false);
    }
}
