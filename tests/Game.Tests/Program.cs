using System;
using Engine;
using Game.Tests.Storage;
using Nimbril;

namespace Game.Tests;

/// <summary>Run by a test to be killed: saves a player again and again into the given folder, and tells each success.</summary>
internal static class Program
{
    private static void Main(string[] args)
    {
        using var game = new Engine.Game(new HeadlessHost(folders: Folders.Below(args[0])), new TypeCatalog(typeof(Manager).Assembly));
        var group = new TestGroup().Load();
        while (true)
        {
            group.Coins.Set(group.Coins.Value + 1);
            group.Level.Value = group.Coins.Value;
            if (group.Save(isForce: false))
                Console.WriteLine(group.Coins.Value);
        }
    }
}
