using System;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>The loudspeakers: they pull from the game's mixer on a thread of their own. Without any the game is silent.</summary>
internal sealed unsafe class SdlSound : IDisposable
{
    private readonly Game _game;
    private readonly float[] _buffer = new float[8192];
    private readonly GCHandle _self;
    private SDL_AudioStream* _stream;
    private bool _isBroken;

    public SdlSound(Game game)
    {
        _game = game;
        _self = GCHandle.Alloc(this);
        // It starts without a device too; only opening one tells.
        SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        Open();
    }

    public void Open()
    {
        if (_stream is not null)
            return;
        var format = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = 2, freq = AudioMixer.SampleRate };
        _stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, GCHandle.ToIntPtr(_self));
        _game.Host.Audio.IsOpen = _stream is not null && SDL_ResumeAudioStreamDevice(_stream);
        if (!_game.Host.Audio.IsOpen)
            Log.Info($"The game is silent, as there is no sound device: {SDL_GetError()}");
    }

    /// <summary>Until it is opened again. An open device keeps the computer awake.</summary>
    public void Close()
    {
        SDL_DestroyAudioStream(_stream);
        _stream = null;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(nint self, SDL_AudioStream* stream, int bytesNeeded, int bytesWanted)
    {
        var sound = (SdlSound)GCHandle.FromIntPtr(self).Target!;
        for (var left = bytesNeeded / sizeof(float); left > 0;)
        {
            var part = sound._buffer.AsSpan(0, Math.Min(left, sound._buffer.Length));
            sound.Mix(part);
            fixed (float* first = part)
                SDL_PutAudioStreamData(stream, (nint)first, part.Length * sizeof(float));
            left -= part.Length;
        }
    }

    /// <summary>A fault must not reach the native caller.</summary>
    private void Mix(Span<float> samples)
    {
        try
        {
            if (!_isBroken)
            {
                _game.Host.Audio.Mix(samples);
                return;
            }
        }
        catch (Exception fault)
        {
            _isBroken = true;
            _game.Post(() => Log.Error($"The sound has failed and stays silent: {fault}"));
        }
        samples.Clear();
    }

    public void Dispose()
    {
        Close();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        _self.Free();
    }
}
