using System;
using System.IO;

namespace Engine.Desktop;

/// <summary>Runs every <see cref="ICheck"/>, without a window but with the real drawings.</summary>
public sealed class CheckHost(AssetFiles assets, string cacheFolder) : HeadlessHost(assets)
{
    public override ISpriteSource Sprites { get; } = new SvgSprites(assets, cacheFolder);

    /// <summary>Names each fault on a line. Answers how many there are.</summary>
    public int Run(TypeCatalog types, TextWriter output)
    {
        var faults = 0;
        using var game = new Game(this, types);
        game.Logged += line =>
        {
            if (line.Level < LogLevel.Warning)
                return;
            faults++;
            output.WriteLine(line.Text);
        };
        foreach (var type in types.Implementing<ICheck>())
        {
            try
            {
                ((ICheck)Activator.CreateInstance(type)!).Run();
            }
            catch (Exception fault)
            {
                Log.Error($"{type.Name} has failed: {fault}");
            }
        }
        output.WriteLine(faults == 0 ? "All assets are in order." : $"{faults} faults");
        return faults;
    }
}
