using Engine;

/// <summary>Destroys its object after some time, or hides it. The time stands still while this is disabled.</summary>
public sealed class AutoDestroy : Component
{
    private float _m_CountTime;

    /// <summary>In seconds.</summary>
    public float Delay { get; set; }

    /// <summary>False only hides it; shown again, it counts from the start.</summary>
    public bool IsDestroy { get; set; } = true;

    protected override void OnFrame()
    {
        _m_CountTime += Clock.DeltaTime;
        if (_m_CountTime < Delay)
            return;
        _m_CountTime = 0;
        if (IsDestroy)
            gameObject.Destroy();
        else
            gameObject.SetActive(false);
    }
}
