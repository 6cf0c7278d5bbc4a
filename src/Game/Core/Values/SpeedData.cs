/// <summary>How long a way takes at a speed (units a second), within a least and a most.</summary>
public sealed record SpeedData(float Speed, float MinTime, float MaxTime)
{
    public float GetTime(float length)
    {
        var time = length / Speed;
        return time < MinTime ? MinTime : time > MaxTime ? MaxTime : time;
    }
}
