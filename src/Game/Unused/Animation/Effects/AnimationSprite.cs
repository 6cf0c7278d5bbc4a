/*
 * Counts time in OnFrame and, when the current picture or pause has lasted long enough, moves on
 * through Show, which sets both the frame and the sprite. During a pause _currentframe is -1, so
 * adding one starts the next round at 0.
 */
using System;
using Engine;

namespace Nimbril;

/// <summary>Shows pictures one after the other, over and over, with a pause between the rounds if wanted.</summary>
public sealed class AnimationSprite : Component
{
    private Sprite?[] _sprites = [];
    private SpriteRenderer? _spriteRenderer;
    private int _currentframe;
    private float _time;
    private bool _isHiding;

    /// <summary>Negative for any.</summary>
    public int StartFrame { get; set; }

    public float FrameDuration { get; set; } = 0.02f;

    /// <summary>Seconds without a picture after each round.</summary>
    public float HideDuration { get; set; }

    public void Construct(params Sprite?[] sprites)
    {
        _sprites = sprites;
        // A shorter set pulls the frame back to its last picture. A pause is left alone, and the
        // new set begins after it.
        if (!_isHiding)
            Show(Math.Min(_currentframe, sprites.Length - 1));
    }

    protected override void OnCreated() => _spriteRenderer = GetComponent<SpriteRenderer>();

    protected override void OnStarted()
        => Show(StartFrame < 0 ? Chance.Effects.Range(0, _sprites.Length) : Math.Min(StartFrame, _sprites.Length - 1));

    protected override void OnFrame()
    {
        _time += Clock.DeltaTime;
        if (_time < (_isHiding ? HideDuration : FrameDuration))
            return;
        _time = 0;
        // Only the last picture can lead to a pause: three sprites with a positive HideDuration
        // run 0, 1, 2, -1, 0.
        _isHiding = !_isHiding && _currentframe == _sprites.Length - 1 && HideDuration > 0;
        if (_isHiding)
            Show(-1);
        else
            Show((_currentframe + 1) % Math.Max(1, _sprites.Length));
    }

    /// <summary>
    /// Any index outside the array clears the picture, which also covers an empty set.
    /// </summary>
    private void Show(int frame)
    {
        _currentframe = frame;
        _spriteRenderer?.Sprite = frame < 0 || frame >= _sprites.Length ? null : _sprites[frame];
    }
}
