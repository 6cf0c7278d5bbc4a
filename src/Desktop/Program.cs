/*
 * Starts the desktop game from its command line. Main parses the options, provides a temporary
 * data folder if they need one, and removes it at the end. Run then chooses between help, a check
 * without the game's window, and the game itself.
 */
using System;
using System.IO;
using Engine;
using Engine.Desktop;
using Nimbril;

namespace JollyJunction;

internal static class Program
{
    private const string Title = "Jolly Junction";
    private const string Usage = $"{Title} takes these options:\n{DesktopOptions.Help}";

    private static int Main(string[] arguments)
    {
        SafeConsole.Install();
        DirectoryInfo? throwaway = null;
        try
        {
            var options = DesktopOptions.Parse(arguments);
            // The folder is stored in the outer variable before the options use it, so the finally
            // block can delete it even if Run throws.
            if (options.NeedsThrowawayFolder)
                options = options with { DataFolder = (throwaway = Directory.CreateTempSubdirectory("jolly-junction-")).FullName };
            return Run(options);
        }
        catch (FormatException fault)
        {
            Console.Error.WriteLine($"{fault.Message}\n{Usage}");
            return 64;
        }
        finally
        {
            Folders.TryDelete(throwaway?.FullName);
        }
    }

    private static int Run(DesktopOptions options)
    {
        if (options.IsHelp)
        {
            Console.WriteLine(Usage);
            return 0;
        }
        var folders = options.GetFolders(Title);
        // Any result but 0 becomes exit code 1. Help and check both return before the folders are
        // created.
        if (options.IsCheck)
            return new CheckHost(FolderAssets.BesideProgram(), folders.Cache).Run(FindTypes(), Console.Out) == 0 ? 0 : 1;
        folders.Create();
        WarmUp.Begin(folders);
        return new DesktopHost(Title, options).Run(FindTypes(), Scenes.Loading, () => SetLevel(options));
    }

    /// <summary>A scene that is opened alone loads no player, so there is nothing to wait for.</summary>
    private static void SetLevel(DesktopOptions options)
    {
        // The loading scene gets the level even when it is null; any other scene jumps only if a
        // level was given.
        if (options.Scene is null or Scenes.Loading)
            Loading.StartLevel = options.Level;
        else if (options.Level is { } level)
            GamePrefs.JumpToLevel(level);
    }

    private static TypeCatalog FindTypes()
        => new(typeof(Messenger).Assembly, typeof(DesktopHost).Assembly) { FirstScene = typeof(LoadingScene) };
}
