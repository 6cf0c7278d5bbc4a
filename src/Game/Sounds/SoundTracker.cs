using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>
/// For sounds that many things on the board may start at once: the same one sounds once in a while, and the others wait
/// for their turn.
/// </summary>
public static class SoundTracker
{
    private static readonly PerGame<PoolList<DelaySound>> _delaySounds = new(() => new PoolList<DelaySound>());
    private static readonly PerGame<Dictionary<AudioClip, float>> _soundNextPlayTimes = new(() => []);
    private static readonly PerGame<int> _id = new();

    /// <summary>-1 when it sounds at once, else a number to cancel it with.</summary>
    /// <param name="delayStep">Seconds until the same sound may begin again.</param>
    public static int PlaySound(AudioClip? sound, float delayStep)
    {
        if (sound is null)
            return -1;
        var now = TimeHelper.CurrentTime;
        var times = _soundNextPlayTimes.Value;
        if (!times.TryGetValue(sound, out var next) || next <= now)
        {
            SoundManager.PlaySound(sound);
            times[sound] = now + delayStep;
            return -1;
        }
        times[sound] = next + delayStep;
        var waiting = _delaySounds.Value.Get();
        waiting.Value.Construct(++_id.Value, next - now, sound);
        _delaySounds.Value.Add(waiting);
        return _id.Value;
    }

    /// <summary>Sounds that wait behind it keep their turn.</summary>
    public static void StopPlaySound(int id)
    {
        if (id > 0 && !_delaySounds.Value.IsEmpty)
            Remove(id);
    }

    private static void Remove(int id) => _delaySounds.Value.Traverse(sound => sound.Id == id);

    /// <summary>Once a frame, while a level runs.</summary>
    public static void Update() => _delaySounds.Value.Traverse(static sound => sound.Update(Clock.DeltaTime));

    /// <summary>At the end of each level.</summary>
    public static void Clear()
    {
        _delaySounds.Value.Clear();
        _soundNextPlayTimes.Value.Clear();
        _id.Value = 0;
    }

    private sealed class DelaySound
    {
        private int _id;
        private float _delay;
        private AudioClip? _sound;

        public int Id => _id;

        public void Construct(int id, float delay, AudioClip sound) => (_id, _delay, _sound) = (id, delay, sound);

        /// <summary>True when it has been played.</summary>
        public bool Update(float deltaTime)
        {
            _delay -= deltaTime;
            if (_delay > 0)
                return false;
            SoundManager.PlaySound(_sound);
            return true;
        }
    }
}
