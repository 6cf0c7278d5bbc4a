using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Threading;
using System.Threading.Tasks;

namespace Engine;

/// <summary>
/// A sound, by its path below assets/sounds. It is rendered on another thread when it is first wanted, and only where
/// somebody listens.
/// </summary>
public sealed class AudioClip
{
    private readonly Func<int, Take> _render;
    private readonly Take?[] _takes;
    private Task? _rendering;
    private int _lastTake;

    internal AudioClip(string name, double length, int takes, Func<int, Take> render)
    {
        Name = name;
        Length = length;
        _takes = new Take?[takes];
        _render = render;
    }

    /// <summary>The paths of all that can be loaded.</summary>
    public static IEnumerable<string> Names
        => from file in Game.Current.Host.Assets.List("sounds")
           where Path.GetExtension(file) is ".sound" or ".score" && !file.StartsWith("sounds/voices/", StringComparison.Ordinal)
           select file["sounds/".Length..file.LastIndexOf('.')];

    public string Name { get; }

    /// <summary>In seconds; a loop begins anew after them.</summary>
    public double Length { get; }

    /// <summary>How many slightly different renderings take turns.</summary>
    public int Takes => _takes.Length;

    /// <summary>When it was last heard to begin, in the mixer's time.</summary>
    internal double LastStart { get; set; } = double.NegativeInfinity;

    /// <summary>The whole sound as interleaved stereo, as often round as asked: to look at and to check.</summary>
    public float[] Render(int take = 0, int rounds = 1) => _render(take).ToSamples(rounds);

    internal int NextTake() => _lastTake = (_lastTake + 1) % _takes.Length;

    /// <summary>Null as long as it isn't rendered.</summary>
    internal Take? Find(int take) => Volatile.Read(ref _takes[take]);

    /// <summary>Renders it now instead of when it is first played.</summary>
    public Task Prepare()
    {
        var game = Game.Current;
        return _rendering ??= Task.Run(() =>
        {
            try
            {
                for (var take = 0; take < _takes.Length; take++)
                    Volatile.Write(ref _takes[take], _render(take));
            }
            catch (Exception fault)
            {
                Array.Fill(_takes, Take.Silence);
                game.Post(() => Log.Error($"The sound \"{Name}\" cannot be rendered and stays silent: {fault.Message}"));
            }
        });
    }
}
