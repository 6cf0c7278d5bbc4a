using System.Numerics;

namespace Nimbril;

/// <summary>One amount that is to fly.</summary>
public sealed class CollectParams(CollectData data, int total, int itemCount)
{
    public CollectData Data => data;

    public int Total => total;

    public int ItemCount => itemCount;

    public Vector3 StartPos { get; set; }

    public Vector3 EndPos { get; set; }

    /// <summary>With the share of each picture, as it starts.</summary>
    public Callback<int>? StartCallback { get; set; }

    /// <summary>With the share of each picture, as it arrives.</summary>
    public Callback<int>? CollectCallback { get; set; }
}
