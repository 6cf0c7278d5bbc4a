using System.Linq;

namespace Engine;

/// <summary>A clip and the parts of one object that its lines move; a part may be missing.</summary>
internal sealed class BoundClip(Clip clip, ClipPart?[] parts)
{
    public Clip Clip => clip;

    public float Length { get; } = clip.Length;

    public (float Time, string Name)[] Events { get; } = [.. clip.Events.OrderBy(item => item.Time)];

    public void AddPose(float time)
    {
        for (var i = 0; i < parts.Length; i++)
        {
            if (parts[i] is { } part)
                clip.Lines[i].AddTo(ref part.Next, time, Length);
        }
    }
}
