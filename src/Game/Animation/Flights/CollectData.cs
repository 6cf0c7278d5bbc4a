using Engine;

namespace Nimbril;

/// <summary>How an amount of something flies to its counter: as a burst of small pictures, one after the other.</summary>
public sealed record CollectData
{
    public EmitData EmitData { get; init; } = new((0.5f, 0.8f), 10);

    /// <summary>Seconds that the burst stands before the first one flies.</summary>
    public float Show { get; init; } = 0.2f;

    /// <summary>Between two starts.</summary>
    public DelayLoopData MoveDelay { get; init; } = new(0.05f, 0.95f, 0.01f);

    public AnimationData AnimationData { get; init; } = new();

    /// <summary>How few and how many pictures; 0 is no limit.</summary>
    public MinMaxInt Count { get; init; } = new(10, 20);

    public Sprite? Sprite { get; init; }

    public GameObject? EffectPrefab { get; init; }

    /// <summary>One effect flies with the first picture, instead of one with each.</summary>
    public bool GroupEffect { get; init; }

    public AudioClip? StartSound { get; init; }

    public AudioClip? CollectSound { get; init; }

    public CollectParams GetCollectParams(int total)
    {
        var itemCount = total;
        if (Count.Min > 0 && itemCount < Count.Min)
            itemCount = Count.Min;
        if (Count.Max > 0 && itemCount > Count.Max)
            itemCount = Count.Max;
        return new CollectParams(this, total, itemCount);
    }
}

/// <summary>What flies when the amount reaches the count.</summary>
public sealed record CountCollectData(int Count, CollectData CollectData);
