/*
 * Builds a catalog of sprites from a table and answers lookups by group and by name or index.
 * Groups are keyed by the text in the table: the enum overloads search for the name of the enum
 * member, and the int overloads convert their number to the enum first. The overloads with an out
 * parameter return whether the group exists, while the others give null or an empty list for a
 * missing group.
 */
using System;
using System.Collections.Generic;
using Engine;

namespace Pellwright;

/// <summary>
/// Pictures of the interface by what they are for: groups, and in each the pictures by name or number. They stand in
/// assets/config/SpriteStorage.csv.
/// </summary>
public static class SpriteStorage
{
    private static readonly PerGame<Dictionary<string, SpriteGroup>> _spriteGroups = new(static () =>
    {
        var groups = new Dictionary<string, SpriteGroup>();
        foreach (var row in CSVReader.Read("config/SpriteStorage"))
        {
            var name = row["Group"].ToString()!;
            // The rows of a group need not stand together. A group is created only for a row that
            // is then added to it, so none in the catalog is empty.
            if (!groups.TryGetValue(name, out var group))
                groups.Add(name, group = new SpriteGroup());
            group.Add(row["Name"].ToString()!, row["Sprite"].ToString()!);
        }
        return groups;
    });

    /// <summary>The nearest number that there is.</summary>
    public static Sprite? GetSprite(GroupSpriteName group, int index) => Find(group)?.GetSprite(index);

    public static Sprite? GetSprite(GroupSpriteName group, string spriteName) => Find(group)?.GetSprite(spriteName);

    public static IReadOnlyList<Sprite?> GetSprites(GroupSpriteName group) => Find(group)?.Sprites ?? [];

    /// <summary>Null for a number that no group has.</summary>
    public static Sprite? GetSprite(int group, int index) => GetSprite((GroupSpriteName)group, index);

    public static Sprite? GetSprite(int group, string spriteName) => GetSprite(GetNearestGroup(group), spriteName);

    public static IReadOnlyList<Sprite?> GetSprites(int group) => GetSprites(GetNearestGroup(group));

    /// <summary>Tells whether there is such a group; it may lack the picture.</summary>
    public static bool GetSprite(string groupName, string spriteName, out Sprite? sprite)
    {
        var group = _spriteGroups.Value.GetValueOrDefault(groupName);
        sprite = group?.GetSprite(spriteName);
        return group is not null;
    }

    public static bool GetSprite(string groupName, int index, out Sprite? sprite)
    {
        var group = _spriteGroups.Value.GetValueOrDefault(groupName);
        sprite = group?.GetSprite(index);
        return group is not null;
    }

    public static bool GetSprites(string groupName, out IReadOnlyList<Sprite?> sprites)
    {
        var group = _spriteGroups.Value.GetValueOrDefault(groupName);
        sprites = group?.Sprites ?? [];
        return group is not null;
    }

    /// <summary>
    /// A negative number becomes 0, and one above CharacterWorker becomes CharacterWorker. The
    /// overload with two numbers does not come through here, which is why it can miss.
    /// </summary>
    private static GroupSpriteName GetNearestGroup(int group)
        => (GroupSpriteName)Math.Clamp(group, 0, (int)GroupSpriteName.CharacterWorker);

    /// <summary>
    /// The Group column has to match the names of the enum members exactly, case included, so
    /// renaming a member cuts it off from its rows. A value without a member turns into its digits,
    /// such as "99".
    /// </summary>
    private static SpriteGroup? Find(GroupSpriteName group) => _spriteGroups.Value.GetValueOrDefault(group.ToString());

    private sealed record SpriteInfo(string SpriteName, Sprite? Sprite);

    private sealed class SpriteGroup
    {
        private readonly List<SpriteInfo> _sprites = [];

        /// <summary>
        /// Makes a new list at each call, in the order of the table, so a caller that needs it
        /// often does better to keep it.
        /// </summary>
        public IReadOnlyList<Sprite?> Sprites => _sprites.ConvertAll(static entry => entry.Sprite);

        /// <summary>
        /// Loads the picture at once, so building the catalog loads those of the whole table. A
        /// picture that comes back null keeps its entry, and the numbers after it do not shift.
        /// </summary>
        public void Add(string name, string path) => _sprites.Add(new SpriteInfo(name, Resources.Load<Sprite>(path)));

        /// <summary>
        /// With three entries, 7 gives the last and -1 the first. Math.Clamp would throw on an
        /// empty list, so this relies on each group having an entry.
        /// </summary>
        public Sprite? GetSprite(int index) => _sprites[Math.Clamp(index, 0, _sprites.Count - 1)].Sprite;

        /// <summary>
        /// The first entry wins if a name occurs twice in the group; case matters.
        /// </summary>
        public Sprite? GetSprite(string name) => _sprites.Find(entry => entry.SpriteName == name)?.Sprite;
    }
}
