namespace Game.News;

/// Something new waits for the player who is at home, or the screen is free for it.
public readonly record struct ShowPopupRequestSignal;
