public sealed record TimeMaxDuration(float Time = 1, float MaxDuration = 1)
{
    public float GetDuration(int count) => Time * count < MaxDuration ? Time * count : MaxDuration;
}
