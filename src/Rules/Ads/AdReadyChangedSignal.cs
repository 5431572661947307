
namespace Game.Ads;

/// Fired when it has changed whether this placement has an advertisement ready. Buttons should update.
public readonly record struct AdReadyChangedSignal(string Placement);
