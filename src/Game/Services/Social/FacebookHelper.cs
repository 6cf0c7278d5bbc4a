using System;
using System.Diagnostics.CodeAnalysis;
using System.IO;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>The pictures of the social network's users.</summary>
public static class FacebookHelper
{
    public const int AvatarWidth = 480;
    public const int AvatarHeight = 480;

    private const string WebHost = "https://graph.jollyjunction.example";
    private const int LongestUserID = 64;

    /// <summary>An id comes from a server, and becomes a part of an address and the name of a file.</summary>
    public static bool IsUserID([NotNullWhen(true)] string? id) => id is { Length: > 0 and <= LongestUserID } && id.All(char.IsAsciiDigit);

    /// <summary>Asks the client, and failing that the web. Answers in a later frame; null when neither has a picture.</summary>
    public static void GetFacebookAvatar(string userID, Action<Sprite?> callback)
    {
        if (!IsUserID(userID))
        {
            Game.Current.Post(() => callback(null));
            return;
        }
        var path = $"/{userID}/picture?type=square&height={AvatarHeight}&width={AvatarWidth}";
        FacebookManager.Client.Query(path, result =>
        {
            if (!ReportFailure(result.Error) && result.Texture is not null)
                Keep(result.Texture);
            else
                Web.Send(new WebRequest(WebHost + path), reply => Keep(ReportFailure(reply.Error) ? null : Read(reply.Body)));
        });

        void Keep(Texture? texture) => callback(Helper.CreateAndSaveAvatar(userID, texture, AvatarWidth, AvatarHeight));

        Texture? Read(byte[] file)
        {
            try
            {
                return Game.Current.Host.ReadPicture(file);
            }
            catch (Exception fault) when (fault is IOException or InvalidDataException)
            {
                ReportFailure(fault.Message);
                return null;
            }
        }

        bool ReportFailure(string? error)
        {
            if (string.IsNullOrEmpty(error))
                return false;
            AnalyticsManager.LogEvent("15_GetFBAvatarFailed", $"{userID}_{error.RemoveDoubleQuote()}");
            return true;
        }
    }
}
