using System;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>Fills a stretch of stereo samples (left, right, left, …), on the sound device's own thread.</summary>
public delegate void SoundSource(Span<float> samples);

/// <summary>
/// The loudspeakers: asks its source for 48,000 stereo samples a second. On a machine without any the sound goes
/// nowhere, at the same speed.
/// </summary>
internal sealed unsafe class SdlSound : IDisposable
{
    public const int SamplesPerSecond = 48_000;

    private readonly Game game;
    private readonly SoundSource source;
    private readonly float[] buffer = new float[8192];
    private readonly GCHandle self;
    private readonly SDL_AudioStream* stream;
    private bool isBroken;

    public SdlSound(Game game, SoundSource source)
    {
        (this.game, this.source) = (game, source);
        self = GCHandle.Alloc(this);
        stream = TryOpen();
        if (stream is null)
        {
            Log.Info($"There is no sound device ({SDL_GetError()}): the game is silent.");
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy"u8);
            stream = TryOpen();
        }
        if (stream is null)
            Log.Warning($"Even the silent sound device failed: {SDL_GetError()}");
        IsPaused = false;
    }

    private SDL_AudioStream* TryOpen()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            return null;
        var format = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = 2, freq = SamplesPerSecond };
        return SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, GCHandle.ToIntPtr(self));
    }

    /// <summary>A paused device asks for nothing, so every sound goes on where it was.</summary>
    public bool IsPaused
    {
        set
        {
            if (stream is not null)
                Sdl.Check(value ? SDL_PauseAudioStreamDevice(stream) : SDL_ResumeAudioStreamDevice(stream));
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(nint self, SDL_AudioStream* stream, int bytesNeeded, int bytesWanted)
    {
        var sound = (SdlSound)GCHandle.FromIntPtr(self).Target!;
        for (var left = bytesNeeded / sizeof(float); left > 0;)
        {
            var part = sound.buffer.AsSpan(0, Math.Min(left, sound.buffer.Length));
            sound.FillPart(part);
            fixed (float* first = part)
                SDL_PutAudioStreamData(stream, (nint)first, part.Length * sizeof(float));
            left -= part.Length;
        }
    }

    private void FillPart(Span<float> samples)
    {
        try
        {
            if (!isBroken)
            {
                source(samples);
                return;
            }
        }
        catch (Exception fault)
        {
            // It must not reach the native caller.
            isBroken = true;
            game.Post(() => Log.Error($"The sound has failed and stays silent: {fault}"));
        }
        samples.Clear();
    }

    public void Dispose()
    {
        if (stream is not null)
            SDL_DestroyAudioStream(stream);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        self.Free();
    }
}
