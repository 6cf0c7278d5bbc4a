using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>One amount that is to fly. It begins as its data tell, and may change any of that for itself.</summary>
public sealed class CollectParams(CollectData data, int total, int itemCount)
{
    /// <summary>For the caller; the flight doesn't read it.</summary>
    public ItemType ItemType { get; set; }

    public int Total { get; set; } = total;

    public int ItemCount { get; set; } = itemCount;

    public Vector3 StartPos { get; set; }

    public Vector3 EndPos { get; set; }

    public EmitData EmitData { get; set; } = data.EmitData;

    public float ShowDuration { get; set; } = data.Show;

    public DelayLoopData MoveDelayData { get; set; } = data.MoveDelay;

    public AnimationData AnimationData { get; set; } = data.AnimationData;

    public Sprite? Sprite { get; set; } = data.Sprite;

    public GameObject? EffectPrefab { get; set; } = data.EffectPrefab;

    public bool GroupEffect { get; set; } = data.GroupEffect;

    public AudioClip? StartSound { get; set; } = data.StartSound;

    public AudioClip? CollectSound { get; set; } = data.CollectSound;

    /// <summary>With the share of each picture, as it starts.</summary>
    public Callback<int>? StartCallback { get; set; }

    /// <summary>With the share of each picture, as it arrives.</summary>
    public Callback<int>? CollectCallback { get; set; }
}
