using System;
using System.Numerics;

namespace Engine;

public sealed partial class ParticleSystem
{
    /// <summary>A round can't be shorter, or it would never fill a frame.</summary>
    private const float ShortestRound = 0.01f;

    /// <summary>Turned by this part of a circle from one to the next, directions never crowd.</summary>
    private const float GoldenTurn = 0.618034f;

    private Particle[] _particles = [];
    private int _count;
    private float _waited, _time, _due, _turn;
    private bool _isUnderWay;
    private Rect _area;

    private struct Particle
    {
        public Vector2 Position;
        public Vector2 Velocity;
        public float Age;
        public float Life;
        public float Size;
        public float Angle;
        public float Spin;
        public Color Color;
    }

    protected internal override Rect Bounds => IsLocal ? _area.Transform(transform.LocalToWorld) : _area;

    protected internal override void OnAnimation()
    {
        if (!_isUnderWay)
            return;
        var seconds = Clock.DeltaTime * SimulationSpeed;
        Move(seconds);
        Emit(seconds);
        Measure();
        EndIfOver();
    }

    private void Move(float seconds)
    {
        var kept = 0;
        var slowing = MathF.Exp(-Drag * seconds);
        for (var i = 0; i < _count; i++)
        {
            ref var particle = ref _particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
                continue;
            particle.Velocity = particle.Velocity * slowing - new Vector2(0, Gravity * seconds);
            particle.Position += particle.Velocity * seconds;
            particle.Angle += particle.Spin * seconds;
            _particles[kept++] = particle;
        }
        _count = kept;
    }

    private void Emit(float seconds)
    {
        if (_waited < Delay)
        {
            _waited += seconds;
            seconds = _waited - Delay;
        }
        while (IsPlaying && seconds > 0)
        {
            var left = Math.Max(Duration, ShortestRound) - _time;
            if (_time == 0)
                _due += Burst;
            _due += Rate * Math.Min(seconds, left);
            for (; _due >= 1; _due--)
                Add();
            if (seconds < left)
            {
                _time += seconds;
                return;
            }
            seconds -= left;
            _time = 0;
            IsPlaying = Loops;
        }
    }

    private void Add()
    {
        if (!EmissionEnabled || _count >= MostParticles)
            return;
        if (_count == _particles.Length)
            Array.Resize(ref _particles, Math.Max(8, _count * 2));
        var dice = Chance.Effects;
        _turn = (_turn + GoldenTurn) % 1;
        var place = Shape switch
        {
            ParticleShape.Rectangle => new Vector2(dice.Value - 0.5f, dice.Value - 0.5f),
            ParticleShape.Circle => Ray(_turn * 360) * MathF.Sqrt(dice.Value) / 2,
            _ => Vector2.Zero,
        };
        var direction = Shape == ParticleShape.Circle && place != Vector2.Zero ? Vector2.Normalize(place)
            : Ray(Direction + Spread * (_turn - 0.5f));
        var particle = new Particle
        {
            Position = place * ShapeSize,
            Velocity = direction * Speed.Pick(dice),
            Life = Life.Pick(dice),
            Size = Size.Pick(dice),
            Angle = Angle.Pick(dice),
            Spin = Spin.Pick(dice),
            Color = StartColors?.Evaluate(dice.Value) ?? StartColor,
        };
        if (!IsLocal)
        {
            ref readonly var toWorld = ref transform.LocalToWorld;
            particle.Position = Vector2.Transform(particle.Position, toWorld);
            particle.Velocity = Vector2.TransformNormal(particle.Velocity, toWorld);
            particle.Size *= new Vector2(toWorld.M11, toWorld.M12).Length();
            particle.Angle += transform.Angle;
        }
        _particles[_count++] = particle;
    }

    private static Vector2 Ray(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * (MathF.PI / 180));
        return new Vector2(cos, sin);
    }

    private void Measure()
    {
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        var largest = 0f;
        foreach (ref var particle in _particles.AsSpan(0, _count))
        {
            (min, max) = (Vector2.Min(min, particle.Position), Vector2.Max(max, particle.Position));
            largest = Math.Max(largest, Math.Abs(particle.Size));
        }
        // Twice the sprite's size has room for any turn, pivot and swelling.
        var margin = new Vector2((Sprite?.Size.Length() ?? 0) * largest * 2);
        _area = _count == 0 ? default : new Rect(min - margin, max - min + margin * 2);
    }

    protected internal override void Draw(DrawList list, in DrawState state)
    {
        if (Sprite is not { } sprite || _count == 0)
            return;
        var corners = list.AddQuads(state with { Texture = sprite.Texture }, _count);
        var uv = sprite.Uv;
        var tint = Tint;
        foreach (ref var particle in _particles.AsSpan(0, _count))
        {
            var part = particle.Age / particle.Life;
            var size = sprite.Size * (particle.Size * (SizeOverLife?.Evaluate(part) ?? 1));
            var right = Ray(particle.Angle);
            var up = new Vector2(-right.Y, right.X) * size.Y;
            right *= size.X;
            var corner = particle.Position - right * sprite.Pivot.X - up * sprite.Pivot.Y;
            var color = (ColorOverLife is null ? particle.Color * tint : particle.Color * ColorOverLife.Evaluate(part) * tint).Packed;
            corners[0] = new DrawVertex(corner, uv.Position, color);
            corners[1] = new DrawVertex(corner + up, new Vector2(uv.XMin, uv.YMax), color);
            corners[2] = new DrawVertex(corner + right, new Vector2(uv.XMax, uv.YMin), color);
            corners[3] = new DrawVertex(corner + right + up, new Vector2(uv.XMax, uv.YMax), color);
            if (IsLocal)
                DrawVertex.Place(corners[..4], corners[..4], transform.LocalToWorld);
            corners = corners[4..];
        }
    }
}
