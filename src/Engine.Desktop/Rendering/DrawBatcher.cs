using System;
using System.Collections.Generic;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>
/// Saves draw calls: a command joins an earlier one of the same state when nothing that it covers lies between them. So a row
/// of buttons takes a call for all plates and one for all labels. The picture stays the same.
/// </summary>
internal sealed class DrawBatcher
{
    private readonly List<DrawCommand> _batches = [];
    private readonly List<int> _passEnds = [];
    private readonly List<int> _indices = [];
    private readonly List<(Vector2 Min, Vector2 Max, int Batch)> _placed = [];

    public int Count => _batches.Count;

    public ReadOnlySpan<int> Indices => CollectionsMarshal.AsSpan(_indices);

    public ReadOnlySpan<DrawCommand> GetBatches(int pass)
        => CollectionsMarshal.AsSpan(_batches)[(pass == 0 ? 0 : _passEnds[pass - 1]).._passEnds[pass]];

    public void Arrange(DrawList list)
    {
        _batches.Clear();
        _passEnds.Clear();
        _indices.Clear();
        var passes = list.Passes;
        for (var i = 0; i < passes.Length; i++)
        {
            var end = i + 1 < passes.Length ? passes[i + 1].FirstCommand : list.Commands.Length;
            ArrangePass(list, list.Commands[passes[i].FirstCommand..end]);
            _passEnds.Add(_batches.Count);
        }
    }

    private void ArrangePass(DrawList list, ReadOnlySpan<DrawCommand> commands)
    {
        var first = _batches.Count;
        _placed.Clear();
        foreach (ref readonly var command in commands)
            Place(command.State, GetBounds(list.Vertices, list.Indices.Slice(command.FirstIndex, command.IndexCount)), first);
        for (var i = first; i < _batches.Count; i++)
        {
            var start = _indices.Count;
            for (var j = 0; j < commands.Length; j++)
            {
                if (_placed[j].Batch == i)
                    _indices.AddRange(list.Indices.Slice(commands[j].FirstIndex, commands[j].IndexCount));
            }
            _batches[i] = _batches[i] with { FirstIndex = start, IndexCount = _indices.Count - start };
        }
    }

    /// <summary>Into the first batch of its state that is not drawn before something that it covers.</summary>
    private void Place(in DrawState state, (Vector2 Min, Vector2 Max) bounds, int firstBatch)
    {
        var batch = firstBatch;
        foreach (var other in _placed)
        {
            if (other.Batch > batch && Vector2.LessThanAll(bounds.Min, other.Max) && Vector2.LessThanAll(other.Min, bounds.Max))
                batch = other.Batch;
        }
        while (batch < _batches.Count && _batches[batch].State != state)
            batch++;
        if (batch == _batches.Count)
            _batches.Add(new DrawCommand { State = state });
        _placed.Add((bounds.Min, bounds.Max, batch));
    }

    private static (Vector2 Min, Vector2 Max) GetBounds(ReadOnlySpan<DrawVertex> vertices, ReadOnlySpan<int> indices)
    {
        var (min, max) = (Vector2.PositiveInfinity, Vector2.NegativeInfinity);
        foreach (var index in indices)
            (min, max) = (Vector2.MinNumber(min, vertices[index].Position), Vector2.MaxNumber(max, vertices[index].Position));
        return (min, max);
    }
}
