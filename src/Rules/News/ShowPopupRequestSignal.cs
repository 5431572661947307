namespace Game.News;

/// Requests that the next waiting popup is shown in the kingdom, if no other screen is open.
public readonly record struct ShowPopupRequestSignal;
