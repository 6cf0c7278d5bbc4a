using Pellwright;

/// <summary>The place that the player decorates during an event.</summary>
public interface IPopupEventDecoration : IPopup;
