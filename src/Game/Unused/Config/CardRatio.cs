namespace Nimbril;

/// <summary>How likely a card is now.</summary>
public sealed class CardRatio
{
    public int ratio;
    public int bonusRatio;

    public void IncreaseRatio() => ratio += bonusRatio;

    public void ResetRatio() => ratio = 0;
}
