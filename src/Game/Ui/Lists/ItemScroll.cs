using Engine;

namespace Pellwright;

/// <summary>The plain cell. A list adds it to a template that brings no cell of its own.</summary>
public class ItemScroll : Component, ICell;
