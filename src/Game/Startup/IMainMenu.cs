using Pellwright;

/// <summary>The home screen, as a popup that is always open.</summary>
public interface IMainMenu : IPopup;
