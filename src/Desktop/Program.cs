using System;
using Engine;
using Engine.Desktop;

namespace JollyJunction;

internal static class Program
{
    private const string Title = "Jolly Junction";

    private static int Main(string[] arguments)
    {
        try
        {
            var options = DesktopOptions.Parse(arguments);
            var folders = options.GetFolders(Title);
            if (options.IsCheck)
                return new CheckHost(FolderAssets.BesideProgram(), folders.Cache).Run(FindTypes(), Console.Out) == 0 ? 0 : 1;
            WarmUp.Begin(folders);
            return new DesktopHost(Title, options).Run(FindTypes(), Nimbril.Scenes.Loading);
        }
        catch (FormatException fault)
        {
            Console.Error.WriteLine($"{fault.Message}\n{Title} takes these options:\n{DesktopOptions.Help}");
            return 64;
        }
    }

    private static TypeCatalog FindTypes() => new(typeof(Nimbril.Messenger).Assembly, typeof(DesktopHost).Assembly);
}
