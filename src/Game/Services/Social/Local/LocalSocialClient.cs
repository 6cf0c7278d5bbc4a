using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>Stands in for a social network that has one user: the test account. The login lasts from one start to the next.</summary>
internal sealed class LocalSocialClient : ISocialClient
{
    public const string UserID = "100000000000001";
    public const string UserName = "Robin Roadster";

    private const string LoggedInKey = "TestAccountLoggedIn";

    public bool IsInitialized { get; private set; }

    public bool IsLoggedIn => IsInitialized && LocalPrefs.GetBool(LoggedInKey);

    public void Init(Callback onComplete)
    {
        IsInitialized = true;
        onComplete();
    }

    public void ActivateApp() { }

    public void RefreshAccessToken() { }

    public void LogIn(IReadOnlyList<string> readPermissions, Action<SocialLoginResult?> callback)
        => PanelHelper.GetInstanceOr<ITestAccount>(() => callback(null))?.OnShow(isAgreed =>
        {
            IsInitialized = true;
            LocalPrefs.SetBool(LoggedInKey, isAgreed);
            callback(new SocialLoginResult(null, Cancelled: !isAgreed, isAgreed ? UserID : null));
        });

    public void LogOut() => LocalPrefs.DeleteKey(LoggedInKey);

    public void Query(string path, Action<SocialQueryResult> callback) => Game.Current.Post(() => callback(
        path.StartsWith($"/{UserID}/picture", StringComparison.Ordinal) ? new SocialQueryResult(null, Texture: PaintPicture())
        : path.StartsWith("/me?", StringComparison.Ordinal) && IsLoggedIn
            ? new SocialQueryResult(null, new Dictionary<string, string> { ["id"] = UserID, ["name"] = UserName })
        : new SocialQueryResult("Unknown user")));

    /// <summary>A smiling figure in a square. A network hands over pixels, so it can't be one of the game's drawings.</summary>
    public static Texture PaintPicture()
    {
        const int Size = 256;
        var (light, shade, dark) = (Color.Parse("#8ff3e0"), Color.Parse("#128a92"), Color.Parse("#0d4a58"));
        var pixels = new uint[Size * Size];
        for (var i = 0; i < pixels.Length; i++)
        {
            var (row, column) = Math.DivRem(i, Size);
            if (column >= Size / 2)
            {
                pixels[i] = pixels[(row + 1) * Size - 1 - column];
                continue;
            }
            // Each shape is a distance from its edge, negative inside.
            var at = new Vector2(127.5f - column, Size - row);
            var figure = Math.Min(Disc(at, 0, 108, 56), Disc(at, 0, 252, 84));
            var smile = Math.Max(Math.Abs(Disc(at, 0, 112, 26)) - 4, 124 - at.Y);
            var color = Color.Lerp(Color.Lerp(light, shade, at.Y / Size), dark, Cover(figure - 7));
            color = Color.Lerp(Color.Lerp(color, Color.White, Cover(figure)), dark, Cover(Math.Min(smile, Disc(at, 21, 98, 8))));
            pixels[i] = color.Packed;
        }
        return new Texture(Size, Size, pixels);

        static float Disc(Vector2 at, float x, float y, float radius) => Vector2.Distance(at, new Vector2(x, y)) - radius;

        static float Cover(float distance) => Math.Clamp(0.5f - distance / 2, 0, 1);
    }
}
