using Pellwright;

/// <summary>The map of the event in which the player builds a town.</summary>
public interface IPopupDecoSimulation : IPopup;
