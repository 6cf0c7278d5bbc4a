using System;
using Engine;
using Nimbril;

namespace Game.Tests;

/// <summary>Run by a test to be killed: saves a player again and again into the given folder, and tells each success.</summary>
internal static class Program
{
    private static void Main(string[] args)
    {
        using var game = new Engine.Game(new HeadlessHost(folders: Folders.Below(args[0])), new TypeCatalog(typeof(Manager).Assembly));
        UserData.Init(null);
        while (true)
        {
            var count = UserData.Coins + 1;
            UserData.Coins = UserData.ExtraLives = count;
            UserData.SetStar(count, 1);
            UserData.SetScores(count, 1);
            UserData.SaveLocal();
            Console.WriteLine(count);
        }
    }
}
