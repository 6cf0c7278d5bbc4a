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
            var types = new TypeCatalog(typeof(Nimbril.Messenger).Assembly, typeof(DesktopHost).Assembly);
            if (options.IsCheck)
                return new CheckHost(FolderAssets.BesideProgram(), options.GetFolders(Title).Cache).Run(types, Console.Out) == 0 ? 0 : 1;
            return new DesktopHost(Title, options).Run(types, Nimbril.Scenes.Loading);
        }
        catch (FormatException fault)
        {
            Console.Error.WriteLine($"{fault.Message}\n{Title} takes these options:\n{DesktopOptions.Help}");
            return 64;
        }
    }
}
