using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;

/// <summary>Puts the quads of a frame into a draw list again, without a game around them: the least that a frame can cost.</summary>
internal sealed class BareBatcher
{
    private readonly List<(DrawState State, Matrix3x2 Place, DrawVertex[] Corners)> _quads = [];
    private readonly DrawList _list = new();

    /// <summary>Keeps each quad with a placement of its own.</summary>
    public BareBatcher(DrawList frame)
    {
        var place = Matrix3x2.CreateRotation(0.1f);
        Matrix3x2.Invert(place, out var back);
        foreach (var command in frame.Commands)
        {
            for (var i = command.FirstIndex; i < command.FirstIndex + command.IndexCount; i += 6)
            {
                var corners = frame.Vertices.Slice(frame.Indices[i], 4).ToArray();
                foreach (ref var corner in corners.AsSpan())
                    corner.Position = Vector2.Transform(corner.Position, back);
                _quads.Add((command.State, place, corners));
            }
        }
        Console.WriteLine($"{_quads.Count} quads in {frame.Commands.Length} draw calls");
    }

    public void Run()
    {
        _list.Clear();
        _list.BeginPass(Matrix3x2.Identity, new Rect(0, 0, 1, 1), Color.Black);
        foreach (var (state, place, corners) in _quads)
            DrawVertex.Place(corners, _list.AddQuad(state), place);
    }
}
