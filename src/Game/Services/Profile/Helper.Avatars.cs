using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <content>
/// The players' pictures. An id of up to two digits is one of the game's own; a longer one is a user of the social
/// network, whose picture is fetched and kept as a file.
/// </content>
public static partial class Helper
{
    private static readonly PerGame<Dictionary<string, Sprite>> _userAvatars = new(() => []);
    private static readonly PerGame<bool> _isLoadMyAvatar = new();

    /// <summary>
    /// Calls back with the picture. One that must be fetched first comes second: until then there is the default one.
    /// While the player's own picture is being fetched, further requests for it are dropped; its arrival is told to all.
    /// </summary>
    public static void GetAvatarUser(string? idAvatar, Action<Sprite?>? callback, bool isMine = false)
    {
        if (idAvatar is not { Length: > 2 })
            callback?.Invoke(UIFactory.GetAvatar(idAvatar.ToInt()));
        else if (_userAvatars.Value.TryGetValue(idAvatar, out var known))
            callback?.Invoke(known);
        else if (isMine)
            GetMyAvatar(idAvatar, callback);
        else
        {
            callback?.Invoke(UIFactory.UserDefaultAvatar);
            OnGetAvatarFacebook(idAvatar, avatar => callback?.Invoke(avatar ?? UIFactory.GetAvatar((int)Configs.GetRandomUserAvatarID())));
        }
    }

    public static void GetAvatarUser(string idAvatar, Action<string, Sprite?>? callback, bool isMine = false)
        => GetAvatarUser(idAvatar, avatar => callback?.Invoke(idAvatar, avatar), isMine);

    private static void GetMyAvatar(string idAvatar, Action<Sprite?>? callback)
    {
        if (_isLoadMyAvatar.Value)
            return;
        if (GetAvatarCurrentUser(idAvatar) is { } stored)
        {
            callback?.Invoke(stored);
            Messenger.Broadcast(EventID.ChangeAvatar);
            return;
        }
        _isLoadMyAvatar.Value = true;
        callback?.Invoke(UIFactory.UserDefaultAvatar);
        OnGetAvatarFacebook(idAvatar, avatar =>
        {
            _isLoadMyAvatar.Value = false;
            if (avatar is not null)
                GamePrefs.HasFacebookAvatar = true;
            else if (GamePrefs.AvatarID < 0)
                GamePrefs.AvatarID = (int)Configs.GetRandomUserAvatarID();
            callback?.Invoke(avatar ?? UIFactory.GetAvatar(GamePrefs.AvatarID));
            Messenger.Broadcast(EventID.ChangeAvatar);
        });
    }

    public static void OnGetAvatarFacebook(string idAvatar, Action<Sprite?> callback)
        => FacebookHelper.GetFacebookAvatar(idAvatar, callback);

    /// <summary>The picture that an earlier start has kept; null also for a file that can't be read.</summary>
    public static Sprite? GetAvatarCurrentUser(string? idAvatar)
    {
        if (!FacebookHelper.IsUserID(idAvatar))
            return null;
        if (!_userAvatars.Value.ContainsKey(idAvatar) && SafeFile.Read(GetAvatarPath(idAvatar), Png.Read) is { } texture)
            _userAvatars.Value[idAvatar] = CreateAvatar(texture, FacebookHelper.AvatarWidth, FacebookHelper.AvatarHeight);
        return _userAvatars.Value.GetValueOrDefault(idAvatar);
    }

    /// <summary>Keeps a picture that was fetched; null for a user whose id can't be one.</summary>
    public static Sprite? CreateAndSaveAvatar(string facebookID, Texture? texture, int width, int height)
    {
        if (texture is null || !FacebookHelper.IsUserID(facebookID))
            return null;
        var avatar = CreateAvatar(texture, width, height);
        _userAvatars.Value.TryAdd(facebookID, avatar);
        SafeFile.Write(GetAvatarPath(facebookID), Png.Write(texture));
        return avatar;
    }

    private static string GetAvatarPath(string id)
        => FileHelper.GetPath($"{Configs.ROOT_LINK_AVATAR}/{string.Format(Configs.OTHER_AVATAR, id)}");

    /// <summary>The whole texture, at most so large.</summary>
    public static Sprite CreateSprite(Texture texture, int spriteWidth, int spriteHeight)
    {
        var (width, height) = (Math.Min(spriteWidth, texture.Width), Math.Min(spriteHeight, texture.Height));
        var size = new Vector2(width, height);
        return new Sprite(texture.Name, TextureHelper.CreateScaleTexture(texture, width, height),
            new Rect(Vector2.Zero, size), size, new Vector2(0.5f));
    }

    /// <summary>However many pixels it has, it fills the border of the marker on the map.</summary>
    public static Sprite CreateAvatar(Texture texture, int spriteWidth, int spriteHeight)
    {
        const float WidthInWorld = 1.78f;
        var whole = CreateSprite(texture, spriteWidth, spriteHeight);
        CutOutTile(whole.Texture!);
        return new Sprite(whole.Name, whole.Texture, whole.TextureRect, whole.PixelSize, whole.Pivot,
            pixelsPerUnit: whole.PixelSize.X / WidthInWorld);
    }

    /// <summary>A photo fills its square, and would stick out of every border. What stays is the tile of the game's own pictures.</summary>
    private static void CutOutTile(Texture picture)
    {
        // As in assets/art/avatars.
        const float Size = 256, Straight = 60, Radius = 52;
        var size = new Vector2(picture.Width, picture.Height);
        for (var i = 0; i < picture.Pixels.Length; i++)
        {
            var (row, column) = Math.DivRem(i, picture.Width);
            var fromCenter = Vector2.Abs(new Vector2(column + 0.5f, row + 0.5f) / size - new Vector2(0.5f)) * Size;
            var outside = Vector2.Max(fromCenter - new Vector2(Straight), Vector2.Zero).Length() - Radius;
            var color = Color.Unpack(picture.Pixels[i]);
            picture.Pixels[i] = color.WithAlpha(color.A * Math.Clamp(0.5f - outside * size.X / Size, 0, 1)).Packed;
        }
    }

    /// <summary>The player has left the social network.</summary>
    public static void RemoveCatcheFBAvatar()
    {
        if (!GamePrefs.HasFacebookAvatar)
            return;
        if (FacebookHelper.IsUserID(GamePrefs.FacebookID))
            SafeFile.Delete(GetAvatarPath(GamePrefs.FacebookID));
        _userAvatars.Value.Remove(GamePrefs.FacebookID);
        GamePrefs.HasFacebookAvatar = false;
        GamePrefs.AvatarID = -1;
    }
}
