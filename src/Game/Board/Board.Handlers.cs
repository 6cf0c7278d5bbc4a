using System.Collections.Generic;

namespace Nimbril;

/// <content>Level modes and kinds of goals that lay out, highlight or act for themselves.</content>
public sealed partial class Board
{
    private readonly List<Callback<Callback<bool>>> _checkTargetsHandlers = [];
    private Callback<Callback>? _layoutObjectsHandler;
    private Callback<Callback>? _highlightTargetsHandler;

    /// <summary>Brings the things of the level onto the board in place of the fall-in.</summary>
    public Board SetLayoutObjects(Callback<Callback> handler)
    {
        _layoutObjectsHandler = handler;
        return this;
    }

    public Board SetHighlightTargets(Callback<Callback> handler)
    {
        _highlightTargetsHandler = handler;
        return this;
    }

    /// <summary>
    /// Acts when the matches are over, and tells whether it changed the board. Levels may mix such kinds, so each keeps
    /// its turn.
    /// </summary>
    public Board SetCheckTargets(Callback<Callback<bool>> handler)
    {
        _checkTargetsHandlers.Add(handler);
        return this;
    }

    private void CheckTargets(Callback<bool> callback) => CheckTargets(0, isDirty: false, callback);

    private void CheckTargets(int index, bool isDirty, Callback<bool> callback)
    {
        if (index == _checkTargetsHandlers.Count)
            callback(isDirty);
        else
            _checkTargetsHandlers[index](isChanged => CheckTargets(index + 1, isDirty || isChanged, callback));
    }
}
