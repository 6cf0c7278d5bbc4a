using Pellwright;

/// <summary>The map of the small event in which cars leave their parking places.</summary>
public interface IPopupMinEvent : IPopup;
