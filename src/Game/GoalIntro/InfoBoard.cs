using System;
using Engine;

namespace Nimbril;

/// <summary>The small board on which a demonstration plays.</summary>
public sealed class InfoBoard : BaseBoard<InfoCell>
{
    private static readonly PerGame<InfoBoard?> _instance = new();

    public static InfoBoard Instance => _instance.Value ?? throw new InvalidOperationException("No demonstration has been shown.");

    protected override void OnCreated() => _instance.Value = this;
}
