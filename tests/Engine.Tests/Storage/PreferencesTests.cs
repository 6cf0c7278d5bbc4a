/*
 * Starts several games one after another on the same folders to check what Preferences keeps
 * between them and how it recovers from a broken file.
 */
using System.IO;
using Xunit;

namespace Engine.Tests.Storage;

public sealed class PreferencesTests
{
    private static readonly TypeCatalog _types = new();

    private readonly Folders _folders = Folders.Temporary();

    /// <summary>
    /// This name hides the File class, hence the full System.IO.File below.
    /// </summary>
    private string File => Path.Combine(_folders.Settings, "preferences.json");

    [Fact]
    public void Values_are_there_at_the_next_start_and_a_damaged_file_gives_way_to_the_one_before()
    {
        using (Start())
        {
            Preferences.Set("lives", 4);
            Preferences.Set("volume", 0.1f);
            Preferences.Set("name", "\"Zoë\"\n");
            Assert.True(Preferences.Save());
            // Set after Save, so only the end of the game writes the 5, and the file before it
            // still holds 4.
            Preferences.Set("lives", 5);
        }
        using (Start())
        {
            Assert.Equal((5, 0.1f, "\"Zoë\"\n"),
                (Preferences.GetInt("lives"), Preferences.GetFloat("volume"), Preferences.GetText("name")));
            // The name is stored as text, so asking for a number gives the fallback.
            Assert.Equal(7, Preferences.GetInt("name", 7));
        }

        System.IO.File.WriteAllText(File, "{ \"int\": { \"lives\":");
        using (var game = Start())
        {
            Assert.Equal(4, Preferences.GetInt("lives"));
            Assert.Single(game.LogLines, static line => line.Level == LogLevel.Error && line.Text.Contains("preferences.json"));
            Assert.True(System.IO.File.Exists(File + SafeFile.DamagedEnding));
        }
    }

    private Game Start() => new(new HeadlessHost(folders: _folders), _types);
}
