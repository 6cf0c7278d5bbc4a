using System;
using System.Runtime.CompilerServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>A call of the window system that failed.</summary>
public sealed class SdlException(string message) : Exception(message);

/// <summary>What the system offers beside the window.</summary>
internal static unsafe class Sdl
{
    public static void Check(SDLBool isDone, [CallerArgumentExpression(nameof(isDone))] string call = "")
    {
        if (!isDone)
            throw new SdlException($"{call}: {SDL_GetError()}");
    }

    public static string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => Check(SDL_SetClipboardText(value));
    }

    /// <summary>Two letters, or "zh-Hant" for Chinese in the older script; English when the system doesn't tell.</summary>
    public static string Language
    {
        get
        {
            using var locales = SDL_GetPreferredLocales();
            if (locales is not { Count: > 0 })
                return "en";
            var (language, country) = (new string((sbyte*)locales[0].language), new string((sbyte*)locales[0].country));
            return language == "zh" && country is "TW" or "HK" or "MO" ? "zh-Hant" : language;
        }
    }

    public static void OpenLink(string link) => Check(SDL_OpenURL(link));

    /// <summary>Waits until the player has read it. False where no box can be shown.</summary>
    public static bool ShowError(string title, string text)
        => SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);

    /// <summary>Exact to well below a millisecond, which the thread's own sleep is not.</summary>
    public static void Wait(double seconds)
    {
        if (seconds > 0)
            SDL_DelayPrecise((ulong)(seconds * 1e9));
    }
}
