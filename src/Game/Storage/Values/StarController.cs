using System;
using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <summary>The stars of every level, 0 to 3, stored as one digit each: 0 for no result, else the stars and 1.</summary>
public sealed class StarController(string keyPrefix, int levelsPerGroup) : LevelPacksController(keyPrefix, levelsPerGroup)
{
    /// <summary>The stars of a level without a result.</summary>
    public const int DefaultStar = -1;

    public int TotalStars { get; private set; }

    public int GetStar(int level) => Get(level) - 1;

    public void SetStar(int level, int star)
    {
        if (level < 1)
            return;
        TotalStars += Math.Max(0, star) - Math.Max(0, GetStar(level));
        Set(level, star + 1);
    }

    private void CountStars() => TotalStars = All.Sum(value => Math.Max(0, value - 1));

    protected override string Serialize(ReadOnlySpan<int> values)
        => string.Create(values.Length, values, static (text, values) =>
        {
            for (var i = 0; i < text.Length; i++)
                text[i] = (char)('0' + values[i]);
        });

    protected override int[] Deserialize(string text) => [.. text.Select(digit => Math.Clamp(digit - '0', 0, 4))];

    public override void Reset()
    {
        base.Reset();
        TotalStars = 0;
    }

    public override void Read(IDictionary store)
    {
        base.Read(store);
        CountStars();
    }

    public override void Write(IDictionary store)
    {
        base.Write(store);
        store.SetInt(Keys2.TotalStars, TotalStars);
    }

    public override void AddKeys(List<string> keys)
    {
        keys.Add(Keys2.TotalStars);
        base.AddKeys(keys);
    }

    public override void SyncCloud(CloudController cloud)
    {
        var isCloudChanged = Merge(cloud);
        CountStars();
        if (isCloudChanged)
            cloud.SetInt(Keys2.TotalStars, TotalStars);
    }
}
