namespace Engine;

// A component that wants to hear of the touch implements some of these. The touch belongs to the topmost graphic below
// it; from there the call goes up to the first object that has a working component for it, and to all of them there.

public interface IPointerDown
{
    void OnPointerDown(PointerEvent pointer);
}

public interface IPointerUp
{
    /// <summary>Called on the object that was pressed, wherever the touch ends.</summary>
    void OnPointerUp(PointerEvent pointer);
}

public interface IPointerClick
{
    /// <summary>Pressed and released here, and nothing was dragged.</summary>
    void OnPointerClick(PointerEvent pointer);
}

public interface IPointerEnter
{
    /// <summary>The touch begins here, or moves here.</summary>
    void OnPointerEnter(PointerEvent pointer);
}

public interface IPointerExit
{
    void OnPointerExit(PointerEvent pointer);
}

public interface IPointerDrag
{
    /// <summary>False leaves the drag to an object further up.</summary>
    bool AcceptsDrag(PointerEvent pointer) => true;

    /// <summary>A touch begins on this object or a child. True when it only stops a movement, and must click nothing.</summary>
    bool Catch(GameObject touched) => false;

    void OnDragBegin(PointerEvent pointer) { }

    /// <summary>In each frame in which the touch moved.</summary>
    void OnDrag(PointerEvent pointer);

    void OnDragEnd(PointerEvent pointer) { }
}

public interface IPointerWheel
{
    void OnPointerWheel(PointerEvent pointer);
}
