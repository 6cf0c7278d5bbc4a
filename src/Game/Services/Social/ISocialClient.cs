using System;
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <param name="Error">Empty unless it went wrong.</param>
/// <param name="RawResult">What the network answered.</param>
public sealed record SocialLoginResult(string? Error, bool Cancelled, string? RawResult);

/// <param name="Error">Empty unless it went wrong.</param>
/// <param name="Texture">The answer to a query for a picture; <see cref="Host.ReadPicture"/> makes it of a file.</param>
public sealed record SocialQueryResult(string? Error, IReadOnlyDictionary<string, string>? Values = null, Texture? Texture = null);

/// <summary>The client of a social network. It remembers the login itself. Each call calls back once, on the game's thread.</summary>
public interface ISocialClient
{
    bool IsInitialized { get; }

    /// <summary>False until it is initialised.</summary>
    bool IsLoggedIn { get; }

    void Init(Callback onComplete);

    void ActivateApp();

    void LogIn(IReadOnlyList<string> readPermissions, Action<SocialLoginResult?> callback);

    void LogOut();

    void RefreshAccessToken();

    void Query(string path, Action<SocialQueryResult> callback);
}
