namespace Game.News;

/// Fired when there is something new to show, or when the screen has become free for it.
public readonly record struct ShowPopupRequestSignal;
