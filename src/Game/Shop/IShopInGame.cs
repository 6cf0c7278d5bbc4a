using Pellwright;

/// <summary>The shop as a popup, for a player who is in a level.</summary>
public interface IShopInGame : IPopup;
