using Pellwright;

/// <summary>The map of the rush or of the adventure.</summary>
public interface IPopupChallenge : IPopup;
